/*
 * Spreads begin and stop over frames by hooking a step method onto StaticUpdater. A call to Begin
 * or Stop that passes the checks sets a flag, runs the start hook and subscribes the step. The
 * step asks BeginningUpdate or StoppingUpdate each time and, once finished, changes IsRunning and
 * reports through CheckoutBegin or CheckoutStop. The actor must be initialized before either call
 * is accepted.
 */
namespace Vantor;

/// <summary>
/// An actor whose begin and stop span several frames. Each is updated every frame until it reports completion.
/// </summary>
public abstract class RunnableActor : Actor, IActionKeyInvokable
{
    [Serialized]
    private ActionKey? _initializeKey;

    [Serialized]
    private ActionKey? _beginKey;

    [Serialized]
    private ActionKey? _stopKey;

    private readonly Action _beginningStep;
    private readonly Action _stoppingStep;

    protected RunnableActor() => (_beginningStep, _stoppingStep) = (StepBeginning, StepStopping);

    /// <summary>
    /// True from an accepted Begin until the beginning reports completion; IsRunning becomes true
    /// only then.
    /// </summary>
    public bool IsBeginning { get; private set; }

    /// <summary>
    /// IsRunning stays true while this is set, which is why IsReadyForUpdate tests both.
    /// </summary>
    public bool IsStopping { get; private set; }

    public bool IsReadyForUpdate => IsRunning && IsInitialized && !IsStopping;

    public virtual void Invoke(ActionKey key) => ActorKeys.Invoke(this, key, _initializeKey, _beginKey, _stopKey);

    public override void Begin()
    {
        if (!IsInitialized)
            Log.Error("Tried starting without initialization, NOT ALLOWED!" + Name, this);
        else if (IsRunning)
            Log.Info("Object already IS running! Ignoring command" + Name, this);
        else if (IsBeginning)
            Log.Info("Object is already starting! Ignoring command" + Name, this);
        else if (IsStopping)
            Log.Error("Object is stopping, starting while not stopped is not allowed" + Name, this);
        else
        {
            // Set before the hook, so a Begin called from OnStartBeginning is turned away as
            // already starting.
            IsBeginning = true;
            OnStartBeginning();
            StaticUpdater.onUpdate += _beginningStep;
        }
    }

    public override void Stop()
    {
        if (!IsInitialized)
            Log.Error("Tried stopping without initialization, NOT ALLOWED!" + Name, this);
        else if (!IsRunning)
            Log.Info("Object already IS NOT running! Ignoring command" + Name, this);
        else if (IsStopping)
            Log.Info("Object already IS stopping! Ignoring command" + Name, this);
        else if (IsBeginning)
            Log.Error("Object is starting, stopping while not stopped is not allowed" + Name, this);
        else
        {
            IsStopping = true;
            OnStartStopping();
            // Subscribed last, so StoppingUpdate cannot run before OnStartStopping has returned.
            StaticUpdater.onUpdate += _stoppingStep;
        }
    }

    protected virtual void OnStartBeginning() { }

    protected virtual void OnStartStopping() { }

    /// <summary>
    /// The default finishes on its first step, so even then the actor starts running in an update
    /// and not inside Begin.
    /// </summary>
    protected virtual void BeginningUpdate(out bool isBeginFinished) => isBeginFinished = true;

    protected virtual void StoppingUpdate(out bool isStopFinished) => isStopFinished = true;

    private protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // StaticUpdater would otherwise go on calling the step of an actor destroyed in the middle
        // of a begin or stop.
        StaticUpdater.onUpdate -= _beginningStep;
        StaticUpdater.onUpdate -= _stoppingStep;
    }

    private void StepBeginning()
    {
        BeginningUpdate(out var finished);
        if (!finished)
            return;
        // The flags and the subscription are settled before CheckoutBegin, so a Stop called during
        // it passes the checks.
        IsBeginning = false;
        IsRunning = true;
        StaticUpdater.onUpdate -= _beginningStep;
        if (CanDebug)
            Log.Info("Begin Action Applied -> " + Name, this);
        CheckoutBegin();
    }

    private void StepStopping()
    {
        StoppingUpdate(out var finished);
        if (!finished)
            return;
        StaticUpdater.onUpdate -= _stoppingStep;
        IsStopping = false;
        IsRunning = false;
        if (CanDebug)
            Log.Info("Stop Action Applied -> " + Name, this);
        CheckoutStop();
    }
}
