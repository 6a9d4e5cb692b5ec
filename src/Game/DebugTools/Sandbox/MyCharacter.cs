/*
 * Runs a small state machine: each frame the function stored for the current state names the next
 * one, and a different answer exits the old state and enters the new. The character also relays
 * its step tick and the animator's root motion as events, which the movement state subscribes to
 * while it is active.
 */
namespace Game;

/// <summary>A prototype character that switches between moving and one ability by a table of transition functions.</summary>
public sealed class MyCharacter : Component, IFrameTick, IStepTick
{
    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private MovementState _movementState;

    [Serialized]
    private AbilityState _abilityState;

    /// <summary>Applied to animation layer 1.</summary>
    [Serialized]
    private BoneMask? _upperMask;

    [Serialized]
    private bool _useAbility;

    /// <summary>
    /// A state without an entry here makes the lookup in FrameTick throw, so a new state must be
    /// added in WhenStarted.
    /// </summary>
    private readonly Dictionary<MyBaseState, Func<MyBaseState>> _stateTransitionDictionary = [];
    private MyBaseState _currentState;

    public event Action? onUpdate;

    public event Action? onFixedUpdate;

    public event Action? onAnimatorMove;

    public AnimationPlayer Clipster => _clipster;

    public BoneMask? UpperMask => _upperMask;

    public bool UseAbility
    {
        get => _useAbility;
        set => _useAbility = value;
    }

    public bool CanUseAbility() => _useAbility;

    public void FrameTick()
    {
        var next = _stateTransitionDictionary[_currentState]();
        if (next != _currentState)
        {
            // The old state exits first, so its event handlers are gone before the next state adds
            // its own.
            _currentState.Exit();
            (_currentState = next).Enter(this);
        }
        onUpdate?.Invoke();
    }

    public void StepTick() => onFixedUpdate?.Invoke();

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _clipster.Layers[1].Mask = _upperMask;
        // The lambda reads the event at each call, so states that subscribe later are reached too.
        _clipster.RootMoved += () => onAnimatorMove?.Invoke();
        _stateTransitionDictionary[_movementState] = DecideTransitionFromMovementState;
        _stateTransitionDictionary[_abilityState] = DecideTransitionFromAbilityState;
        (_currentState = _movementState).Enter(this);
    }

    private MyBaseState DecideTransitionFromMovementState() => _useAbility ? _abilityState : _movementState;

    /// <summary>
    /// If the request is raised again right after the clip ends, IsFinished still forces one switch
    /// to movement; the next frame enters the ability anew, which resets the flag.
    /// </summary>
    private MyBaseState DecideTransitionFromAbilityState() =>
        _useAbility && !_abilityState.IsFinished ? _abilityState : _movementState;
}
