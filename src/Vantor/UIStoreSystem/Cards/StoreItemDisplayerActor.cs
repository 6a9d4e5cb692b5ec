/*
 * Runs a card on two nested machines. The root machine goes from the initialize state to the
 * disabled state, then moves between that and the active sub-machine by the activated flag; the
 * sub-machine picks a display by the obtained, obtainable and selected flags. Beside them run the
 * always state, from initialization to finish, and one of the two hover states. InitializeAction
 * must come first, because the properties, the conditions and OnBegin read the variables it
 * resolves.
 */
namespace Vantor;

/// <summary>A store card. Five flags on its blackboard decide which of its display states runs.</summary>
public class StoreItemDisplayerActor : RootMachineActor, IObtainableActor
{
    /// <summary>Entered at initialization and kept running.</summary>
    [Serialized]
    private StateField _parallelAlwaysState = new();

    [Serialized]
    private StateField _disabledState = new();

    /// <summary>Entered first whenever the card is activated; the fitting display state follows.</summary>
    [Serialized]
    private StateField _activateState = new();

    [Serialized]
    private StateField _obtainedState = new();

    [Serialized]
    private StateField _obtainableState = new();

    [Serialized]
    private StateField _notObtainableState = new();

    [Serialized]
    private StateField _selectedState = new();

    [Serialized]
    private StateField _parallelHoverState = new();

    [Serialized]
    private StateField _parallelNotHoverState = new();

    [Serialized]
    private boolCVK _isObtainableCVK;

    [Serialized]
    private boolCVK _isObtainedCVK;

    [Serialized]
    private boolCVK _isActivatedCVK;

    [Serialized]
    private boolCVK _isSelectedCVK;

    [Serialized]
    private boolCVK _isHoveredCVK;

    /// <summary>
    /// A single state to the root machine, with the activate state and the four displays in a
    /// machine of its own.
    /// </summary>
    private readonly DirezizSubStateMachineState _activeSubState = new();
    /// <summary>
    /// These five stay null until InitializeAction resolves them from the keys above.
    /// </summary>
    private IVariable<bool> _isObtainable;
    private IVariable<bool> _isObtained;
    private IVariable<bool> _isActivated;
    private IVariable<bool> _isSelected;
    private IVariable<bool> _isHovered;

    public virtual bool IsObtained
    {
        get => _isObtained.Value;
        set => _isObtained.Value = value;
    }

    public virtual bool IsObtainable
    {
        get => _isObtainable.Value;
        set => _isObtainable.Value = value;
    }

    public override void Begin()
    {
        base.Begin();
        CheckoutBegin();
    }

    public override void Stop()
    {
        base.Stop();
        CheckoutStop();
    }

    /// <summary>
    /// The Set methods force a display without touching the flags. The transitions out of it still
    /// apply: after SetObtainable on an owned item, the condition for obtained already holds.
    /// </summary>
    public virtual void SetObtainable() => _activeSubState.StateMachine.SetState(_obtainableState.State);

    public virtual void SetObtained() => _activeSubState.StateMachine.SetState(_obtainedState.State);

    public virtual void SetNotObtainable() => _activeSubState.StateMachine.SetState(_notObtainableState.State);

    public virtual void SetSelected() => _activeSubState.StateMachine.SetState(_selectedState.State);

    protected override void InitializeAction()
    {
        base.InitializeAction();
        _isObtainable = _isObtainableCVK.Get(VariableBlackboard)!;
        _isObtained = _isObtainedCVK.Get(VariableBlackboard)!;
        _isActivated = _isActivatedCVK.Get(VariableBlackboard)!;
        _isSelected = _isSelectedCVK.Get(VariableBlackboard)!;
        _isHovered = _isHoveredCVK.Get(VariableBlackboard)!;
        InitializeStates(_parallelHoverState, _parallelNotHoverState, _parallelAlwaysState);
        // Entered before the root machine starts, and left in FinishAction rather than when the
        // card stops.
        _parallelAlwaysState.State.CheckoutEnter(this);
        // States and transitions are built once. A repeated initialization goes straight to the
        // start below instead of adding every transition a second time.
        if (!_rootStateMachine.IsInitialized)
        {
            // Comes before the root transitions, which lead into this sub-machine.
            PrepareActiveMachine();
            InitializeStates(_initializeState, _disabledState);
            List<ActorStateBinding> bindings =
            [
                ActorStateBinding.OnFinish(_initializeState.State, _disabledState.State),
            ];
            OnPrepareRootStateMachineBindings(bindings);
            _rootStateMachine.Initialize(bindings, SOPool);
        }
        RequireInitializeState();
        _rootStateMachine.Start(this, _initializeState.State);
    }

