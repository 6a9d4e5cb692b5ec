namespace Game;

/// <summary>Plays sounds for the press, release and click of the button on its object.</summary>
public sealed class PlaySoundOnClick : Component, IPointerDown, IPointerUp
{
    private const float PressVolume = 0.15f;

    /// <summary>Defaults to the source on the same object.</summary>
    [Serialized]
    private AudioSource? AudioSource;

    [Serialized]
    private AudioClip? PointerDown;

    [Serialized]
    private AudioClip? PointerUp;

    [Serialized]
    private AudioClip? Click;

    private AudioSource? AS;

    public void OnClick() => AS?.PlayOneShot(Click);

    void IPointerDown.PointerDown(PointerEvent pointer) => AS?.PlayOneShot(PointerDown, PressVolume);

    void IPointerUp.PointerUp(PointerEvent pointer) => AS?.PlayOneShot(PointerUp, PressVolume);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        AS = AudioSource ?? GetComponent<AudioSource>();
        this.OnButtonPress(OnClick);
    }
}
