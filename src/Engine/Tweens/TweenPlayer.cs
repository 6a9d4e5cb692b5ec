namespace Engine;

/// <summary>Tweens its object's position, rotation, scale or glow, relative to the initial values.</summary>
public sealed class TweenPlayer : Component
{
    /// <summary>The offset in meters, in the parent's space.</summary>
    [Serialized]
    private Vector3 _move;

    /// <summary>In degrees; may exceed 180.</summary>
    [Serialized]
    private Vector3 _rotate;

    /// <summary>The end scale, as a factor of the start scale.</summary>
    [Serialized]
    private Vector3 _scale = Vector3.One;

    /// <summary>Glow added to the block on the same object.</summary>
    [Serialized]
    private float _glow;

    /// <summary>Seconds from the start to the end values.</summary>
    [Serialized]
    private float _duration = 1;

    [Serialized]
    private float _delay;

    [Serialized]
    private Ease _ease = Ease.InOutSine;

    /// <summary>-1 loops forever.</summary>
    [Serialized]
    private int _loops = 1;

    /// <summary>Plays every second loop backward.</summary>
    [Serialized]
    private bool _yoyo;

    /// <summary>Starts playing whenever it is enabled.</summary>
    [Serialized]
    private bool _playsOnEnable = true;

    private Block? _block;
    private Vector3 _startPosition;
    private Vector3 _startAngles;
    private Vector3 _startScale;
    private float _startGlow;

    /// <summary>Restarts from the initial values.</summary>
    public void Play()
    {
        Tweens.StopAll(this);
        Apply(0);
        Tweens.Float(this, 0, 1, _duration, Apply).Ease(_ease).After(_delay).Loop(_loops, _yoyo);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _block = GetComponent<Block>();
        (_startPosition, _startAngles, _startScale) = (
            Transform.LocalPosition,
            Transform.LocalEulerAngles,
            Transform.LocalScale
        );
        _startGlow = _block?.Glow ?? 0;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_playsOnEnable)
            Play();
    }

    protected override void WhenDisabled()
    {
        Tweens.StopAll(this);
        base.WhenDisabled();
    }

    private void Apply(float progress)
    {
        if (_move != Vector3.Zero)
            Transform.LocalPosition = _startPosition + _move * progress;
        if (_rotate != Vector3.Zero)
            Transform.LocalEulerAngles = _startAngles + _rotate * progress;
        if (_scale != Vector3.One)
            Transform.LocalScale = _startScale * Vector3.Lerp(Vector3.One, _scale, progress);
        if (_glow != 0 && _block is not null)
            _block.Glow = _startGlow + _glow * progress;
    }
}
