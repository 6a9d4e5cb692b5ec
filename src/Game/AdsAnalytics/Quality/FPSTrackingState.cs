namespace Game;

/// <summary>Measures the frame rate over short windows of game time.</summary>
public sealed class FPSTrackingState : MonoStateComponent
{
    [Serialized]
    private bool _paused;

    /// <summary>Restarts the current window.</summary>
    [Serialized]
    private EventSignalContainer _resetSignal;

    [Serialized]
    private VarField<floatCVK, float> _latestFPS = new();

    /// <summary>Windows per second.</summary>
    [Serialized]
    private float _rate = 4;

    private int _frameCount;
    private float _totalDeltaTime;

    public void ResetTracking() => (_frameCount, _totalDeltaTime) = (0, 0);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _latestFPS.Get(VariableBlackboard);
        this.Subscribe(_resetSignal, s => s.ResetTracking());
        this.OnUpdate(s => s.CountFrame());
    }

    private void CountFrame()
    {
        // Skip paused frames, which would inflate the rate.
        if (_paused || Time.Delta == 0)
            return;
        _frameCount++;
        _totalDeltaTime += Time.Delta;
        if (_totalDeltaTime <= 1 / _rate)
            return;
        _latestFPS.Value = _frameCount / _totalDeltaTime;
        _frameCount = 0;
        _totalDeltaTime -= 1 / _rate;
    }
}
