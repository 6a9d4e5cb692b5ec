/*
 * Gives state assets their enter, exit and finish lifecycle. CheckoutEnter stores the main, asks
 * EvaluateCanEnter, then sets IsRunning and calls the enter hooks; CheckoutExit calls the exit
 * hooks and clears IsRunning. Subclasses override the hooks and call Finish, which raises
 * onStateFinish but leaves the state running until its owner calls CheckoutExit.
 * GetPluggableInstance and HandleIfPluggableInstance work as a pair: the first takes an instance
 * and remembers its pool, the second returns it there.
 */
namespace Vantor;

/// <summary>A state asset. Owners enter pooled clones of it, never the asset itself.</summary>
public abstract class ActorState : PoolableScriptableObject, IActorState, IComposite
{
    private readonly CallbackList<Action<IActorState>> _stateFinish = new();
    private IMainBehaviour? _main;
    private IActor? _actor;
    private IScriptableObjectPool? _pluggableSOPool;
    private bool _isPluggableRetrieval;

    public event Action<IActorState> onStateFinish
    {
        add => _stateFinish.Add(value);
        remove => _stateFinish.Remove(value);
    }

    public IMainBehaviour Main => _main!;

    /// <summary>The main as an actor, or null if it is not one.</summary>
    public IActor? Actor => _actor;

    public bool HasMain { get; private set; }

    public IVariableBlackboard? VariableBlackboard { get; private set; }

    public bool IsRunning { get; private set; }

    public bool IsFinished { get; private set; }

    public bool IsPoolableScriptableObject => true;

    /// <summary>The original asset of this clone.</summary>
    public ActorState? Asset => Original as ActorState;

    /// <summary>
    /// Lets a clone be compared by its asset; a state whose Original is no ActorState stands for
    /// itself.
    /// </summary>
    public IActorState RealReference => Asset ?? this;

    public bool CanBeEntered => !IsRunning && EvaluateCanEnter();

    public bool CanBeExited => IsRunning && EvaluateCanExit();

    public IUpdateBehaviour UpdateBehaviour => TickSource.Of<IUpdateBehaviour>(_main);

    public IFixedUpdateBehaviour FixedUpdateBehaviour => TickSource.Of<IFixedUpdateBehaviour>(_main);

    public ILateUpdateBehaviour LateUpdateBehaviour => TickSource.Of<ILateUpdateBehaviour>(_main);

    public void CheckoutEnter(IMainBehaviour? actor)
    {
        if (IsRunning)
        {
            Log.Error("You cannot enter a state that you have already entered.", this);
            return;
        }
        // Stored before the check, so EvaluateCanEnter can already read Main and HasMain. Both
        // keep the new values even if the enter is refused.
        _main = actor;
        HasMain = Alive(actor);
        if (!EvaluateCanEnter())
            return;
        IsRunning = true;
        IsFinished = false;
        if (HasMain)
        {
            _actor = actor as IActor;
            if (actor!.OwnsBlackboard && actor is IVariableBlackboardOwner owner)
                VariableBlackboard = owner.VariableBlackboard;
            OnMainEnter();
        }
        // OnMainEnter may have led the owner to exit this state, and then OnAnyEnter must not
        // start work that no exit would end.
        if (IsRunning)
            OnAnyEnter();
    }

    public void CheckoutExit()
    {
        if (!IsRunning)
        {
            Log.Error("You cannot exit a state that you haven't entered." + Name, this);
            return;
        }
        // A refusal is silent and leaves the state running, so a caller that depends on the exit
        // has to read IsRunning afterwards.
        if (!EvaluateCanExit())
            return;
        if (HasMain)
        {
            if (_actor is not null)
                OnActorExit();
            else
                OnSpecialExit();
            if (_main!.OwnsBlackboard)
                OnBlackboardOwnerExit();
        }
        OnAnyExit();
        // Cleared after the hooks, so they still see IsRunning as true and can use Main and
        // VariableBlackboard.
        IsRunning = false;
    }

    public void CheckoutInstant(IMainBehaviour? main)
    {
        CheckoutEnter(main);
        CheckoutExit();
    }

    public IActorState GetPluggableInstance(IScriptableObjectPool? pool, ISceneObjectPoolKeeper? goPool)
    {
        var instance = this.TakeInstance(pool, null);
        if (instance is ActorState copy)
            (copy._isPluggableRetrieval, copy._pluggableSOPool) = (true, pool);
        return instance;
    }

    public void HandleIfPluggableInstance()
    {
        if (!_isPluggableRetrieval)
            return;
        // Cleared before the return, so a second call does nothing and each retrieval gives the
        // clone back at most once.
        _isPluggableRetrieval = false;
        _pluggableSOPool?.Return(this);
    }

    public void UpdateDataRecursively(IMainBehaviour? main) { }

    protected virtual bool EvaluateCanEnter() => true;

    protected virtual bool EvaluateCanExit() => true;

    protected virtual void OnAnyEnter() { }

    protected virtual void OnMainEnter() { }

    protected virtual void OnAnyExit() { }

    /// <summary>Called on exit if the main is not an actor.</summary>
    protected virtual void OnSpecialExit() { }

    protected virtual void OnActorExit() { }

    protected virtual void OnBlackboardOwnerExit() { }

    protected override void OnCheckoutReturn()
    {
        base.OnCheckoutReturn();
        IsFinished = false;
    }

    protected void Finish()
    {
        if (IsFinished)
            return;
        // Set before the event is raised, because listeners such as ChildStates test IsFinished.
        // It also limits the event to one per enter: if two children of a MultiActorState both
        // trigger Finish, the second call returns early.
        IsFinished = true;
        _stateFinish.Raise(this);
    }
}
