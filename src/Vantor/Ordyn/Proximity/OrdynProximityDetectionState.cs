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
        this.SubscribeColliders(
            detector,
            (s, other) => s.OnTrigger(other, entered: true),
            (s, other) => s.OnTrigger(other, entered: false)
        );
        this.OnUpdate(s => s.Recheck());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _inside.Clear();
    }

    private void OnTrigger(Collider collider, bool entered)
    {
        if (!collider.GetFinalPointedColliderOwner(out var owner, out _))
            return;
        // Tags can change during play, so a tracked collider counts as it did when it was last checked.
        var wasAccepted = Forget(collider) ?? Accepts(collider);
        if (entered)
            _inside.Add((collider, owner, TryDetect(collider, owner)));
        else if (wasAccepted && !HasAccepted(owner))
            _proximityDataSet.TryRemoveDetected(owner);
    }

    /// <summary>
    /// No trigger event is raised when a collider is disabled, such as on death, or when its tag changes.
    /// </summary>
    private void Recheck()
    {
        for (var i = _inside.Count - 1; i >= 0; i--)
        {
            var (collider, owner, isAccepted) = _inside[i];
            if (!Alive(collider) || !collider.IsActiveAndEnabled)
            {
                _inside.RemoveAt(i);
                if (isAccepted && !HasAccepted(owner))
                    _proximityDataSet.TryRemoveDetected(owner);
            }
            else if (!isAccepted)
            {
                _inside[i] = (collider, owner, TryDetect(collider, owner));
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

    private bool Accepts(Collider collider) =>
        _proximityDataSet.AcceptedTagSet is var accepted
        && (accepted.Count == 0 || accepted.Contains(collider.SceneObject.Tag));

    /// <summary>Returns whether the collider's tag is accepted.</summary>
    private bool TryDetect(Collider collider, IMainBehaviour owner)
    {
        if (!Accepts(collider))
            return false;
        _proximityDataSet.TryAddDetected(owner);
        return true;
    }
}
