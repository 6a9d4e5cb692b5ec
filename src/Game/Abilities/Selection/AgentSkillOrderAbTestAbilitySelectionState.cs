namespace Game;

/// <summary>Selects a preset skill on enter, for players in the test group.</summary>
public sealed class AgentSkillOrderAbTestAbilitySelectionState : MonoStateComponent, IValidatedContent
{
    /// <summary>The test group is exactly 1.</summary>
    [Serialized]
    private VarField<intCVK, int> _skillOrder = new();

    /// <summary>An index into the character's abilities.</summary>
    [Serialized]
    private int _skillIndexOnEnter;

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        AgentManifest.AbilitiesOf(this).Validate(_skillIndexOnEnter, nameof(_skillIndexOnEnter));

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _skillOrder.Get(VariableBlackboard);
        if (_skillOrder.Value != 1)
            return;
        RQAttributes.GetSkillData(Main).CurrentSkillIndex = _skillIndexOnEnter;
        VDebug.Log($"{Main}'s current skill index changed to : {_skillIndexOnEnter}", this);
    }
}
