namespace Vantor;

/// <summary>
/// A main enters the zone by leaving a gate's trigger in the gate's forward direction,
/// and exits by leaving the same gate in any other direction. One that is destroyed or returns to its pool is dropped
/// without an exit event.
/// </summary>
public sealed class ZoneTriggerMainDetectionState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<ListBaseTriggerDetectorCVK, List<BaseTriggerDetector>> _zoneGates = new();

    /// <summary>A main needs one of these tags to enter; an empty list accepts all.</summary>
    [Serialized]
    private RelationVariableField<ListHashSetstringCVK, ListHashSet<string>> _allowedKeys = new();

    [Serialized]
    private RelationVariableField<
        SignalingListIMainBehaviourCVK,
        SignalingList<IMainBehaviour, MainBehaviour>
    > _inZoneMains = new();

    private readonly DepartureWatch _departures;

    public ZoneTriggerMainDetectionState() => _departures = new(Drop);

    public event Action<TriggerEventArgs>? onZoneEnter;
    public event Action<TriggerEventArgs>? onZoneExit;

    public OwnerContacts<IMainBehaviour, BaseTriggerDetector, IColliderOwnerPointer> DetectionDictionary { get; } = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _allowedKeys.Get(VariableBlackboard);
        _zoneGates.Get(VariableBlackboard);
        _inZoneMains.Get(VariableBlackboard);
        _departures.StopAll(DetectionDictionary.Keys);
        DetectionDictionary.Clear();
        foreach (var gate in _zoneGates.Value ?? [])
            this.SubscribeOwners(gate, null, (s, args) => s.OnGateExit(args));
    }

    private void OnGateExit(TriggerEventArgs args)
    {
        if (args is not { CollidedMain: { } main, ColliderOwnerPointer: { } pointer })
            return;
        if (Vector3.Dot(main.MoveDirection, args.Detector.Transform.Forward) > 0)
        {
            if (
                !Alive(main)
                || main.IsInPool()
                || !_allowedKeys.Value.Admits(main)
                || !DetectionDictionary.AddContact(main, args.Detector, pointer)
            )
                return;
            _departures.Start(main);
            _inZoneMains.Value?.Add(main);
            onZoneEnter?.Invoke(args);
        }
        else if (DetectionDictionary.RemoveContact(main, args.Detector, pointer))
        {
            Drop(main);
            onZoneExit?.Invoke(args);
        }
    }

    private void Drop(IMainBehaviour main)
    {
        _departures.Stop(main);
        DetectionDictionary.Remove(main);
        _inZoneMains.Value?.Remove(main);
    }
}
