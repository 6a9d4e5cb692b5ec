namespace Vantor;

/// <summary>The mains that are near a main, in the order in which they were detected.</summary>
public class OrdynProximityDetectionDataSet : MBDataSet
{
    /// <summary>A main needs one of these tags; an empty list accepts all.</summary>
    [Serialized]
    private List<GenericKey> _allowedMainTags = [];

    /// <summary>Engine tags of the colliders that count; an empty list accepts all.</summary>
    [Serialized, TagName]
    private List<string> _acceptedTags = [];

    /// <summary>Its object is inactive until a detection state is entered.</summary>
    [Serialized]
    private TriggerDetector? _triggerDetector;

    private readonly Action<IMainBehaviour> _remove;
    private readonly Action _removePooled;

    public OrdynProximityDetectionDataSet() => (_remove, _removePooled) = (TryRemoveDetected, RemovePooled);

    public event Action<IMainBehaviour, IMainBehaviour>? onDetectedAdded;
    public event Action<IMainBehaviour, IMainBehaviour>? onDetectedRemoved;

    public HashSet<string> AllowedMainTagSet { get; } = [];

    public HashSet<string> AcceptedTagSet { get; } = [];

    public TriggerDetector? TriggerDetector => _triggerDetector;

    public List<IMainBehaviour> DetectedMainList { get; } = [];

    public HashSet<IMainBehaviour> DetectedMainSet { get; } = [];

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        foreach (var key in _allowedMainTags)
            AllowedMainTagSet.Add(key.ID);
        AcceptedTagSet.UnionWith(_acceptedTags);
        if (Alive(_triggerDetector))
            _triggerDetector.SceneObject.SetActive(false);
    }

    protected override void OnRemoveData(IMainBehaviour main)
    {
        base.OnRemoveData(main);
        DetectedMainList.ForEach(Unwatch);
    }

    public bool ContainsAnyMainTag(IMainBehaviour detected)
    {
        foreach (var tag in AllowedMainTagSet)
            if (detected.ContainsTag(tag))
                return true;
        return AllowedMainTagSet.Count == 0;
    }

    public void TryAddDetected(IMainBehaviour detected)
    {
        if (detected == Main || !ContainsAnyMainTag(detected) || !DetectedMainSet.Add(detected))
            return;
        DetectedMainList.Add(detected);
        // Neither being destroyed nor returning to a pool raises a trigger exit.
        detected.onDestroyMain += _remove;
        detected.GetComponent<GOPoolMember>()?.onReturnPool += _removePooled;
        onDetectedAdded?.Invoke(Main, detected);
    }

    public void TryRemoveDetected(IMainBehaviour detected)
    {
        if (!DetectedMainSet.Remove(detected))
            return;
        DetectedMainList.Remove(detected);
        Unwatch(detected);
        onDetectedRemoved?.Invoke(Main, detected);
    }

    private void Unwatch(IMainBehaviour detected)
    {
        detected.onDestroyMain -= _remove;
        detected.GetComponent<GOPoolMember>()?.onReturnPool -= _removePooled;
    }

    private void RemovePooled()
    {
        while (DetectedMainList.Find(main => main.IsInPool()) is { } pooled)
            TryRemoveDetected(pooled);
    }
}
