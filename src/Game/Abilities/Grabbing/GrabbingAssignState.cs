namespace Game;

/// <summary>Picks up any free object that comes into reach, replacing the held one.</summary>
public sealed class GrabbingAssignState : MonoStateComponent
{
    /// <summary>The key of the proximity data that defines the reach.</summary>
    [Serialized]
    private GenericKey _proximityDataKey;

    [Serialized]
    private bool _dropOnExit = true;

    private ObjectGrabberDataSet _objectGrabberData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _objectGrabberData = Main.GetDataSet<ObjectGrabberDataSet>();
        this.Subscribe(
            _objectGrabberData,
            (d, h) => d.onCanGrabChanged += h,
            (d, h) => d.onCanGrabChanged -= h,
            (GrabbingAssignState s, IMainBehaviour _, bool _, bool canGrab) => s.OnCanGrabChanged(canGrab)
        );
        this.Subscribe(
            Main.GetDataSet<OrdynProximityDetectionDataSet>(_proximityDataKey.ID),
            (d, h) => d.onDetectedAdded += h,
            (d, h) => d.onDetectedAdded -= h,
            (GrabbingAssignState s, IMainBehaviour _, IMainBehaviour detected) => s.OnEnter(detected)
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_dropOnExit)
            Drop();
    }

    private void OnEnter(IMainBehaviour detected)
    {
        if (
            !_objectGrabberData.CanGrab
            || detected.TryGetDataSet<GrabObjectDataSet>() is not { IsGotGrabbed: false, CanBeGrabbed: true } data
        )
            return;
        // A replaced object falls through the pickup range, so the two would otherwise be swapped forever.
        if (_objectGrabberData.GrabbedObject is not null && !data.InternalGrabCooldown.IsFinished)
            return;
        data.Grabber = Main;
        _objectGrabberData.GrabbedObject = detected;
    }

    private void OnCanGrabChanged(bool canGrab)
    {
        if (!canGrab)
            Drop();
    }

    private void Drop()
    {
        _objectGrabberData.GrabbedObject?.TryGetDataSet<GrabObjectDataSet>()?.Grabber = null;
        _objectGrabberData.GrabbedObject = null;
    }
}
