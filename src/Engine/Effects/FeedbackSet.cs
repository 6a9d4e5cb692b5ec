namespace Engine;

/// <summary>Shakes the picture, flashes the screen and sounds, as one answer to something that happened.</summary>
public sealed class FeedbackSet : Component, IFrameTick
{
    /// <summary>Seconds in which shake and flash die away.</summary>
    [Serialized]
    private float _duration = 0.3f;

    /// <summary>Begins anew until it is stopped.</summary>
    [Serialized]
    private bool _repeats;

    /// <summary>Metres that the picture moves at first.</summary>
    [Serialized]
    private float _shake;

    [Serialized]
    private float _shakeFrequency = 8;

    /// <summary>What lies over the screen at first; clear for no flash.</summary>
    [Serialized]
    private Color _flash = Color.Clear;

    [Serialized]
    private AudioClip? _sound;

    [Serialized]
    private float _volume = 1;

    private float _played;
    private AudioSource? _source;
    private Image? _screen;

    public bool IsPlaying { get; private set; }

    /// <summary>Begins, or begins anew.</summary>
    public void Play()
    {
        (IsPlaying, _played) = (true, 0);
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
        _played += Time.Delta;
        if (_played >= _duration)
        {
            if (!_repeats)
            {
                Stop();
                return;
            }
            Play();
        }
        var left = _duration > 0 ? 1 - _played / _duration : 0;
        CameraBrain.Shake(_shake * left, _shakeFrequency);
        Flash(left);
    }

    protected override void WhenDisabled()
    {
        Stop();
        base.WhenDisabled();
    }

    private void Flash(float share)
    {
        if (_flash.A <= 0 || share == 0 && _screen is null)
            return;
        if (!Alive(_screen))
        {
            var sheet = SceneObject.WithRectTransform("Flash", Transform);
            sheet.AddComponent<Canvas>().Order = -1;
            _screen = sheet.AddComponent<Image>();
            _screen.RaycastTarget = false;
        }
        _screen.Color = _flash.WithAlpha(_flash.A * share);
        _screen.Enabled = share > 0;
    }
}
