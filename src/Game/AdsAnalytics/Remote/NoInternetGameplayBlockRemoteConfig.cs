namespace Game;

/// <summary>Covers the screen and stops time while the network is unreachable.</summary>
public sealed class NoInternetGameplayBlockRemoteConfig : MonoStateComponent
{
    /// <summary>Time between checks; it must be unscaled, or the block would never end.</summary>
    [Serialized]
    private Timer _interval = new();

    /// <summary>1 switches the guard on, 0 off.</summary>
    [Serialized]
    private VarField<intCVK, int> _blockGameplayWhenNoInternet = new();

    [Serialized]
    private SceneObject _blockGameplayCanvas;

    private Subscription? _watching;

    /// <summary>The time scale for after the block; null while the guard is not blocking.</summary>
    private float? _timeScaleToRestore;

    public void TryRegisterToUpdate()
    {
        if (_watching is not null)
            return;
        Watch();
        VDebug.Log("NoInternetGuard is updating");
    }

    public void TryUnregisterFromUpdate()
    {
        _watching?.Release();
        _watching = null;
        if (_timeScaleToRestore is not null)
            Unblock();
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        VDebug.Log("NoInternetGuard is started");
        this.Subscribe(_blockGameplayWhenNoInternet.Get(VariableBlackboard), (s, value) => s.OnSwitched(value));
        if (_blockGameplayWhenNoInternet.Value != 0)
            Watch();
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        TryUnregisterFromUpdate();
    }

    private void OnSwitched(int value)
    {
        if (value == 0)
            TryUnregisterFromUpdate();
        else if (value == 1)
            TryRegisterToUpdate();
    }

    private void Watch() => _watching = this.OnUpdate(s => s.Tick());

    private void Tick()
    {
        // A video that ends during the block, for example, lets time go on.
        if (_timeScaleToRestore is not null && Time.Scale != 0)
            Freeze();
        if (!_interval.TickAndRestart() || Services.Network.IsReachable != _blockGameplayCanvas.ActiveSelf)
            return;
        if (Services.Network.IsReachable)
        {
            Unblock();
            return;
        }
        _blockGameplayCanvas.SetActive(true);
        Freeze();
    }

    private void Freeze() => (_timeScaleToRestore, Time.Scale) = (Time.Scale, 0);

    private void Unblock()
    {
        _blockGameplayCanvas.SetActive(false);
        // Keep a time scale that other code has set during the block.
        if (Time.Scale == 0 && _timeScaleToRestore is { } scale)
            Time.Scale = scale;
        _timeScaleToRestore = null;
    }
}
