namespace Vantor;

/// <summary>
/// A main enters the zone by leaving a gate's trigger in the gate's forward direction,
/// and exits by leaving the same gate in any other direction.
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

    public event Action<TriggerEventArgs>? onZoneEnter;
    public event Action<TriggerEventArgs>? onZoneExit;

    public OwnerContacts<IMainBehaviour, BaseTriggerDetector, IColliderOwnerPointer> DetectionDictionary { get; } = [];

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _allowedKeys.Get(VariableBlackboard);
        _zoneGates.Get(VariableBlackboard);
        _inZoneMains.Get(VariableBlackboard);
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
            if (!_allowedKeys.Value.Admits(main) || !DetectionDictionary.AddContact(main, args.Detector, pointer))
                return;
            _inZoneMains.Value?.Add(main);
            onZoneEnter?.Invoke(args);
        }
        else if (DetectionDictionary.RemoveContact(main, args.Detector, pointer))
        {
            _inZoneMains.Value?.Remove(main);
            onZoneExit?.Invoke(args);
        }
    }
}
