namespace Game;

/// <summary>What a character can see, and the hostiles that are in sight.</summary>
public sealed class AgentLineOfSightDetectionData : MBDataSet
{
    /// <summary>Seconds between sight checks.</summary>
    [Serialized]
    private float _hostileDetectionInterval = 0.4f;

    [Serialized]
    private LayerMask _hostileLayerMask;

    [Serialized]
    private LayerMask _obstacleLayerMask;

    /// <summary>The full opening of the view cone in degrees.</summary>
    [Serialized]
    private float _viewAngle = 80;

    /// <summary>How far the character sees, in meters.</summary>
    [Serialized]
    private float _viewRadius = 10;

    /// <summary>The cone's material while the character has a target.</summary>
    [Serialized]
    private Material? _detectedMaterial;

    [Serialized]
    private Material? _undetectedMaterial;

    [Serialized]
    private GenericKey? _targetArchetypeID;

    /// <summary>Engine tags of the colliders that count.</summary>
    [Serialized, TagName]
    private List<string> _hostileTags = [];

    /// <summary>Draws the cone; null for a character without a visible cone.</summary>
    [Serialized]
    private VisualFieldOfView? _detector;

    public event Action<IMainBehaviour, float, float>? onViewAngleChanged;
    public event Action<IMainBehaviour, float, float>? onViewRadiusChanged;

    public LayerMask HostileLayerMask => _hostileLayerMask;

    public LayerMask ObstacleLayerMask => _obstacleLayerMask;

    public Material? DetectedMaterial => _detectedMaterial;

    public Material? UndetectedMaterial => _undetectedMaterial;

    public GenericKey? TargetArchetypeID => _targetArchetypeID;

    public VisualFieldOfView? Detector => _detector;

    public HashSet<string> HostileTagSet { get; } = [];

    /// <summary>In order of detection; empty while no detection state runs.</summary>
    public List<IMainBehaviour> HostileList { get; set; } = [];

    public HashSet<IMainBehaviour> HostileSet { get; set; } = [];

    public float HostileDetectionInterval
    {
        get => _hostileDetectionInterval;
        set => _hostileDetectionInterval = value;
    }

    public float ViewAngle
    {
        get => _viewAngle;
        set => Change(ref _viewAngle, value, onViewAngleChanged);
    }

    public float ViewRadius
    {
        get => _viewRadius;
        set => Change(ref _viewRadius, value, onViewRadiusChanged);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        HostileTagSet.UnionWith(_hostileTags);
    }
}
