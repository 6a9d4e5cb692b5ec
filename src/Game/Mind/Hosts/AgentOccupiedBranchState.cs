/*
 * Chooses one of three child states from the character's data and checks the choice again on each
 * update. The separate initial state is what the branch starts from before the first check.
 */
namespace Game;

/// <summary>Runs a character as a host, as an ally or by its own mind, in this order of precedence.</summary>
public sealed class AgentOccupiedBranchState : BranchMonoStateComponent
{
    [Serialized]
    private StateField _initial = new();

    [Serialized]
    private StateField _occupied = new();

    [Serialized]
    private StateField _mindControlled = new();

    [Serialized]
    private StateField _notOccupied = new();

    private AgentConditionData _agentConditionData;
    private MindControllableDataSet? _mindControllableData;

    protected override IActorState InitialState => _initial.State;

    /// <summary>
    /// The order decides ties: a character that is both occupied and mind controlled gets the
    /// occupied state.
    /// </summary>
    private StateField Branch =>
        _agentConditionData.Occupied ? _occupied
        : _mindControllableData is { IsMindControlled: true } ? _mindControlled
        : _notOccupied;

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _initial.InitializeIfNeedsInitialize(pool);
        _occupied.InitializeIfNeedsInitialize(pool);
        _mindControlled.InitializeIfNeedsInitialize(pool);
        _notOccupied.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // This data set is optional; without it the choice is only between occupied and not
        // occupied.
        _mindControllableData = Main.TryGetDataSet<MindControllableDataSet>();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        // Registered after both data sets are fetched, because Branch reads them.
        this.OnUpdate(s => s.SwitchStateIfNotEntered(s.Branch.State));
    }
}
