/*
 * Holds the cannon's scene references and launch settings, which its states fetch through the
 * main. The unoccupied state needs only the canvas, while the occupied state uses the rest for its
 * controls, effects and launch.
 */
namespace Game;

public sealed class CannonDataSet : MBDataSet
{
    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private ClipTransition _firingAnimation;

    [Serialized]
    private SceneObject _explosionFx;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private AudioClip _fireSound;

    /// <summary>The hint shown on occupation.</summary>
    [Serialized]
    private SceneObject _tapVisual;

    /// <summary>
    /// Shown on occupation, and hidden by a launch or by entering the unoccupied state.
    /// </summary>
    [Serialized]
    private SceneObject _cannonCanvas;

    /// <summary>The barrel.</summary>
    [Serialized]
    private Transform _cannonHeadTransform;

    /// <summary>The muzzle.</summary>
    [Serialized]
    private Transform _cannonAimTransform;

    /// <summary>
    /// Read once per launch, so moving it afterwards doesn't bend the flight.
    /// </summary>
    [Serialized]
    private Transform _landingTarget;

    /// <summary>Negative. A launch makes it the whole level's gravity.</summary>
    [Serialized]
    private float _gravity = -9.81f;

    /// <summary>Meters that the arc rises above the muzzle.</summary>
    [Serialized]
    private float _height = 3;

    /// <summary>Keeps the player from steering in flight.</summary>
    [Serialized]
    private SceneObject _launchDisablePrefab;

    /// <summary>
    /// Also decides about the joystick: an occupation hides it only if this list has entries.
    /// </summary>
    [Serialized]
    public List<Renderer> CannonMeshes = [];

    [Serialized]
    public Material OccupiedMaterial;

    [Serialized]
    public Button LaunchButton;

    public AnimationPlayer Clipster => _clipster;

    public ClipTransition FiringAnimation => _firingAnimation;

    public SceneObject ExplosionFx => _explosionFx;

    public AudioSource AudioSource => _audioSource;

    public AudioClip FireSound => _fireSound;

    public SceneObject TapVisual => _tapVisual;

    public SceneObject CannonCanvas => _cannonCanvas;

    public Transform CannonHeadTransform => _cannonHeadTransform;

    public Transform CannonAimTransform => _cannonAimTransform;

    public Transform LandingTarget => _landingTarget;

    /// <summary>
    /// A launch uses it both for the velocity and for the physics gravity; if the two differed, the
    /// player would leave the calculated arc.
    /// </summary>
    public float Gravity => _gravity;

    public float Height => _height;

    public SceneObject LaunchDisablePrefab => _launchDisablePrefab;
}
