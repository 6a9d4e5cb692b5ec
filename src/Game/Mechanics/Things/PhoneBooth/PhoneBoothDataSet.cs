/*
 * Gives the booth's states its ring clip and controls, and carries a tap from
 * PhoneBoothOccupiedState to whatever reads PhoneRinging.
 */
namespace Game;

public sealed class PhoneBoothDataSet : MBDataSet
{
    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private ClipTransition _phoneRingClip;

    [Serialized]
    private SceneObject _canvas;

    [Serialized]
    private SceneObject _exitButton;

    [Serialized]
    private Button _tapButton;

    public AnimationPlayer Clipster => _clipster;

    public ClipTransition PhoneRingClip => _phoneRingClip;

    public SceneObject Canvas => _canvas;

    public SceneObject ExitButton => _exitButton;

    public Button TapButton => _tapButton;

    /// <summary>
    /// Raises no event, so readers have to poll it.
    /// </summary>
    public bool PhoneRinging { get; set; }
}
