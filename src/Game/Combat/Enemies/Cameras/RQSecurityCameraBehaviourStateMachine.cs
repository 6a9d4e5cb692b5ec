namespace Game;

/// <summary>Searches while no target is in the light.</summary>
public sealed class RQSecurityCameraBehaviourStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _searching = new();

    [Serialized]
    private StateField _detected = new();

    private AgentProximityHostileDetectionData _proximityHostileData;

    protected override StateField InitialState => _searching;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_searching, _detected, () => _proximityHostileData.DetectedMainList.Count > 0);
        AddCallbackTransition(_detected, _searching, () => _proximityHostileData.DetectedMainList.Count == 0);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _proximityHostileData = Main.GetDataSet<AgentProximityHostileDetectionData>();
    }
}
