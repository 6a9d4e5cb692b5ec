namespace Game;

/// <summary>Selects a preset style on enter, for players in the test group.</summary>
public sealed class AgentSkillOrderAbTestStyleSelectionState : MonoStateComponent
{
    /// <summary>The test group is exactly 1.</summary>
    [Serialized]
    private VarField<intCVK, int> _skillOrder = new();

    [Serialized]
    private int _styleIndexOnEnter;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _skillOrder.Get(VariableBlackboard);
        if (_skillOrder.Value != 1)
            return;
        SkillSelection.StylesOf(Main).CurrentLocomotionIndex = _styleIndexOnEnter;
        VDebug.Log($"{Main}'s current style index changed to : {_styleIndexOnEnter}", this);
    }
}
