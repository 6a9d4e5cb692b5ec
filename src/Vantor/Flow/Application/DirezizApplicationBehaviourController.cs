namespace Vantor;

/// <summary>Dispatches the startup signals and flags to every application behavior.</summary>
public class DirezizApplicationBehaviourController
    : PhaseController<DirezizApplicationBehaviourController, IDirezizApplicationBehaviour>
{
    /// <summary>The global blackboard that holds the two flags below.</summary>
    [Serialized]
    private BlackboardKey _mainBBKey;

    [Serialized]
    private boolCVK _isApplicationInjectedCVK;

    [Serialized]
    private boolCVK _isApplicationPreparedCVK;

    [Serialized]
    private EventSignalContainer? _applicationInjected;

    [Serialized]
    private EventSignalContainer? _applicationFirstTimeRun;

    [Serialized]
    private EventSignalContainer? _applicationPrepared;

    private IVariable<bool>? _isApplicationInjected;
    private IVariable<bool>? _isApplicationPrepared;

    /// <summary>
    /// The application was not injected yet at initialization, so the flags are read on the injected signal.
    /// </summary>
    private bool _delayedInitialize;

    private bool _isReady;

    protected override void OnInitialize()
    {
        _signals.Subscribe(_applicationInjected, OnApplicationInjected);
        _signals.Subscribe(_applicationPrepared, OnApplicationPrepare);
        _signals.Subscribe(_applicationFirstTimeRun, OnApplicationFirstTimeRun);
        if (!FindFlags() || _isApplicationInjected is not { Value: true })
        {
            _delayedInitialize = true;
            return;
        }
        CatchUp();
    }

    protected virtual void OnApplicationInjected(bool wasInjected) => InvokeOnApplicationInjected(wasInjected);

    protected virtual void InvokeOnApplicationInjected(bool wasInjected)
    {
        ConfigureBehaviours();
        Behaviours.Notify(wasInjected, static (behaviour, isReplay) => behaviour.OnApplicationInjected(isReplay));
    }

    protected virtual void OnApplicationPrepare(bool wasPrepared)
    {
        ConfigureBehaviours();
        Behaviours.Notify(wasPrepared, static (behaviour, isReplay) => behaviour.OnApplicationPrepare(isReplay));
    }

    protected virtual void InvokeApplicationFirstTimeRun()
    {
        ConfigureBehaviours();
        Behaviours.Notify(false, static (behaviour, _) => behaviour.OnApplicationFirstTimeRun());
    }

    /// <summary>The first-run phase is never replayed.</summary>
    private protected override void Replay(IDirezizApplicationBehaviour behaviour)
    {
        if (!_isReady)
            return;
        Replay(behaviour, _isApplicationInjected, static target => target.OnApplicationInjected(true));
        Replay(behaviour, _isApplicationPrepared, static target => target.OnApplicationPrepare(true));
    }

    private void OnApplicationInjected()
    {
        if (!_delayedInitialize)
            OnApplicationInjected(false);
        else if (FindFlags())
            CatchUp();
        else
            Log.Error($"The blackboard {_mainBBKey?.BlackboardID} is missing when the application is injected", this);
    }

    private void OnApplicationPrepare() => OnApplicationPrepare(false);

    private void OnApplicationFirstTimeRun() => InvokeApplicationFirstTimeRun();

    private bool FindFlags()
    {
        if (GlobalBlackboardKeeper.Get(_mainBBKey) is not { } blackboard)
            return false;
        _isApplicationInjected = _isApplicationInjectedCVK.Get(blackboard);
        _isApplicationPrepared = _isApplicationPreparedCVK.Get(blackboard);
        return true;
    }

    private void CatchUp()
    {
        // Set before notifying, so that a behavior registered from a callback has the past phases replayed to it.
        _isReady = true;
        if (_isApplicationInjected is { Value: true })
            OnApplicationInjected(true);
        if (_isApplicationPrepared is { Value: true })
            OnApplicationPrepare(true);
    }
}
