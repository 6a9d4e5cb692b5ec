/*
 * Takes a plant from not occupied through growing to occupied and back. Growing has a single exit,
 * so a player who leaves early is noticed only afterwards: the plant passes through occupied and
 * goes on to not occupied.
 */
namespace Game;

/// <summary>A plant starts growing when it is occupied, and always finishes growing.</summary>
public sealed class FlytrapStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _growing = new();

    [Serialized]
    private StateField _occupied = new();

    [Serialized]
    private StateField _notOccupied = new();

    private FlytrapDataSet _flytrapData;
    private AgentConditionData _agentConditionData;

    protected override StateField InitialState => _notOccupied;

    private bool Occupied => _agentConditionData.Occupied;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_occupied, _notOccupied, () => !Occupied);
        AddCallbackTransition(_notOccupied, _growing, () => Occupied);
        // On a later occupation this already holds on entering, so growing is left while its clip
        // still plays.
        AddCallbackTransition(_growing, _occupied, () => _flytrapData.GrowingCompleted);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        _flytrapData = Main.GetDataSet<FlytrapDataSet>();
    }
}
