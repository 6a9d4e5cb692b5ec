namespace Game;

/// <summary>
/// Selects a special skill and style the first time health runs low, until the slot's next ability finishes.
/// </summary>
public sealed class RQCastAbilityOnHealthReachedPercentage : MonoStateComponent, IValidatedContent
{
    /// <summary>Fraction of the maximum, 0 to 1.</summary>
    [Serialized]
    private float _healthPercentage;

    [Serialized]
    private int _desiredSkillIndex;

    [Serialized]
    private int _desiredGroundedStyleIndex;

    private SkillSelection _previous;
    private bool _abilityUsed;

    private AbilityUsageDataSet Usage => RQAttributes.GetBaseBodyAbilityUsage(Main);

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        AgentManifest.AbilitiesOf(this).Validate(_desiredSkillIndex, nameof(_desiredSkillIndex));

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.OnValueChanged(RQAttributes.GetHealth(Main), (s, _, _, _) => s.OnHealthChanged());
    }

    private void OnHealthChanged()
    {
        var health = RQAttributes.GetHealth(Main);
        if (_abilityUsed || !(health.Current / health.CurrentMax <= _healthPercentage))
            return;
        _abilityUsed = true;
        Usage.RequestCancelCurrentAbility();
        _previous = SkillSelection.Of(Main);
        new SkillSelection(_desiredSkillIndex, _desiredGroundedStyleIndex).ApplyTo(Main);
        Usage.onAbilityFinished += Restore;
    }

    private void Restore(IMainBehaviour main)
    {
        Usage.onAbilityFinished -= Restore;
        // Keep the selection if a takeover has changed it in the meantime.
        if (SkillSelection.Of(main).SkillIndex == _desiredSkillIndex)
            _previous.ApplyTo(main);
    }
}
