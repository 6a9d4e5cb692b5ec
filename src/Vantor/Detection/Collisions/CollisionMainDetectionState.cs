namespace Vantor;

/// <summary>
/// A main enters with its first contact on any of the detectors and exits when all its contacts have ended. One that is
/// destroyed or returns to its pool is dropped without an exit event.
/// </summary>
public sealed class CollisionMainDetectionState : BaseCollisionMainDetectionState
{
    [Serialized]
    private RelationVariableField<ListCollisionDetectorCVK, List<CollisionDetector>> _collisionDetectors = new();

    /// <summary>A main needs one of these tags to enter; an empty list accepts all.</summary>
    [Serialized]
    private RelationVariableField<ListHashSetstringCVK, ListHashSet<string>> _allowedKeys = new();

    /// <summary>The touching colliders. The same two enter again, without an exit, after a main was deactivated.</summary>
    private readonly OwnerContacts<IMainBehaviour, CollisionDetector, (Collider, Collider)> _pairs = [];
    private readonly DepartureWatch _departures;

    public CollisionMainDetectionState() => _departures = new(Drop);

    public OwnerContacts<IMainBehaviour, CollisionDetector, CollisionDetectable> DetectionDictionary { get; } = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _allowedKeys.Get(VariableBlackboard);
        _collisionDetectors.Get(VariableBlackboard);
        _departures.StopAll(DetectionDictionary.Keys);
        DetectionDictionary.Clear();
        _pairs.Clear();
        foreach (var detector in _collisionDetectors.Value ?? [])
            this.SubscribeCollisions(detector, (s, args) => s.OnEnter(args), (s, args) => s.OnExit(args));
    }

    private void OnEnter(CollisionEventArgs args)
    {
        var main = args.CollidedMain;
        if (!Alive(main) || main.IsInPool() || !_allowedKeys.Value.Admits(main))
            return;
        var pair = (args.Collision.Own, args.Collision.Other);
        if (_pairs.HasContact(main, args.Detector, pair))
            return;
        _pairs.AddContact(main, args.Detector, pair);
        if (!DetectionDictionary.AddContact(main, args.Detector, args.Detectable))
            return;
        _departures.Start(main);
        RaiseUniqueEnter(args);
    }

    /// <summary>Tags are not tested again: a main may have lost its tag during the contact.</summary>
    private void OnExit(CollisionEventArgs args)
    {
        if (args.CollidedMain is not { } main)
            return;
        _pairs.RemoveContact(main, args.Detector, (args.Collision.Own, args.Collision.Other));
        if (!DetectionDictionary.RemoveContact(main, args.Detector, args.Detectable))
            return;
        Drop(main);
        RaiseUniqueExit(args);
    }

    private void Drop(IMainBehaviour main)
    {
        _departures.Stop(main);
        DetectionDictionary.Remove(main);
        _pairs.Remove(main);
    }
}
