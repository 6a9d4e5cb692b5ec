/*
 * Switches the machine between vacant and occupied by its occupation flag, and from occupied to
 * filled once AllTubesFilled is set. No transition leads out of filled, so later changes of
 * occupation have no effect here.
 */
namespace Game;

/// <summary>The tube machine fills while it is occupied, and stays filled.</summary>
public sealed class LabTubeStaateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _tubesFilled = new();

    [Serialized]
    private StateField _occupied = new();

    [Serialized]
    private StateField _notOccupied = new();

    private LabTubeDataSet _labTubeData;
    private AgentConditionData _agentConditionData;

    protected override StateField InitialState => _notOccupied;

    private bool Occupied => _agentConditionData.Occupied;

    protected override void OnRequireAddTransitions()
    {
        // The callbacks read the data fields when they are evaluated, not when they are added, so
        // the fields need to be set only by then.
        AddCallbackTransition(_occupied, _notOccupied, () => !Occupied);
        AddCallbackTransition(_notOccupied, _occupied, () => Occupied);
        AddCallbackTransition(_occupied, _tubesFilled, () => _labTubeData.AllTubesFilled);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        _labTubeData = Main.GetDataSet<LabTubeDataSet>();
    }
}
