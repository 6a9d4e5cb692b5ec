namespace Game;

/// <summary>Switches the banner off while the frame rate is low.</summary>
public sealed class FPSDisableBanner : MonoStateComponent
{
    /// <summary>Frame rate above which the banner is switched on.</summary>
    [Serialized]
    private float _bannerEnableFPS = 55;

    /// <summary>Frame rate below which the banner is switched off.</summary>
    [Serialized]
    private float _bannerDisableFPS = 30;

    /// <summary>Time between two checks.</summary>
    [Serialized]
    private Timer _interval = new();

    [Serialized]
    private VarField<floatCVK, float> _latestFPS = new();

    [Serialized]
    private VarField<boolCVK, bool> _mainBannerEnabled = new();

    /// <summary>The remote master switch; while it is off the banner is never switched on.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _bannersEnabled = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _interval.Reset();
        _mainBannerEnabled.Get(VariableBlackboard);
        _bannersEnabled.Get(VariableBlackboard);
        _latestFPS.Get(VariableBlackboard);
        this.OnUpdate(s => s.Tick());
    }

    private void Tick()
    {
        if (!_interval.TickAndRestart())
            return;
        if (_latestFPS.Value < _bannerDisableFPS)
            _mainBannerEnabled.Value = false;
        if (_latestFPS.Value > _bannerEnableFPS && _bannersEnabled.Value)
            _mainBannerEnabled.Value = true;
    }
}
