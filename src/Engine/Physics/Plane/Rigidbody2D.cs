namespace Engine;

/// <summary>A body of the plane: x and y of its object, turned about z. It moves by its speed and passes through everything.</summary>
public sealed class Rigidbody2D : Component, IStepTick
{
    [Serialized]
    private float _mass = 1;

    [Serialized]
    private bool _isKinematic;

    private Vector2 _velocity;
    private float _rotation;

    public float Mass
    {
        get => _mass;
        set => _mass = Math.Max(MathUtil.Finite(value, _mass), 1e-4f);
    }

    public bool IsKinematic
    {
        get => _isKinematic;
        set => _isKinematic = value;
    }

    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = float.IsFinite(value.X + value.Y) ? value : Vector2.Zero;
    }

    /// <summary>Degrees a second.</summary>
    public float AngularVelocity { get; set; }

    public Vector2 Position
    {
        get => new(Transform.Position.X, Transform.Position.Y);
        set => Transform.Position = new Vector3(value, Transform.Position.Z);
    }

    /// <summary>Degrees about z. Full turns count: what was set to -270 doesn't come back as 90.</summary>
    public float Rotation
    {
        get => _rotation + MathUtil.DeltaAngle(_rotation, Transform.EulerAngles.Z);
        set
        {
            _rotation = value;
            Transform.EulerAngles = Transform.EulerAngles with { Z = value };
        }
    }

    public void AddForce(Vector2 force, ForceMode mode = ForceMode.Force)
    {
        if (!_isKinematic)
            Velocity += force * mode.SpeedFor(_mass);
    }

    public void StepTick()
    {
        if (_isKinematic)
            return;
        if (_velocity != Vector2.Zero)
            Position += _velocity * Time.FixedDelta;
        if (AngularVelocity != 0)
            Rotation += AngularVelocity * Time.FixedDelta;
    }
}
