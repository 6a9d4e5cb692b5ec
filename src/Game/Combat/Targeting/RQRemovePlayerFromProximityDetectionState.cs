namespace Game;

/// <summary>Drops the player from the detected mains, without the removal event, and stops targeting the player.</summary>
public sealed class RQRemovePlayerFromProximityDetectionState : MonoStateComponent
{
    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var player = RQMainGroups.Player;
        var proximity = Main.GetDataSet<AgentProximityHostileDetectionData>();
        proximity.DetectedMainList.Remove(player);
        proximity.DetectedMainSet.Remove(player);
        var targeting = Main.GetDataSet<AgentTargetingDataSet>();
        if (targeting.CurrentTarget == player)
            targeting.CurrentTarget = null;
    }
}
