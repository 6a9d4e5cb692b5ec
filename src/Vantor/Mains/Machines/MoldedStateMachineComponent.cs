/*
 * Lets a subclass build the transitions of a nested state machine from StateField pairs and
 * predicates. Initialize stores the pool, collects the transitions, then runs the base
 * initialization, which calls OnInitializeWithData to supply the initial state. Each StateField is
 * initialized before its State is read. While entered, the component can also keep a tag on its
 * main.
 */
namespace Vantor;

/// <summary>A state machine whose transitions are defined in code by the subclass.</summary>
public abstract class MoldedStateMachineComponent : StateMachineComponent
{
    [Serialized]
    private bool _addsTagWhileRunning;

    [Serialized]
    private GenericKey? _runningTag;

    private IScriptableObjectPool? _initialSOPool;

    protected abstract StateField InitialState { get; }

    public override void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        // Stored first because the transitions added by the next call initialize their state
        // fields from this pool.
        _initialSOPool = scriptableObjectPool;
        OnRequireAddTransitions();
        base.Initialize(scriptableObjectPool);
    }

    /// <summary>Override to add the transitions.</summary>
    protected abstract void OnRequireAddTransitions();

    protected void AddCallbackTransition(StateField from, StateField to, Func<bool> condition)
    {
        from.InitializeIfNeedsInitialize(_initialSOPool);
        Add(from.State, to, condition);
    }

    /// <summary>Adds an any-state transition.</summary>
    protected void AddAnyCallbackTransition(StateField to, Func<bool> condition) => Add(null, to, condition);

    protected override void OnInitializeWithData(ActorStateMachineData data)
    {
        base.OnInitializeWithData(data);
        InitialState.InitializeIfNeedsInitialize(_initialSOPool);
        // Replaces any serialized bindings with an empty list, so authored ones do not join the
        // transitions added in code.
        data.Bindings = [];
        data.InitialState = InitialState.State;
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // Checked after the base call, so that a component that is not running after the enter
        // adds no tag.
        if (_addsTagWhileRunning && IsRunning && Alive(_runningTag))
            Main.AddTag(_runningTag.ID);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (_addsTagWhileRunning && Alive(_runningTag))
            Main.RemoveTag(_runningTag.ID);
    }

    private void Add(IActorState? from, StateField to, Func<bool> condition)
    {
        to.InitializeIfNeedsInitialize(_initialSOPool);
        AddCallbackTransition(from, to.State, condition);
    }
}
