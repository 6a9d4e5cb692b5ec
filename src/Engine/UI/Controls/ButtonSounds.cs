namespace Engine;

/// <summary>Sounds for every press of any button, from the audio source beside it.</summary>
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
        Button.AnyPressed += SoundDown;
        Button.AnyClicked += SoundClick;
    }

    protected override void WhenDisabled()
    {
        Button.AnyPressed -= SoundDown;
        Button.AnyClicked -= SoundClick;
        base.WhenDisabled();
    }

    private void SoundDown(Button button) => _source?.PlayOneShot(_down);

    private void SoundClick(Button button) => _source?.PlayOneShot(_click);
}
