namespace Vantor;

/// <summary>A transition condition asset. State machines evaluate pooled clones of it.</summary>
public abstract class ActorStateTransition : PoolableScriptableObject, IActorStateTransition
{
    /// <summary>Inverts the condition.</summary>
    [Serialized]
    private bool _not;

    private IMainBehaviour? _actor;

    /// <summary>The original asset of this clone.</summary>
    public ActorStateTransition? Asset => Original as ActorStateTransition;

    public IActorStateTransition RealReference => Asset ?? this;

    public bool IsPooled => true;

    public bool IsRunning { get; private set; }

    /// <summary>The source state; null for an any-state transition.</summary>
    public IActorState? FromStateInstance { get; private set; }

    public IActorState ToState { get; private set; }

    public bool DisallowReenter { get; private set; }

    public bool SupersedeDirectEvaluation { get; private set; }

    protected IMainBehaviour? Actor => _actor;

    public bool Evaluate(IMainBehaviour actor) => OnEvaluate(actor) ^ _not;

    public void CheckoutStartEvaluate(
        IMainBehaviour actor,
        IActorState? fromStateInstance,
        IActorState toState,
        bool disallowReenter,
        bool supersedeDirectEvaluation
    )
    {
        _actor = actor;
        FromStateInstance = fromStateInstance;
        ToState = toState;
        DisallowReenter = disallowReenter;
        SupersedeDirectEvaluation = supersedeDirectEvaluation;
        IsRunning = true;
        OnStart();
    }

    public void CheckoutStopEvaluate()
    {
        _actor = null;
        IsRunning = false;
        OnStop();
    }

    public virtual void OnTransition(IMainBehaviour actor, IActorState? fromState, IActorState toState) { }

    protected virtual void OnStart() { }

    protected virtual void OnStop() { }

    protected abstract bool OnEvaluate(IMainBehaviour actor);
}
