/*
 * Takes a loose object out of the simulation and pins it to its grabber. Entering makes the body
 * kinematic, disables its colliders and parents it to the grabber's pivot;
 * GrabObjectNotGrabbedState reverses these steps on release.
 */
namespace Game;

/// <summary>Holds a loose object on its grabber's pivot. It passes through that grabber until it is grabbed again.</summary>
public sealed class GrabObjectGrabbedState : MonoStateComponent
{
    private Transform _held;
    private Collider? _ignoredCollider;
    private Vector3 _localPosition;
    private Quaternion _localRotation;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var data = Main.GetDataSet<GrabObjectDataSet>();
        var movement = Main.GetDataSet<OrdynMovementDataSet>();
        // Grabber is set here because GrabObjectSMC enters this state only while IsGotGrabbed
        // holds.
        var grabberCollider = data.Grabber!.TryGetDataSet<CharacterDataSet>()?.Collider;
        foreach (var collider in data.PhysicalColliders)
        {
            // The last grabber's pair is restored before the new one is ignored. In the other
            // order, a second grab by the same character would leave the two colliding.
            if (Alive(_ignoredCollider))
                Physics.Ignore(collider, _ignoredCollider, false);
            if (Alive(grabberCollider))
                Physics.Ignore(collider, grabberCollider);
            collider.Enabled = false;
        }
        _ignoredCollider = grabberCollider;
        (movement.Rigidbody.IsKinematic, movement.Rigidbody.UseGravity) = (true, false);

        _held = movement.MoveTransform;
        // Read before the reparenting below; afterwards it would give the grabber's pivot, and a
        // release would leave the object attached.
        data.DefaultParent = _held.Parent;
        _held.SetParent(data.Grabber.Pivot(data.GrabPivotCVK));
        (_localPosition, _localRotation) = (
            -data.GrabOffsetDefiner.LocalPosition,
            data.GrabOffsetDefiner.LocalRotation
        );
        Hold();
        this.OnUpdate(s => s.Hold());
    }

    private void Hold() => (_held.LocalPosition, _held.LocalRotation) = (_localPosition, _localRotation);
}
