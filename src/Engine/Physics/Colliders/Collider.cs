using Jitter2.Dynamics;

namespace Engine;

/// <summary>
/// A collision shape. Under a <see cref="Rigidbody"/> it is part of that body; otherwise it is static.
/// </summary>
public abstract class Collider : PhysicsPart
{
    /// <summary>Reports overlaps and blocks nothing.</summary>
    [Serialized]
    private bool _isTrigger;

    /// <summary>The shape's center in local space.</summary>
    [Serialized]
    private Vector3 _center;

    private RigidBody? _staticBody;

    internal ColliderShape? Shape { get; private set; }

    /// <summary>The body that owns the shape; null for a static collider.</summary>
    internal Rigidbody? Owner { get; private set; }

    /// <summary>The number of contact pairs that include this collider.</summary>
    internal int ContactCount { get; set; }

    /// <summary>True once collisions with any other collider have been ignored.</summary>
    internal bool HasIgnoredColliders { get; set; }

    /// <summary>A trigger reports overlaps and doesn't block anything.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            if (_isTrigger == value)
                return;
            Leave();
            _isTrigger = value;
            Note(PoseChange.Settings);
        }
    }

    /// <summary>Only for static colliders; one on a body uses that body's friction and bounciness.</summary>
    [field: Serialized]
    public PhysicsMaterial? Material { get; private set; }

    /// <summary>The shape's center in local space.</summary>
    public Vector3 Center
    {
        get => _center;
        set => Set(ref _center, MathUtil.Finite(value, _center));
    }

    /// <summary>The body that this collider belongs to, active or not.</summary>
    public Rigidbody? AttachedRigidbody =>
        Pending == PoseChange.None && Owner is { } body ? body : GetComponentInParent<Rigidbody>(includeInactive: true);

    /// <summary>The shape's world-space bounding box.</summary>
    public Bounds Bounds
    {
        get
        {
            var form = WorldForm();
            return new Bounds(form.Center, (Bounds.Reach(form.Half, form.Rotation) + new Vector3(form.Radius)) * 2);
        }
    }

    /// <summary>The shape in the object's local axes, with the world scale applied.</summary>
    internal abstract ColliderForm Form { get; }

    /// <summary>Whether the two touched in the last physics step and neither has been disabled since.</summary>
    public bool IsTouching(Collider other) => Contacts.Exists(this, other);

    /// <summary>The closest point on the collider, or the point itself if it is inside.</summary>
    public virtual Vector3 ClosestPoint(Vector3 point)
    {
        var form = WorldForm();
        var local = Vector3.Transform(point - form.Center, Quaternion.Conjugate(form.Rotation));
        var core = Vector3.Clamp(local, -form.Half, form.Half);
        var offset = local - core;
        var distance = offset.Length();
        if (distance <= form.Radius)
            return point;
        return form.Center + Vector3.Transform(core + offset * (form.Radius / distance), form.Rotation);
    }

    protected override void WhenDisabled()
    {
        Leave();
        base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        if (HasIgnoredColliders)
            PhysicsWorld.ForgetIgnored(this);
        base.WhenDestroyed();
    }

    /// <summary>Sets a field that affects the shape, and marks the shape dirty.</summary>
    protected void Set<T>(ref T field, T value)
    {
        field = value;
        Note(PoseChange.Settings);
    }

    /// <summary>Creates the shape or syncs it with the transform.</summary>
    internal void Follow()
    {
        var changes = TakePending();
        var owner = FindBody(Transform);
        if (Shape is null || owner != Owner)
        {
            Leave();
            AddToSimulation(owner);
        }
        else if (Owner is not null)
        {
            if (Shape.Take(FormIn(Owner.Transform)))
                Owner.ShapeChanged(this);
        }
        else
        {
            SyncStaticPose();
        }
        Shape!.Layer = SceneObject.Layer;
        if ((changes & PoseChange.Layer) != 0)
            PhysicsWorld.FilterChanged(this);
    }

    /// <summary>Removes the shape from the simulation and drops its contacts.</summary>
    internal void Leave()
    {
        if (Shape is null)
            return;
        Contacts.Forget(this);
        if (_isTrigger)
            PhysicsWorld.Triggers.Remove(this);
        if (_staticBody is not null)
            PhysicsWorld.Simulation.Remove(_staticBody);
        else
            Owner?.Drop(this);
        (Shape, Owner, _staticBody) = (null, null, null);
    }

    private void AddToSimulation(Rigidbody? owner)
    {
        Shape = new ColliderShape(this);
        Owner = owner;
        if (_isTrigger)
            PhysicsWorld.Triggers.Add(this);
        if (owner is not null)
        {
            Shape.Take(FormIn(owner.Transform));
            owner.Take(this);
            return;
        }
        _staticBody = PhysicsWorld.Simulation.CreateRigidBody();
        _staticBody.MotionType = MotionType.Static;
        _staticBody.Friction = Material?.Friction ?? 0;
        _staticBody.Restitution = Material?.Bounciness ?? 0;
        var form = Form;
        Shape.Take(form with { Center = Vector3.Zero, Rotation = Quaternion.Identity });
        _staticBody.AddShape(Shape, MassInertiaUpdateMode.Preserve);
        SyncStaticPose();
    }

    /// <summary>Moves a static shape to the object's world pose.</summary>
    private void SyncStaticPose()
    {
        var form = WorldForm();
        var isResized = Shape!.Take(form with { Center = Vector3.Zero, Rotation = Quaternion.Identity });
        if (isResized || (Vector3)_staticBody!.Position != form.Center)
            _staticBody!.Position = form.Center;
        if ((Quaternion)_staticBody.Orientation != form.Rotation)
            _staticBody.Orientation = form.Rotation;
    }

    internal ColliderForm WorldForm()
    {
        var form = Form;
        var rotation = Transform.Rotation;
        return form with
        {
            Center = Transform.Position + Vector3.Transform(form.Center, rotation),
            Rotation = Quaternion.Normalize(rotation * form.Rotation),
        };
    }

    /// <summary>Uses only local poses, so that the result stays exactly the same while the body moves.</summary>
    private ColliderForm FormIn(Transform body)
    {
        var form = Form;
        var (center, rotation) = (form.Center, form.Rotation);
        for (var node = Transform; node != body; node = node.Parent!)
        {
            center = node.LocalPosition * node.Parent!.LossyScale + Vector3.Transform(center, node.LocalRotation);
            rotation = node.LocalRotation * rotation;
        }
        return form with { Center = center, Rotation = rotation };
    }
}
