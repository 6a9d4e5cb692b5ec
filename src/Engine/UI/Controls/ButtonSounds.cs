namespace Engine;

/// <summary>Plays the press and click sounds of all buttons, through the audio source on the same object.</summary>
public sealed class ButtonSounds : Component
{
    [Serialized]
    private AudioClip? _down;

    [Serialized]
    private AudioClip? _click;

    private AudioSource? _source;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _source ??= GetComponent<AudioSource>();
        Button.AnyPressed += PlayDown;
        Button.AnyClicked += PlayClick;
    }

    protected override void WhenDisabled()
    {
        Button.AnyPressed -= PlayDown;
        Button.AnyClicked -= PlayClick;
        base.WhenDisabled();
    }

    private void PlayDown(Button button) => _source?.PlayOneShot(_down);

    private void PlayClick(Button button) => _source?.PlayOneShot(_click);
}
