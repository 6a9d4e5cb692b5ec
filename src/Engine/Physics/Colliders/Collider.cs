using Jitter2.Dynamics;

namespace Engine;

/// <summary>A shape that others can touch. Below a <see cref="Rigidbody"/> it is part of that body, else it stands still.</summary>
public abstract class Collider : PhysicsPart
{
    [Serialized]
    private bool _isTrigger;

    [Serialized]
    private Vector3 _center;

    private RigidBody? _ground;

    internal ColliderShape? Shape { get; private set; }

    /// <summary>The body whose part the shape is; none while it stands still.</summary>
    internal Rigidbody? Owner { get; private set; }

    /// <summary>How many touching pairs this collider is part of.</summary>
    internal int Touches { get; set; }

    /// <summary>Set once another collider is to be ignored.</summary>
    internal bool IgnoresSome { get; set; }

    /// <summary>Notices what it meets and lets everything through.</summary>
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

    /// <summary>A collider on a body has that body's friction and bounciness instead.</summary>
    [field: Serialized]
    public PhysicsMaterial? Material { get; private set; }

    /// <summary>Middle of the shape, in the object's own space.</summary>
    public Vector3 Center
    {
        get => _center;
        set => Set(ref _center, MathUtil.Finite(value, _center));
    }

    /// <summary>The body that this collider belongs to, active or not.</summary>
    public Rigidbody? AttachedRigidbody =>
        Pending == PoseChange.None && Owner is { } body ? body : GetComponentInParent<Rigidbody>(includeInactive: true);

    /// <summary>The box along the world's axes that holds the shape.</summary>
    public Bounds Bounds
    {
        get
        {
            var form = WorldForm();
            return new Bounds(form.Center, (Bounds.Reach(form.Half, form.Turn) + new Vector3(form.Radius)) * 2);
        }
    }

    /// <summary>The solid in the object's frame, with the world scale applied.</summary>
    internal abstract ColliderForm Form { get; }

    /// <summary>Corners of a hull around <see cref="ColliderForm.Center"/>; none for the simple forms.</summary>
    internal virtual Vector3[]? Points => null;

    /// <summary>The point itself when it lies inside.</summary>
    public virtual Vector3 ClosestPoint(Vector3 point)
    {
        var form = WorldForm();
        var local = Vector3.Transform(point - form.Center, Quaternion.Conjugate(form.Turn));
        var core = Vector3.Clamp(local, -form.Half, form.Half);
        var apart = local - core;
        var distance = apart.Length();
        if (distance <= form.Radius)
            return point;
        return form.Center + Vector3.Transform(core + apart * (form.Radius / distance), form.Turn);
    }

    protected override void WhenDisabled()
    {
        Leave();
        base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        if (IgnoresSome)
            PhysicsWorld.ForgetIgnored(this);
        base.WhenDestroyed();
    }

    /// <summary>For settings that change the shape.</summary>
    protected void Set<T>(ref T field, T value)
    {
        field = value;
        Note(PoseChange.Settings);
    }

    /// <summary>Brings the shape to where the object stands, or makes it.</summary>
    internal void Follow()
    {
        var changes = TakePending();
        var owner = FindBody(Transform);
        if (Shape is null || owner != Owner)
        {
            Leave();
            Join(owner);
        }
        else if (Owner is not null)
        {
            if (Shape.Take(FormIn(Owner.Transform), Points))
                Owner.Unbalance();
        }
        else
        {
            Stand();
        }
        if ((changes & PoseChange.Layer) != 0)
            Shape!.RigidBody.ClearContactCache();
    }

    /// <summary>Takes the shape out of the simulation; what it touched is forgotten.</summary>
    internal void Leave()
    {
        if (Shape is null)
            return;
        Contacts.Forget(this);
        if (_isTrigger)
            PhysicsWorld.Triggers.Remove(this);
        if (_ground is not null)
            PhysicsWorld.Simulation.Remove(_ground);
        else
            Owner?.Drop(this);
        (Shape, Owner, _ground) = (null, null, null);
    }

    private void Join(Rigidbody? owner)
    {
        Shape = new ColliderShape(this);
        Owner = owner;
        if (_isTrigger)
            PhysicsWorld.Triggers.Add(this);
        if (owner is not null)
        {
            Shape.Take(FormIn(owner.Transform), Points);
            owner.Take(this);
            return;
        }
        _ground = PhysicsWorld.Simulation.CreateRigidBody();
        _ground.MotionType = MotionType.Static;
        _ground.Friction = Material?.Friction ?? 0;
        _ground.Restitution = Material?.Bounciness ?? 0;
        var form = Form;
        Shape.Take(form with { Center = Vector3.Zero, Turn = Quaternion.Identity }, Points);
        _ground.AddShape(Shape, MassInertiaUpdateMode.Preserve);
        Stand();
    }

    /// <summary>Puts a standing shape to the object's world pose.</summary>
    private void Stand()
    {
        var form = WorldForm();
        var isResized = Shape!.Take(form with { Center = Vector3.Zero, Turn = Quaternion.Identity }, Points);
        if ((Vector3)_ground!.Position != form.Center)
            _ground.Position = form.Center;
        if ((Quaternion)_ground.Orientation != form.Turn)
            _ground.Orientation = form.Turn;
        if (isResized)
            PhysicsWorld.Simulation.DynamicTree.Update(Shape);
    }

    internal ColliderForm WorldForm()
    {
        var form = Form;
        var rotation = Transform.Rotation;
        return form with
        {
            Center = Transform.Position + Vector3.Transform(form.Center, rotation),
            Turn = Quaternion.Normalize(rotation * form.Turn),
        };
    }

    /// <summary>From local poses alone, so that a moving body finds its parts exactly where they were.</summary>
    private ColliderForm FormIn(Transform body)
    {
        var form = Form;
        var (center, turn) = (form.Center, form.Turn);
        for (var node = Transform; node != body; node = node.Parent!)
        {
            center = node.LocalPosition * node.Parent!.LossyScale + Vector3.Transform(center, node.LocalRotation);
            turn = node.LocalRotation * turn;
        }
        return form with { Center = center, Turn = turn };
    }
}
