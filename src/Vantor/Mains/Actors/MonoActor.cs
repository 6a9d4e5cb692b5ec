/*
 * Completes a begin or a stop inside the call itself, with no intermediate states, and raises a
 * serialized event when the actor initializes, begins, stops or finishes. The base hooks run
 * before these events, so listeners see the base work done. Stop may end by removing the object,
 * and the update events are passed straight to StaticUpdater.
 */
namespace Vantor;

/// <summary>
/// An actor that begins and stops instantly. Its states are ticked every frame, whether or not it is running.
/// </summary>
public class MonoActor : Actor, IUpdateBehaviour, IFixedUpdateBehaviour, ILateUpdateBehaviour
{
    [Serialized]
    private bool _stopMeansReturnPool;

    [Serialized]
    private bool _stopMeansSetActiveFalse;

    [Serialized]
    private bool _initializeOnAwake;

    /// <summary>Begins automatically on start.</summary>
    [Serialized]
    private bool _beginSelf;

    [Serialized]
    public EngineEvent onInitialize = new();

    [Serialized]
    public EngineEvent onBegin = new();

    [Serialized]
    public EngineEvent onStop = new();

    [Serialized]
    public EngineEvent onFinish = new();

    /// <summary>
    /// No handler is stored here: it goes to StaticUpdater and is not tied to IsRunning, so the
    /// subscriber has to remove it.
    /// </summary>
    public event Action onUpdate
    {
        add => StaticUpdater.onUpdate += value;
        remove => StaticUpdater.onUpdate -= value;
    }

    public event Action onFixedUpdate
    {
        add => StaticUpdater.onFixedUpdate += value;
        remove => StaticUpdater.onFixedUpdate -= value;
    }

    public event Action onLateUpdate
    {
        add => StaticUpdater.onLateUpdate += value;
        remove => StaticUpdater.onLateUpdate -= value;
    }

    public override void Begin()
    {
        base.Begin();
        CheckoutBegin();
    }

    public override void Stop()
    {
        base.Stop();
        // Runs before the object leaves, so whatever reacts to the stop can still begin the actor
        // again, in which case the object stays.
        CheckoutStop();
        // A state or a listener may have begun the actor again.
        if (!IsRunning)
            LeaveObject(_stopMeansReturnPool, _stopMeansSetActiveFalse);
    }

    protected override void InitializeAction()
    {
        base.InitializeAction();
        onInitialize.Invoke();
    }

    protected override void FinishAction()
    {
        base.FinishAction();
        onFinish.Invoke();
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        onBegin.Invoke();
    }

    protected override void OnStop()
    {
        base.OnStop();
        onStop.Invoke();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_initializeOnAwake)
            InitializeIfNot();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // InitializeIfNot is not called here; _initializeOnAwake is what requests it, in
        // WhenCreated.
        if (_beginSelf)
            BeginIfNot();
    }
}
