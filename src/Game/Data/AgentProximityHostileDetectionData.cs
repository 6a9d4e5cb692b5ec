namespace Game;

/// <summary>The hostile mains inside a character's detection trigger.</summary>
public sealed class AgentProximityHostileDetectionData : MBDataSet
{
    /// <summary>A main needs one of these tags; an empty list accepts all.</summary>
    [Serialized]
    private List<GenericKey> _allowedMainTags = [];

    [Serialized]
    private GenericKey? _targetArchetypeID;

    /// <summary>Engine tags of the colliders that count.</summary>
    [Serialized, TagName]
    private List<string> _hostileTags = [];

    /// <summary>Its object is inactive until a detection state is entered.</summary>
    [Serialized]
    private TriggerDetector? _triggerDetector;

    /// <summary>The hostile colliders inside, each with its owner at the time it entered.</summary>
    private readonly List<(Collider Collider, IMainBehaviour Owner)> _entries = [];

    public event Action<IMainBehaviour, IMainBehaviour>? onDetectedAdded;
    public event Action<IMainBehaviour, IMainBehaviour>? onDetectedRemoved;

    public HashSet<string> AllowedMainTagSet { get; } = [];

    public GenericKey? TargetArchetypeID => _targetArchetypeID;

    public List<string> HostileTags => _hostileTags;

    public HashSet<string> HostileTagSet { get; } = [];

    public TriggerDetector? TriggerDetector => _triggerDetector;

    /// <summary>In order of detection.</summary>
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

    public bool ContainsAnyMainTag(IMainBehaviour detected)
    {
        foreach (var tag in AllowedMainTagSet)
            if (detected.ContainsTag(tag))
                return true;
        return AllowedMainTagSet.Count == 0;
    }

    /// <summary>Detects the owner of a collider that entered the trigger, if the collider is hostile.</summary>
    public void AddCollider(Collider collider)
    {
        if (
            !HostileTagSet.Contains(collider.SceneObject.Tag)
            || !collider.GetFinalPointedColliderOwner(out var owner, out _)
        )
            return;
        if (!_entries.Contains((collider, owner)))
            _entries.Add((collider, owner));
        TryAddDetected(owner);
    }

    /// <summary>The tag is not tested again, since occupation changes it.</summary>
    public void RemoveCollider(Collider collider) => RemoveWhere(static (entry, exited) => entry == exited, collider);

    /// <summary>Disabled and destroyed colliders raise no exit event.</summary>
    public void ForgetDisabledColliders() =>
        RemoveWhere(static (entry, detector) => !detector!.IsTouching(entry), _triggerDetector);

    /// <summary>
    /// Keeps mains that are only in <see cref="DetectedMainSet"/>: the mind must not immediately detect a machine that
    /// it has left.
    /// </summary>
    public void ForgetAllColliders()
    {
        _entries.Clear();
        while (DetectedMainList is [.., var last])
            TryRemoveDetected(last);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        foreach (var key in _allowedMainTags)
            AllowedMainTagSet.Add(key.ID);
        HostileTagSet.UnionWith(_hostileTags);
        if (Alive(_triggerDetector))
            _triggerDetector.SceneObject.SetActive(false);
    }

    private void RemoveWhere<T>(Func<Collider, T, bool> matches, T argument)
    {
        // A handler of the removal may remove further entries.
        for (var i = _entries.Count - 1; i >= 0; i = Math.Min(i, _entries.Count) - 1)
        {
            var (collider, owner) = _entries[i];
            if (!matches(collider, argument))
                continue;
            _entries.RemoveAt(i);
            if (!HasColliderInside(owner))
                TryRemoveDetected(owner);
        }
    }

    private bool HasColliderInside(IMainBehaviour owner)
    {
        foreach (var entry in _entries)
            if (entry.Owner == owner)
                return true;
        return false;
    }
}
