/*
 * Starts unoccupied and follows the Occupied flag of the agent's condition data. The two
 * transitions test that flag with opposite conditions, so at most one applies at a time.
 */
namespace Game;

/// <summary>Switches a level object between its unoccupied and occupied states.</summary>
public sealed class OccupiableStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _occupied = new();

    [Serialized]
    private StateField _notOccupied = new();

    [Serialized]
    private VantDataSetGetter<AgentConditionData> _agentConditionData = new();

    protected override StateField InitialState => _notOccupied;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_occupied, _notOccupied, () => !_agentConditionData.Data.Occupied);
        AddCallbackTransition(_notOccupied, _occupied, () => _agentConditionData.Data.Occupied);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Fetches the data that both transition conditions read.
        _agentConditionData.GetDataSet(Main);
    }
}
