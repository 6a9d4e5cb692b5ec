namespace Game;

public sealed class VendingMachineDataSet : MBDataSet
{
    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private ClipTransition _firingAnimation;

    /// <summary>A main with a rigid body and a <see cref="PhysicalHitInfoDataSet"/>.</summary>
    [Serialized]
    private SceneObject _sodaCanPrefab;

    [Serialized]
    private SceneObject _canvas;

    /// <summary>Shown until the first throw.</summary>
    [Serialized]
    private SceneObject _tapVisualObject;

    /// <summary>Shown from the first throw on.</summary>
    [Serialized]
    private SceneObject _exitButton;

    /// <summary>The muzzles.</summary>
    [Serialized]
    private List<Transform> _firingAimTransform = [];

    /// <summary>Newtons, for one physics step.</summary>
    [Serialized]
    private float _launchForce;

    /// <summary>From the player to the camera's follow point.</summary>
    [Serialized]
    private Vector3 _occupiedCameraOffset;

    [Serialized]
    public List<Renderer> VendingMachineMeshes = [];

    [Serialized]
    public Material OccupiedMaterial;

    [Serialized]
    public Button FireButton;

    /// <summary>Points at the machine until it is taken.</summary>
    [Serialized]
    public SceneObject? HandPrefab;

    /// <summary>Cans left. The last press throws all its cans, so this can end below 0.</summary>
    [Serialized]
    public int SodaCanAmmo;

    public AnimationPlayer Clipster => _clipster;

    public ClipTransition FiringAnimation => _firingAnimation;

    public SceneObject SodaCanPrefab => _sodaCanPrefab;

    public SceneObject Canvas => _canvas;

    public SceneObject TapVisualObject => _tapVisualObject;

    public SceneObject ExitButton => _exitButton;

    public List<Transform> FiringAimTransform => _firingAimTransform;

    public float LaunchForce => _launchForce;

    public Vector3 OccupiedCameraOffset => _occupiedCameraOffset;
}
