namespace Engine;

/// <summary>Plays a camera shake, a screen flash and a sound together as feedback for an event.</summary>
public sealed class FeedbackSet : Component, IFrameTick
{
    /// <summary>Seconds over which the shake and flash fade out.</summary>
    [Serialized]
    private float _duration = 0.3f;

    /// <summary>Repeats until stopped.</summary>
    [Serialized]
    private bool _repeats;

    /// <summary>The initial shake amplitude in meters.</summary>
    [Serialized]
    private float _shake;

    [Serialized]
    private float _shakeFrequency = 8;

    /// <summary>The initial flash color; transparent for no flash.</summary>
    [Serialized]
    private Color _flash = Color.Clear;

    [Serialized]
    private AudioClip? _sound;

    [Serialized]
    private float _volume = 1;

    private float _elapsed;
    private AudioSource? _source;
    private Image? _flashImage;

    public bool IsPlaying { get; private set; }

    /// <summary>Starts or restarts the feedback.</summary>
    public void Play()
    {
        (IsPlaying, _elapsed) = (true, 0);
        if (!Alive(_sound))
            return;
        _source ??= GetComponent<AudioSource>() ?? SceneObject.AddComponent<AudioSource>();
        _source.PlayOneShot(_sound, _volume);
    }

    public void Stop()
    {
        IsPlaying = false;
        Flash(0);
    }

    public void FrameTick()
    {
        if (!IsPlaying)
            return;
        _elapsed += Time.Delta;
        if (_elapsed >= _duration)
        {
            if (!_repeats)
            {
                Stop();
                return;
            }
            Play();
        }
        var strength = _duration > 0 ? 1 - _elapsed / _duration : 0;
        CameraBrain.Shake(_shake * strength, _shakeFrequency);
        Flash(strength);
    }

    protected override void WhenDisabled()
    {
        Stop();
        base.WhenDisabled();
    }

    private void Flash(float strength)
    {
        if (_flash.A <= 0 || strength == 0 && _flashImage is null)
            return;
        if (!Alive(_flashImage))
        {
            var canvasObject = SceneObject.WithRectTransform("Flash", Transform);
            canvasObject.AddComponent<Canvas>().Order = -1;
            _flashImage = canvasObject.AddComponent<Image>();
            _flashImage.RaycastTarget = false;
        }
        _flashImage.Color = _flash.WithAlpha(_flash.A * strength);
        _flashImage.Enabled = strength > 0;
    }
}