    protected override void FinishAction()
    {
        base.FinishAction();
        // This state subscribes to the inventory, which outlives the card.
        _parallelAlwaysState.State.CheckoutExit();
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        // Fulfils the condition that takes the root machine from disabled to active; OnStop clears
        // the flag for the way back.
        _isActivated.Value = true;
        // Removing the handler first keeps it subscribed once, even if OnBegin runs twice without
        // a stop.
        _isHovered.onVariableValueChanged -= ShowHover;
        _isHovered.onVariableValueChanged += ShowHover;
        // The event reports changes only, so the present value has to be applied by hand.
        ShowHover(_isHovered.Value);
    }

    protected override void OnStop()
    {
        base.OnStop();
        _isActivated.Value = false;
        _isHovered.onVariableValueChanged -= ShowHover;
    }

    /// <summary>
    /// The list goes to the root machine's Initialize after this call, so an override can add
    /// finish bindings to it. It should also call the base, which adds the two transitions between
    /// disabled and active.
    /// </summary>
    protected virtual void OnPrepareRootStateMachineBindings(List<ActorStateBinding> bindings)
    {
        var disabled = _disabledState.State;
        _rootStateMachine.AddCallbackTransition(
            Transition(disabled, _activeSubState, () => _isActivated.Value, OnTransition)
        );
        _rootStateMachine.AddCallbackTransition(
            Transition(_activeSubState, disabled, () => !_isActivated.Value, OnTransition)
        );
    }

    /// <summary>
    /// Ownership outranks affordability: with both flags true this is false, and the card goes from
    /// not obtainable straight to obtained.
    /// </summary>
    protected virtual bool EvaluateNotObtainableToObtainable() => IsObtainable && !IsObtained;

    protected virtual bool EvaluateObtainableToNotObtainable() => !IsObtainable && !IsObtained;

    /// <summary>Ignores the obtainable flag, which a purchase with the last coins clears.</summary>
    protected virtual bool EvaluateObtainableToObtained() => IsObtained;

    protected virtual bool EvaluateObtainedToObtainable() => IsObtainable && !IsObtained;

    /// <summary>
    /// The selected display is reached through the obtained one. A chosen item that starts in a
    /// separate activate state thus goes from activate to obtained to selected.
    /// </summary>
    protected virtual bool EvaluateObtainedToSelected() => IsObtained && _isSelected.Value;

    protected virtual bool EvaluateSelectedToObtained() => IsObtained && !_isSelected.Value;

    /// <summary>
    /// Empty hook that the transitions of both machines receive.
    /// </summary>
    protected virtual void OnTransition(IMainBehaviour actor, IActorState? from, IActorState to) { }

    private void PrepareActiveMachine()
    {
        InitializeStates(_activateState, _obtainedState, _obtainableState, _notObtainableState, _selectedState);
        Add(_notObtainableState, _obtainableState, EvaluateNotObtainableToObtainable);
        Add(_obtainableState, _notObtainableState, EvaluateObtainableToNotObtainable);
        Add(_obtainableState, _obtainedState, EvaluateObtainableToObtained);
        Add(_obtainedState, _obtainableState, EvaluateObtainedToObtainable);
        Add(_obtainedState, _selectedState, EvaluateObtainedToSelected);
        Add(_selectedState, _obtainedState, EvaluateSelectedToObtained);
        // A video or a gift can grant what the player could not afford.
        Add(_notObtainableState, _obtainedState, () => IsObtained);
        // The activate slot may hold one of the displays itself. That display already has its
        // exits, and the unconditional one below would drive it to not obtainable whatever the
        // flags say.
        StateField[] displays = [_obtainedState, _obtainableState, _notObtainableState, _selectedState];
        if (!displays.Any(display => display.State == _activateState.State))
        {
            // These three conditions overlap, so they are added by priority, the one that holds
            // for any card last. An owned and affordable item fits all three and belongs in
            // obtained; an item with neither flag fits just the third.
            Add(_activateState, _obtainedState, () => IsObtained);
            Add(_activateState, _obtainableState, () => IsObtainable);
            Add(_activateState, _notObtainableState, () => true);
        }
        // With no finish bindings, the displays change through the conditions above or the Set
        // methods.
        _activeSubState.Initialize(SOPool, []);
        _activeSubState.InitialState = _activateState.State;

        void Add(StateField from, StateField to, Func<bool> condition) =>
            _activeSubState.StateMachine.AddCallbackTransition(
                Transition(from.State, to.State, condition, OnTransition)
            );
    }

    /// <summary>
    /// Leaves the state that no longer fits before entering the other, so the two do not overlap
    /// and the newly entered one has the last word on anything both write, such as a background
    /// color.
    /// </summary>
    private void ShowHover(bool isHovered)
    {
        (isHovered ? _parallelNotHoverState : _parallelHoverState).State.CheckoutIf(this, false);
        (isHovered ? _parallelHoverState : _parallelNotHoverState).State.CheckoutIf(this, true);
    }
}
