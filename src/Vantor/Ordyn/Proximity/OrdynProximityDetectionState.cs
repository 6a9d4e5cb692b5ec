namespace Vantor;

/// <summary>Feeds a proximity data set from its trigger. The first collider of a main to leave removes the main.</summary>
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

    private void OnTrigger(Collider collider, bool entered)
    {
        if (!collider.GetFinalPointedColliderOwner(out var owner, out _))
            return;
        _inside.Remove((collider, owner, true));
        _inside.Remove((collider, owner, false));
        // Tags can change during play, so a tracked main is removed regardless of its current tag.
        if (entered)
            _inside.Add((collider, owner, TryDetect(collider, owner)));
        else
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
                if (isAccepted)
                    _proximityDataSet.TryRemoveDetected(owner);
            }
            else if (!isAccepted)
            {
                _inside[i] = (collider, owner, TryDetect(collider, owner));
            }
        }
    }

    /// <summary>Returns whether the collider's tag is accepted.</summary>
    private bool TryDetect(Collider collider, IMainBehaviour owner)
    {
        var accepted = _proximityDataSet.AcceptedTagSet;
        if (accepted.Count > 0 && !accepted.Contains(collider.SceneObject.Tag))
            return false;
        _proximityDataSet.TryAddDetected(owner);
        return true;
    }
}
