namespace Vantor;

/// <summary>A plain component that is notified when its main begins, stops and is destroyed.</summary>
public class OrdynSceneBehaviour : Component
{
    /// <summary>Use <see cref="_explicitReference"/> instead of the closest ancestor main.</summary>
    [Serialized]
    private bool _explicitMain;

    [Serialized]
    private MainBehaviour? _explicitReference;

    private IMainBehaviour? _awaitedMain;
    private bool _unregisteredOrStopped;

    public IMainBehaviour? Main { get; private set; }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (Main is not null || _awaitedMain is not null)
            return;
        var main = _explicitMain ? _explicitReference : GetComponentInParent<IMainBehaviour>();
        if (!Alive(main))
            Log.Error($"{Name} has no main to follow.", this);
        else if (main.IsInitialized || main.IsDataPrepared)
            Register(main);
        else
            (_awaitedMain = main).onMainDataReady += Register;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        StopWaiting();
        if (Main is not null)
            Unregister(Main);
    }

    /// <summary>Not called for a main that was already running when the component registered.</summary>
    protected virtual void OnBeginMain() { }

    protected virtual void OnStopMain() { }

    protected virtual void OnRegisterMain() { }

    protected virtual void OnUnregisterMain() { }

    /// <summary>
    /// Called when the main stops or this component unregisters: once for each run, and also if the main has never
    /// begun.
    /// </summary>
    protected virtual void OnUnregisterOrStopAfterBegin() { }

    private void Register(IMainBehaviour main)
    {
        StopWaiting();
        Main = main;
        main.onDestroyMain += Unregister;
        main.onMainBegin += OnBegan;
        main.onMainStop += OnStopped;
        OnRegisterMain();
    }

    private void Unregister(IMainBehaviour main)
    {
        OnUnregisterMain();
        EndRun();
        main.onDestroyMain -= Unregister;
        main.onMainBegin -= OnBegan;
        main.onMainStop -= OnStopped;
        Main = null;
    }

    private void StopWaiting()
    {
        if (_awaitedMain is not null)
            _awaitedMain.onMainDataReady -= Register;
        _awaitedMain = null;
    }

    private void OnBegan(IMainBehaviour main)
    {
        _unregisteredOrStopped = false;
        OnBeginMain();
    }

    private void OnStopped(IMainBehaviour main)
    {
        OnStopMain();
        EndRun();
    }

    private void EndRun()
    {
        if (_unregisteredOrStopped)
            return;
        OnUnregisterOrStopAfterBegin();
        _unregisteredOrStopped = true;
    }
}
