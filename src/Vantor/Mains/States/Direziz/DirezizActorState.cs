/*
 * Runs the enter, finish and exit cycle of states that are plain objects. CheckoutEnter stores the
 * main and sets the flags before it calls OnEnter, and CheckoutExit clears IsRunning before
 * OnExit, so both hooks see the new status. Finish only marks the state and raises onStateFinish;
 * leaving it takes a separate CheckoutExit.
 */
namespace Vantor;

/// <summary>A state that is a plain object, created by its owner.</summary>
public abstract class DirezizActorState : IActorState
{
    private readonly CallbackList<Action<IActorState>> _stateFinish = new();
    private IMainBehaviour? _mainBehaviour;

    public event Action<IActorState> onStateFinish
    {
        add => _stateFinish.Add(value);
        remove => _stateFinish.Remove(value);
    }

    public virtual string Name => GetType().Name;

    public IMainBehaviour Main => _mainBehaviour!;

    public bool IsRunning { get; private set; }

    public bool IsFinished { get; private set; }

    public bool IsPoolableScriptableObject => false;

    public IActorState RealReference => this;

    protected IActor? Actor => _mainBehaviour as IActor;

    protected IUpdateBehaviour UpdateBehaviour => TickSource.Of<IUpdateBehaviour>(_mainBehaviour);

    public void CheckoutEnter(IMainBehaviour? actor)
    {
        if (IsRunning)
        {
            Log.Error("You cannot enter a state that you have already entered.(DirezizActorState)");
            return;
        }
        // The flags are set before the hook because OnEnter may itself call Finish, as
        // DirezizEmptyState does; clearing IsFinished afterward would erase that finish.
        IsRunning = true;
        IsFinished = false;
        _mainBehaviour = actor;
        OnEnter();
    }

    public void CheckoutExit()
    {
        IsRunning = false;
        OnExit();
    }

    public void CheckoutInstant(IMainBehaviour? main)
    {
        CheckoutEnter(main);
        CheckoutExit();
    }

    public IActorState GetPluggableInstance(IScriptableObjectPool? pool, ISceneObjectPoolKeeper? goPool) => this;

    public void HandleIfPluggableInstance() { }

    public virtual void UpdateDataRecursively(IMainBehaviour? main) { }

    protected virtual void OnEnter() { }

    protected virtual void OnExit() { }

    protected void Finish()
    {
        if (IsFinished)
            return;
        // Set before the raise, so that a handler which calls Finish again returns early.
        // CheckoutEnter clears it for the next run.
        IsFinished = true;
        _stateFinish.Raise(this);
    }
}
