namespace Vantor;

/// <summary>Feeds a proximity data set from its trigger. The first collider of a main to leave removes the main.</summary>
public sealed class OrdynProximityDetectionState : MonoStateComponent
{
    [Serialized]
    private GenericKey _proximityDataKey;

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
    }

    private void OnTrigger(Collider collider, bool entered)
    {
        if (!collider.GetFinalPointedColliderOwner(out var owner, out _))
            return;
        var accepted = _proximityDataSet.AcceptedTagSet;
        // Tags change in play, so a main that is held leaves whatever its tag is now.
        if (!entered)
            _proximityDataSet.TryRemoveDetected(owner);
        else if (accepted.Count == 0 || accepted.Contains(collider.SceneObject.Tag))
            _proximityDataSet.TryAddDetected(owner);
    }
}
