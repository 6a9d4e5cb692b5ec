namespace Game;

/// <summary>Who is near a character, as far as it cares.</summary>
public sealed class AgentProximityHostileDetectionData : MBDataSet
{
    /// <summary>A main needs one of these tags; with none listed every main counts.</summary>
    [Serialized]
    private List<GenericKey> _allowedMainTags = [];

    [Serialized]
    private GenericKey? _targetArchetypeID;

    /// <summary>Engine tags of the colliders that count.</summary>
    [Serialized]
    private List<string> _hostileTags = [];

    /// <summary>Its object rests until someone wants to detect.</summary>
    [Serialized]
    private TriggerDetector? _triggerDetector;

    public event Action<IMainBehaviour, IMainBehaviour>? onDetectedAdded;
    public event Action<IMainBehaviour, IMainBehaviour>? onDetectedRemoved;

    public HashSet<string> AllowedMainTagSet { get; } = [];

    public GenericKey? TargetArchetypeID => _targetArchetypeID;

    public List<string> HostileTags => _hostileTags;

    public HashSet<string> HostileTagSet { get; } = [];

    public TriggerDetector? TriggerDetector => _triggerDetector;

    /// <summary>In the order in which they came near.</summary>
    public List<IMainBehaviour> DetectedMainList { get; } = [];

    public HashSet<IMainBehaviour> DetectedMainSet { get; } = [];

    public void TryAddDetected(IMainBehaviour detected)
    {
        if (detected == Main || !ContainsAnyMainTag(detected) || !DetectedMainSet.Add(detected))
            return;
        DetectedMainList.Add(detected);
        onDetectedAdded?.Invoke(Main, detected);
    }

    public void TryRemoveDetected(IMainBehaviour detected)
    {
        if (!DetectedMainSet.Remove(detected))
            return;
        DetectedMainList.Remove(detected);
        onDetectedRemoved?.Invoke(Main, detected);
    }

    public bool ContainsAnyMainTag(IMainBehaviour detected) =>
        AllowedMainTagSet.Count == 0 || AllowedMainTagSet.Overlaps(detected.Tags);

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        foreach (var key in _allowedMainTags)
            AllowedMainTagSet.Add(key.ID);
        HostileTagSet.UnionWith(_hostileTags);
        if (Alive(_triggerDetector))
            _triggerDetector.SceneObject.SetActive(false);
    }
}
