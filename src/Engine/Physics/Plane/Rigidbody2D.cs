namespace Engine;

/// <summary>
/// A body that moves in the xy plane and rotates about z. It locks the <see cref="Rigidbody"/> on its object to the plane;
/// author that one for mass, gravity and friction, or leave it out for the defaults.
/// </summary>
public sealed class Rigidbody2D : Component, IStepTick
{
    private const FrozenAxes OutOfPlane = FrozenAxes.RotationX | FrozenAxes.RotationY;

    private Rigidbody? _body;
    private float _rotation;

    public bool IsKinematic
    {
        get => Body.IsKinematic;
        set => Body.IsKinematic = value;
    }

    public Vector2 Velocity
    {
        get => Body.Velocity.AsVector2();
        set => Body.Velocity = new Vector3(value, 0);
    }

    /// <summary>Degrees per second.</summary>
    public float AngularVelocity
    {
        get => Body.AngularVelocity.Z * MathUtil.Rad2Deg;
        set => Body.AngularVelocity = Vector3.UnitZ * (value * MathUtil.Deg2Rad);
    }

    public Vector2 Position
    {
        get => Body.Position.AsVector2();
        set => Body.Position = new Vector3(value, Transform.Position.Z);
    }

    /// <summary>Degrees about Z, not wrapped: setting -270 doesn't read back as 90.</summary>
    public float Rotation
    {
        get => _rotation + MathUtil.DeltaAngle(_rotation, Transform.EulerAngles.Z);
        set
        {
            _rotation = value;
            Transform.EulerAngles = Transform.EulerAngles with { Z = value };
        }
    }

    private Rigidbody Body => _body ??= GetComponent<Rigidbody>() ?? SceneObject.AddComponent<Rigidbody>();

    // With z frozen in the solver as well, contacts of circles produce non-finite velocities.
    public void StepTick()
    {
        if (MathF.Abs(Body.Velocity.Z) > 1e-6f)
            Body.Velocity = Body.Velocity with { Z = 0 };
    }

    protected override void WhenCreated() => Body.FrozenAxes |= OutOfPlane;
}
