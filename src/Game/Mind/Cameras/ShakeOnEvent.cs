namespace Game;

/// <summary>Shakes the virtual camera beside it whenever a channel is raised.</summary>
public sealed class ShakeOnEvent : Component
{
    [Serialized]
    private EventSignalContainer _event;

    /// <summary>Metres at the first moment.</summary>
    [Serialized]
    private float _amplitude = 0.3f;

    /// <summary>Seconds until the hand is steady again.</summary>
    [Serialized]
    private float _duration = 0.4f;

    private readonly Action _shake;
    private VirtualCamera? _camera;
    private Tween? _calming;

    public ShakeOnEvent() => _shake = Shake;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _camera = GetComponent<VirtualCamera>();
        _event.Register(_shake);
    }

    protected override void WhenDisabled()
    {
        _event.Unregister(_shake);
        base.WhenDisabled();
    }

    private void Shake()
    {
        if (_camera is not { } camera)
            return;
        _calming?.Stop();
        _calming = Tweens.Float(this, _amplitude, 0, _duration, now => camera.ShakeAmplitude = now);
    }
}
