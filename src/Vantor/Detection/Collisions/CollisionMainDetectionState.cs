namespace Vantor;

/// <summary>A main enters with its first contact on any of the detectors and exits when all its contacts have ended.</summary>
public sealed class CollisionMainDetectionState : BaseCollisionMainDetectionState
{
    [Serialized]
    private RelationVariableField<ListCollisionDetectorCVK, List<CollisionDetector>> _collisionDetectors = new();

    /// <summary>A main needs one of these tags to enter; an empty list accepts all.</summary>
    [Serialized]
    private RelationVariableField<ListHashSetstringCVK, ListHashSet<string>> _allowedKeys = new();

    public OwnerContacts<IMainBehaviour, CollisionDetector, CollisionDetectable> DetectionDictionary { get; } = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _allowedKeys.Get(VariableBlackboard);
        _collisionDetectors.Get(VariableBlackboard);
        DetectionDictionary.Clear();
        foreach (var detector in _collisionDetectors.Value ?? [])
            this.SubscribeCollisions(detector, (s, args) => s.OnEnter(args), (s, args) => s.OnExit(args));
    }

    private void OnEnter(CollisionEventArgs args)
    {
        if (args.CollidedMain is not { } main || !_allowedKeys.Value.Admits(main))
            return;
        if (DetectionDictionary.AddContact(main, args.Detector, args.Detectable))
            RaiseUniqueEnter(args);
    }

    /// <summary>Tags are not tested again: a main may have lost its tag during the contact.</summary>
    private void OnExit(CollisionEventArgs args)
    {
        if (args.CollidedMain is { } main && DetectionDictionary.RemoveContact(main, args.Detector, args.Detectable))
            RaiseUniqueExit(args);
    }
}
