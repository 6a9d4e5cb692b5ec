/*
 * Puts a loose object back under physics after a release, and also at the start if nobody holds
 * it. Entering undoes what GrabObjectGrabbedState did to body, parent and colliders; while active,
 * the state runs both grab cooldowns and watches for contact with the level's outside. The
 * material is swapped on entry and again on exit.
 */
namespace Game;

/// <summary>Simulates a loose object with physics, and respawns it when it falls out of the level.</summary>
public sealed class GrabObjectNotGrabbedState : MonoStateComponent
{
    [Serialized]
    private CollisionDetector _detector;

    private GrabObjectDataSet _grabObjectData;
    private OrdynMovementDataSet _movementData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _grabObjectData = Main.GetDataSet<GrabObjectDataSet>();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        // GrabbingAssignState refuses to swap a held object for this one until this timer
        // finishes.
        _grabObjectData.InternalGrabCooldown.Reset();
        (_movementData.Rigidbody.IsKinematic, _movementData.Rigidbody.UseGravity) = (false, true);
        // The parent that GrabObjectGrabbedState saved, or the serialized one if the object was
        // not held before.
        _movementData.MoveTransform.SetParent(_grabObjectData.DefaultParent);
        foreach (var collider in _grabObjectData.PhysicalColliders)
            collider.Enabled = true;
        Paint(_grabObjectData.NotGrabbedMaterial);
        this.OnUpdate(s => s.TickCooldowns());
        this.Subscribe(
            _detector,
            (d, h) => d.onAnyCollisionEnter += h,
            (d, h) => d.onAnyCollisionEnter -= h,
            (GrabObjectNotGrabbedState s, Contact contact) => s.OnCollision(contact)
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Paint(_grabObjectData.GrabbedMaterial);
    }

    /// <summary>
    /// The end of either timer makes GrabObjectDataSet evaluate CanBeGrabbed again.
    /// </summary>
    private void TickCooldowns()
    {
        _grabObjectData.InternalGrabCooldown.Tick(1);
        _grabObjectData.GrabCooldown.Tick(1);
    }

    private void OnCollision(Contact contact)
    {
        if (contact.Other.SceneObject.Tag != "Outlevel")
            return;
        _movementData.MoveTransform.Position = _grabObjectData.DefaultPosition;
        // Without this, the object would reappear at its start with the speed and spin of its
        // fall.
        _movementData.Rigidbody.Velocity = _movementData.Rigidbody.AngularVelocity = Vector3.Zero;
    }

    private void Paint(Material? material)
    {
        // No material configured means that the renderers keep the one they have.
        if (material is null)
            return;
        foreach (var renderer in _grabObjectData.Renderers)
            renderer.SharedMaterial = material;
    }
}
