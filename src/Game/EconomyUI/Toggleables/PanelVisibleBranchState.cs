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
        _onStatusChanged.Register(Main, Refresh);
        Refresh(default, default);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _onStatusChanged.Unregister(Main, Refresh);
    }

    private void Refresh(OrdynSenderArgs sender, ToggleArgs args) =>
        _toggleableData.Data.RunWhileTrue(Main, _visible, _closingAndClosed, _openingAndOpened);
}
