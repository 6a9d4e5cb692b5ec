namespace Game;

/// <summary>Runs sub-states while a toggleable is visible, closing or closed, and opening or opened. They keep running when this state exits.</summary>
public sealed class PanelVisibleBranchState : InitializedMonoStateComponent
{
    /// <summary>When raised, the status is read again.</summary>
    [Serialized]
    private OrdynEventField<ToggleArgs> _onStatusChanged = new();

    [Serialized]
    private VantDataSetGetter<ToggleableDataSet> _toggleableData = new();

    [Serialized]
    private StateField _closingAndClosed = new();

    [Serialized]
    private StateField _openingAndOpened = new();

    [Serialized]
    private StateField _visible = new();

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        ToggleableStates.Initialize(pool, _closingAndClosed, _openingAndOpened, _visible);

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _toggleableData.GetDataSet(Main);
        this.Subscribe(_onStatusChanged, (s, _, _) => s.Refresh());
        Refresh();
    }

    private void Refresh() => _toggleableData.Data.RunWhileTrue(Main, _visible, _closingAndClosed, _openingAndOpened);
}
