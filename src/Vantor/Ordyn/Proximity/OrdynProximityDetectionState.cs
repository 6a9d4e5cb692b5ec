namespace Vantor;

/// <summary>Feeds a proximity data set from its trigger. A main is removed with its last accepted collider.</summary>
public sealed class OrdynProximityDetectionState : MonoStateComponent
{
    [Serialized]
    private GenericKey _proximityDataKey;

    private readonly List<(Collider Collider, IMainBehaviour Owner, bool IsAccepted)> _inside = [];
    private OrdynProximityDetectionDataSet _proximityDataSet;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _proximityDataSet = Main.GetDataSet<OrdynProximityDetectionDataSet>(_proximityDataKey.ID);
        var detector = _proximityDataSet.TriggerDetector!;
        detector.SceneObject.SetActive(true);
        this.SubscribeColliders(detector, (s, other) => s.OnTrigger(other), (s, other) => s.OnTrigger(other));
        this.OnUpdate(s => s.Recheck());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _inside.Clear();
    }

    /// <summary>
    /// Called on enter and exit. An enter doesn't prove that the collider is inside: an earlier handler may have returned
    /// the main to its pool, where somebody took it to use it elsewhere.
    /// </summary>
    private void OnTrigger(Collider collider)
    {
        if (!collider.GetFinalPointedColliderOwner(out var owner, out _))
            return;
        var (isInside, isAccepted) = (IsInside(collider), Accepts(collider));
        // Tags can change during play, so a tracked collider counts as it did when it was last checked.
        var wasAccepted = Forget(collider) ?? isAccepted;
        if (isInside)
            _inside.Add((collider, owner, isAccepted));
        if (isInside && isAccepted)
            _proximityDataSet.TryAddDetected(owner);
        else if (wasAccepted && !HasAccepted(owner))
            _proximityDataSet.TryRemoveDetected(owner);
    }

    /// <summary>
    /// No trigger event is raised when a collider is disabled, such as on death, or when its tag changes.
    /// </summary>
    private void Recheck()
    {
        // A handler of a change may exit this state, which clears the list.
        for (var i = _inside.Count - 1; i >= 0; i = Math.Min(i, _inside.Count) - 1)
        {
            var (collider, owner, isAccepted) = _inside[i];
            if (!IsInside(collider))
            {
                _inside.RemoveAt(i);
                if (isAccepted && !HasAccepted(owner))
                    _proximityDataSet.TryRemoveDetected(owner);
            }
            else if (!isAccepted && Accepts(collider))
            {
                _inside[i] = (collider, owner, true);
                _proximityDataSet.TryAddDetected(owner);
            }
        }
    }

    /// <summary>Returns whether the collider was accepted, or null if it was not tracked.</summary>
    private bool? Forget(Collider collider)
    {
        for (var i = 0; i < _inside.Count; i++)
        {
            if (_inside[i].Collider != collider)
                continue;
            var isAccepted = _inside[i].IsAccepted;
            _inside.RemoveAt(i);
            return isAccepted;
        }
        return null;
    }

    private bool HasAccepted(IMainBehaviour owner)
    {
        foreach (var entry in _inside)
            if (entry.IsAccepted && entry.Owner == owner)
                return true;
        return false;
    }

    private bool IsInside(Collider collider) => _proximityDataSet.TriggerDetector!.IsTouching(collider);

    private bool Accepts(Collider collider) =>
        _proximityDataSet.AcceptedTagSet is var accepted
        && (accepted.Count == 0 || accepted.Contains(collider.SceneObject.Tag));
}
