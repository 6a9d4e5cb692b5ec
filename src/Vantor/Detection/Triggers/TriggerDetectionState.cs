namespace Vantor;

/// <summary>
/// Converts the owner events of several trigger detectors into one enter and one exit per owner. Exiting the state only
/// unsubscribes; the next entry clears the tracked owners.
/// </summary>
public abstract class TriggerDetectionState<TOwner> : MonoStateComponent
    where TOwner : class
{
    [Serialized]
    private RelationVariableField<ListBaseTriggerDetectorCVK, List<BaseTriggerDetector>> _triggerDetectors = new();

    /// <summary>An owner needs one of these tags to enter; an empty list accepts all.</summary>
    [Serialized]
    private RelationVariableField<ListHashSetstringCVK, ListHashSet<string>> _allowedKeys = new();

    /// <summary>The colliders of one object share a pointer, so pointers alone can't identify a repeated enter.</summary>
    private readonly OwnerContacts<TOwner, BaseTriggerDetector, Collider> _colliders = [];

    public event Action<TriggerEventArgs>? onUniqueEnter;
    public event Action<TriggerEventArgs>? onUniqueExit;

    public OwnerContacts<TOwner, BaseTriggerDetector, IColliderOwnerPointer> DetectionDictionary { get; } = [];

    protected List<BaseTriggerDetector> Detectors => _triggerDetectors.Value ?? [];

    protected abstract TOwner? OwnerOf(in TriggerEventArgs args);

    /// <summary>
    /// Must reject an owner that is destroyed or in its pool: a handler may have removed it at its first contact, with
    /// others to follow.
    /// </summary>
    protected abstract bool Accepts(TOwner owner, ListHashSet<string>? allowedTags);

    protected virtual void OnHeld(TOwner owner) { }

    protected virtual void OnDropped(TOwner owner) { }

    /// <summary>Resolves the fields and subscribes to the detectors until the state exits.</summary>
    protected void Listen()
    {
        _allowedKeys.Get(VariableBlackboard);
        _triggerDetectors.Get(VariableBlackboard);
        foreach (var detector in Detectors)
            this.SubscribeOwners(detector, (s, args) => s.OnEnter(args), (s, args) => s.OnExit(args));
    }

    protected void ForgetAll()
    {
        DetectionDictionary.Clear();
        _colliders.Clear();
    }

    /// <summary>Removes an owner without raising its exit event.</summary>
    protected void Drop(TOwner owner)
    {
        _colliders.Remove(owner);
        if (DetectionDictionary.Remove(owner))
            OnDropped(owner);
    }

    private void OnEnter(TriggerEventArgs args)
    {
        if (OwnerOf(args) is not { } owner || !Accepts(owner, _allowedKeys.Value))
            return;
        if (_colliders.HasContact(owner, args.Detector, args.OtherCollider))
            return;
        _colliders.AddContact(owner, args.Detector, args.OtherCollider);
        if (!DetectionDictionary.AddContact(owner, args.Detector, args.ColliderOwnerPointer!))
            return;
        OnHeld(owner);
        onUniqueEnter?.Invoke(args);
    }

    /// <summary>Tags are not tested again: an owner may have lost its tag while it was inside.</summary>
    private void OnExit(TriggerEventArgs args)
    {
        if (OwnerOf(args) is not { } owner || !_colliders.HasContact(owner, args.Detector, args.OtherCollider))
            return;
        _colliders.RemoveContact(owner, args.Detector, args.OtherCollider);
        if (!DetectionDictionary.RemoveContact(owner, args.Detector, args.ColliderOwnerPointer!))
            return;
        OnDropped(owner);
        onUniqueExit?.Invoke(args);
    }
}
