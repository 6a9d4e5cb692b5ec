/*
 * Polls the network while switched on, and shows or hides the canvas and freezes or resumes time
 * together when the connection changes. The switch variable starts and stops the polling, whose
 * subscription is kept in _watching so that it can be released. Leaving the state also stops the
 * polling and lifts a block.
 */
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
        // With the polling gone, no later check would lift the block, so frozen time has to be
        // released here.
        if (Time.IsFrozen)
            Block(false);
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

    /// <summary>
    /// Values other than 0 and 1 leave the polling as it is.
    /// </summary>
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
        // Equality means a mismatch: the network is reachable but the canvas is shown, or it is
        // unreachable and the canvas is hidden. Toggling the canvas then settles both cases.
        if (_interval.TickAndRestart() && Services.Network.IsReachable == _blockGameplayCanvas.ActiveSelf)
            Block(!_blockGameplayCanvas.ActiveSelf);
    }

    /// <summary>
    /// The canvas also serves as the record of the block that Tick compares against, so it must
    /// change together with the frozen time.
    /// </summary>
    private void Block(bool value)
    {
        _blockGameplayCanvas.SetActive(value);
        Time.IsFrozen = value;
    }
}
