namespace Vantor;

/// <summary>Feeds a proximity data set from its trigger. The first collider of a main to leave removes the main.</summary>
public sealed class OrdynProximityDetectionState : MonoStateComponent
{
    [Serialized]
    private GenericKey _proximityDataKey;

    private readonly List<(Collider Collider, IMainBehaviour Owner)> _entered = [];
    private OrdynProximityDetectionDataSet _proximityDataSet;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _proximityDataSet = Main.GetDataSet<OrdynProximityDetectionDataSet>(_proximityDataKey.ID);
        var detector = _proximityDataSet.TriggerDetector!;
        detector.SceneObject.SetActive(true);
        this.Subscribe(
            detector,
            (d, h) => d.onTriggerEnter += h,
            (d, h) => d.onTriggerEnter -= h,
            (OrdynProximityDetectionState s, Collider other) => s.OnTrigger(other, entered: true)
        );
        this.Subscribe(
            detector,
            (d, h) => d.onTriggerExit += h,
            (d, h) => d.onTriggerExit -= h,
            (OrdynProximityDetectionState s, Collider other) => s.OnTrigger(other, entered: false)
        );
        this.OnUpdate(s => s.DropDisabledColliders());
    }

    private void OnTrigger(Collider collider, bool entered)
    {
        if (!collider.GetFinalPointedColliderOwner(out var owner, out _))
            return;
        var accepted = _proximityDataSet.AcceptedTagSet;
        // Tags change in play, so a main that is held leaves whatever its tag is now.
        if (!entered)
        {
            _entered.Remove((collider, owner));
            _proximityDataSet.TryRemoveDetected(owner);
        }
        else if (accepted.Count == 0 || accepted.Contains(collider.SceneObject.Tag))
        {
            if (!_entered.Contains((collider, owner)))
                _entered.Add((collider, owner));
            _proximityDataSet.TryAddDetected(owner);
        }
    }

    /// <summary>A collider that is switched off, as at a death, raises no exit.</summary>
    private void DropDisabledColliders()
    {
        for (var i = _entered.Count - 1; i >= 0; i--)
        {
            var (collider, owner) = _entered[i];
            if (Alive(collider) && collider.IsActiveAndEnabled)
                continue;
            _entered.RemoveAt(i);
            _proximityDataSet.TryRemoveDetected(owner);
        }
    }
}
