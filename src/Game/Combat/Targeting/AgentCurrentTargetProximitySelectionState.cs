namespace Game;

/// <summary>Selects the target among the mains found by proximity detection.</summary>
public sealed class AgentCurrentTargetProximitySelectionState : BaseCurrentTargetSelectionState
{
    private AgentProximityHostileDetectionData _proximityData;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _proximityData = Main.GetDataSet<AgentProximityHostileDetectionData>();
        this.OnUpdate(s => s.DefaultSelectFromListAndAttacker(s._proximityData.DetectedMainList));
    }
}
