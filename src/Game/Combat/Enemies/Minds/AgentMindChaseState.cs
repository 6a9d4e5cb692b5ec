namespace Game;

/// <summary>Runs toward the target, and stops once the selected ability is in range and nothing blocks it.</summary>
public sealed class AgentMindChaseState : TargetMindState
{
    private AbilityTypeDataSet _skills;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _skills = Main.GetDataSet<AbilityTypeDataSet>("Skill");
    }

    protected override void OnBBMainExit()
    {
        if (ChaseTarget is { } target)
            Targeting.TargetLastSeenPosition = target.Position;
        base.OnBBMainExit();
    }

    protected override void Steer()
    {
        if (ChaseTarget is not { } target || AIData.DestinationOverrided)
            return;
        var range = _skills.HasCurrentAbility ? _skills.SelectedAbilityData.AbilityRange : 0;
        var isInRange = Vector3.Distance(target.Position, Transform.Position) <= range;
        Agent.destination = isInRange && !Targeting.IsShotBlocked ? Transform.Position : target.Position;
    }
}
