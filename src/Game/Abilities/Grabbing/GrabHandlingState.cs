/*
 * Keeps the two sides of a grab in step from the grabber's side. Whenever the held object changes,
 * the old object's Grabber is cleared and a single watch moves on to the new object. If that
 * object stops being grabbable, the watch empties the grabber's hand, which comes back here as
 * another change.
 */
namespace Game;

/// <summary>Releases an object that the grabber no longer holds, and drops one that may no longer be held.</summary>
public sealed class GrabHandlingState : MonoStateComponent
{
    private ObjectGrabberDataSet _objectGrabberData;
    private Subscription? _watch;

    public override string Description =>
        "Observes changes in the grabbed object, and if requirements don't met drops it.";

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _objectGrabberData = Main.GetDataSet<ObjectGrabberDataSet>();
        this.Subscribe(
            _objectGrabberData,
            (d, h) => d.onGrabbedObjectChanged += h,
            (d, h) => d.onGrabbedObjectChanged -= h,
            (GrabHandlingState s, IMainBehaviour _, IMainBehaviour? old, IMainBehaviour? held) =>
                s.OnGrabbedObjectChanged(old, held)
        );
    }

    private void OnGrabbedObjectChanged(IMainBehaviour? old, IMainBehaviour? held)
    {
        old?.TryGetDataSet<GrabObjectDataSet>()?.Grabber = null;
        _watch?.Release();
        // Only the object held now may be watched. With the earlier watch left in place, an object
        // put down before could still empty the hand when its flag turns false.
        _watch = this.Subscribe(
            held?.GetDataSet<GrabObjectDataSet>(),
            (d, h) => d.onCanBeGrabbedChanged += h,
            (d, h) => d.onCanBeGrabbedChanged -= h,
            (GrabHandlingState s, IMainBehaviour _, bool _, bool canBeGrabbed) => s.OnCanBeGrabbedChanged(canBeGrabbed)
        );
    }

    private void OnCanBeGrabbedChanged(bool canBeGrabbed)
    {
        if (!canBeGrabbed)
            _objectGrabberData.GrabbedObject = null;
    }
}
