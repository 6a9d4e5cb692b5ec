namespace Game;

/// <summary>Makes an enemy treat the player as its attacker once the player has run past it. Acts once per entry.</summary>
public sealed class AgentNotifyAsAttackWhenPlayerPassesPercentage : MonoStateComponent
{
    /// <summary>Meters along the course by which the player must be ahead.</summary>
    [Serialized]
    private float _chaseThreshold = 5;

    private bool _hasNotified;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _hasNotified = false;
        this.Subscribe(
            RQMainGroups.LevelFlowData,
            (d, h) => d.onHighestPlayerTravelledCoursePercentageChanged += h,
            (d, h) => d.onHighestPlayerTravelledCoursePercentageChanged -= h,
            (AgentNotifyAsAttackWhenPlayerPassesPercentage s, IMainBehaviour _, float _, float _) =>
                s.OnPlayerAdvanced()
        );
    }

    private void OnPlayerAdvanced()
    {
        if (_hasNotified)
            return;
        var level = RQMainGroups.LevelFlowData;
        var ownDistance = level.CalculateCourseTravelledDistance(Main.MovementTransform.Position);
        if (level.HighestPlayerTravelledCourseDistance <= ownDistance + _chaseThreshold)
            return;
        _hasNotified = true;
        var player = RQMainGroups.Player;
        Main.GetDataSet<HittableDataSet>().NotifyAttack(new AttackEventArg(player, player.MovementTransform.Position));
    }
}
