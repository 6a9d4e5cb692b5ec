namespace Vantor;

/// <summary>Detects running mains. One that is destroyed or returns to its pool is dropped without an exit event.</summary>
public sealed class TriggerMainDetectionState : TriggerDetectionState<IMainBehaviour>
{
    /// <summary>Optional; mirrors the detected mains.</summary>
    [Serialized]
    private VarField<SignalingListIMainBehaviourCVK, SignalingList<IMainBehaviour, MainBehaviour>> _detectedList =
        new();

    /// <summary>Mains that name this state's main under this relation are not detected.</summary>
    [Serialized]
    private RelationKey? _ownerRelation;

    private readonly DepartureWatch _departures;

    public TriggerMainDetectionState() => _departures = new(Drop);

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _departures.StopAll(DetectionDictionary.Keys);
        ForgetAll();
        Connect();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (!IsRunning)
            return;
        Subscriptions.ReleaseAll();
        Connect();
    }

    protected override IMainBehaviour? OwnerOf(in TriggerEventArgs args) => args.CollidedMain;

    protected override bool Accepts(IMainBehaviour owner, ListHashSet<string>? allowedTags) =>
        owner.IsRunning && !owner.IsInPool() && !IsOwned(owner) && allowedTags.Admits(owner);

    protected override void OnHeld(IMainBehaviour owner)
    {
        _departures.Start(owner);
        _detectedList.Value?.Add(owner);
    }

    protected override void OnDropped(IMainBehaviour owner)
    {
        _departures.Stop(owner);
        _detectedList.Value?.Remove(owner);
    }

    private void Connect()
    {
        _detectedList.Get(VariableBlackboard);
        Listen();
        // Makes the colliders that are already inside enter again.
        foreach (var detector in Detectors)
        {
            detector.Collider?.Enabled = false;
            detector.Collider?.Enabled = true;
        }
    }

    private bool IsOwned(IMainBehaviour main) =>
        _ownerRelation is not null
        && main.GetComponent<IRelationObject>() is { } relations
        && relations.ContainsKey(_ownerRelation)
        && ReferenceEquals(relations.GetRelation(_ownerRelation), Main);
}
