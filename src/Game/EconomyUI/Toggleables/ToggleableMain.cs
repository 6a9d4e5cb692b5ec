/*
 * Sets up a screen with its own data sets and runs states by the status of its toggleable.
 * OnInitialize registers the data sets and prepares the state fields. From OnBegin to OnStop,
 * _running is active, and SwitchTo keeps one of the four status states current. Each status change
 * goes through OnStatusChanged, which also updates the three states that cover more than one
 * status.
 */
namespace Game;

/// <summary>The main of a toggleable screen. It runs the states that match the screen's status.</summary>
public sealed class ToggleableMain : CustomMainBehaviour
{
    [Serialized]
    private OrdynClipsterDataSet _clipsterData = new();

    [Serialized]
    private VantMainUsedMainDataSet _usedDataSet = new();

    [Serialized]
    private VantRelationDataSet _relationData = new();

    [Serialized]
    private ToggleableDataSet _toggleableData = new();

    [Serialized]
    private StateField _running = new();

    [Serialized]
    private StateField _closed = new();

    [Serialized]
    private StateField _closing = new();

    [Serialized]
    private StateField _opened = new();

    [Serialized]
    private StateField _opening = new();

    /// <summary>This one and the next two follow the status from its first change on.</summary>
    [Serialized]
    private StateField _visible = new();

    [Serialized]
    private StateField _closingAndClosed = new();

    [Serialized]
    private StateField _openingAndOpened = new();

    /// <summary>
    /// Null before OnBegin and after OnStop.
    /// </summary>
    private IActorState? _currentState;

    public bool IsAnimated => _toggleableData.IsAnimated;

    protected override void OnInitialize()
    {
        // Filled in before the data set is registered, because ToggleableDataSet checks only once,
        // when it is initialized, whether it has a group to update.
        _toggleableData.CanvasGroup ??= GetComponent<CanvasGroup>();
        _clipsterData.Clipster ??= GetComponent<AnimationPlayer>()!;
        _usedDataSet.StopOnFinish = true;
        // Registered under the interface, since ToggleableDataSet.UsedClipster asks the main for
        // IClipsterDataSet.
        MBDataSetRegistry<IClipsterDataSet>.AddData(this, _clipsterData);
        MBDataSetRegistry<ToggleableDataSet>.AddData(this, _toggleableData);
        MBDataSetRegistry<VantMainUsedMainDataSet>.AddData(this, _usedDataSet);
        MBDataSetRegistry<VantRelationDataSet>.AddData(this, _relationData);
        base.OnInitialize();
        ToggleableStates.Initialize(
            SOPool,
            _running,
            _closed,
            _closing,
            _opened,
            _opening,
            _visible,
            _closingAndClosed,
            _openingAndOpened
        );
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        _toggleableData.onStatusChanged += OnStatusChanged;
        _running.State.CheckoutEnter(this);
        // Entering _running may have changed the status. The handler is already subscribed and has
        // then switched, so this call finds the same state and returns.
        SwitchTo(_toggleableData.Pick(_closed, _closing, _opened, _opening));
    }

    protected override void OnStop()
    {
        base.OnStop();
        // Unsubscribed before the states exit, so a status change caused by an exit cannot start
        // another state.
        _toggleableData.onStatusChanged -= OnStatusChanged;
        _running.State.CheckoutExit();
        SwitchTo(null);
    }

    private void OnStatusChanged(ToggleableDataSet data)
    {
        SwitchTo(data.Pick(_closed, _closing, _opened, _opening));
        data.RunWhileTrue(this, _visible, _closingAndClosed, _openingAndOpened);
    }

    /// <summary>
    /// Makes the new state current before the old one exits. If leaving A for B changes the status
    /// and a nested call selects C, the outer call finds C current and does not enter B.
    /// </summary>
    private void SwitchTo(IActorState? state)
    {
        if (_currentState == state)
            return;
        (var left, _currentState) = (_currentState, state);
        left?.CheckoutIf(this, false);
        // The exit may have changed the status again.
        if (_currentState == state)
            state?.CheckoutIf(this, true);
    }
}
