namespace Engine;

/// <summary>Moves, turns, scales or lights up its object, and perhaps back again. Everything is counted from how the object was made.</summary>
public sealed class TweenPlayer : Component
{
    /// <summary>Metres, in its parent's directions.</summary>
    [Serialized]
    private Vector3 _move;

    /// <summary>Degrees; more than half a round is possible.</summary>
    [Serialized]
    private Vector3 _rotate;

    [Serialized]
    private Vector3 _scale = Vector3.One;

    /// <summary>Light that the block beside it gains.</summary>
    [Serialized]
    private float _glow;

    [Serialized]
    private float _duration = 1;

    [Serialized]
    private float _delay;

    [Serialized]
    private Ease _ease = Ease.InOutSine;

    /// <summary>-1 for ever.</summary>
    [Serialized]
    private int _loops = 1;

    /// <summary>Every second run goes back.</summary>
    [Serialized]
    private bool _yoyo;

    [Serialized]
    private bool _playsAtOnce = true;

    private Block? _block;
    private Vector3 _place;
    private Vector3 _angles;
    private Vector3 _size;
    private float _light;

    /// <summary>Begins anew, from where the object was made.</summary>
    public void Play()
    {
        Tweens.StopAll(this);
        Show(0);
        Tweens.Float(this, 0, 1, _duration, Show).Ease(_ease).After(_delay).Loop(_loops, _yoyo);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _block = GetComponent<Block>();
        (_place, _angles, _size) = (Transform.LocalPosition, Transform.LocalEulerAngles, Transform.LocalScale);
        _light = _block?.Glow ?? 0;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (_playsAtOnce)
            Play();
    }

    protected override void WhenDisabled()
    {
        Tweens.StopAll(this);
        base.WhenDisabled();
    }

    private void Show(float share)
    {
        if (_move != Vector3.Zero)
            Transform.LocalPosition = _place + _move * share;
        if (_rotate != Vector3.Zero)
            Transform.LocalEulerAngles = _angles + _rotate * share;
        if (_scale != Vector3.One)
            Transform.LocalScale = _size * Vector3.Lerp(Vector3.One, _scale, share);
        if (_glow != 0 && _block is not null)
            _block.Glow = _light + _glow * share;
    }
}
