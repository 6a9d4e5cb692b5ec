/*
 * Keeps one of four sub-states running, chosen by the status of a toggleable. On entry the base
 * class gets the data set from FindData, then switches sub-state whenever onStatusChanged is
 * raised. The two concrete states differ only in how they look up that data set on the main.
 */
namespace Game;

/// <summary>Runs the sub-state that fits a toggleable's status.</summary>
public abstract class ToggleableStatusBranch : BranchMonoStateComponent
{
    [Serialized]
    private StateField _closed = new();

    [Serialized]
    private StateField _closing = new();

    [Serialized]
    private StateField _opened = new();

    [Serialized]
    private StateField _opening = new();

    public ToggleableDataSet Data { get; private set; }

    /// <summary>
    /// Computed on every read, so it follows the current status: entering while the toggleable is
    /// Opening yields _opening, not _closed.
    /// </summary>
    protected override IActorState InitialState => Data.Pick(_closed, _closing, _opened, _opening);

    protected abstract ToggleableDataSet FindData();

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        ToggleableStates.Initialize(pool, _closed, _closing, _opened, _opening);

    protected override void OnAnyEnter()
    {
        // InitialState reads Data, so Data is set before the subscription and the base call can
        // ask for it.
        Data = FindData();
        this.Subscribe(
            Data,
            (d, h) => d.onStatusChanged += h,
            (d, h) => d.onStatusChanged -= h,
            (ToggleableStatusBranch s, ToggleableDataSet _) => s.SwitchStateIfNotEntered(s.InitialState)
        );
        base.OnAnyEnter();
    }
}

public sealed class ToggleableBranchState : ToggleableStatusBranch
{
    [Serialized]
    private VantDataSetGetter<ToggleableDataSet> _toggleableData = new();

    protected override ToggleableDataSet FindData() => _toggleableData.GetDataSet(Main);
}

/// <summary>For a main with several toggleables, each installed under a key.</summary>
public sealed class ToggleableAdapterBranchState : ToggleableStatusBranch
{
    [Serialized]
    private string _toggleableID = "";

    /// <summary>
    /// Read only by FindData on entry, so a new key takes effect the next time the state is
    /// entered.
    /// </summary>
    public string ToggleableID
    {
        get => _toggleableID;
        set => _toggleableID = value;
    }

    protected override ToggleableDataSet FindData() => Main.GetDataSet<ToggleableDataSet>(_toggleableID);
}
