namespace Vantor;

/// <summary>Finds the ground below a transform by sweeping a sphere down from just above it.</summary>
public sealed class GroundCheckHandler
{
    /// <summary>Casts start this far above the transform, so that they still hit the ground that it stands on.</summary>
    private const float Lift = 0.1f;

    [Serialized]
    private float _groundRayDistance = 4;

    /// <summary>A hit within this distance counts as grounded.</summary>
    [Serialized]
    private float _groundedFlagDistance = 0.5f;

    private Transform? _moveTransform;

    /// <summary>The last hit. A sphere cast that misses leaves it unchanged; a raycast that misses clears it.</summary>
    public RaycastHit GroundHitInfo { get; private set; }

    public bool IsDetectingGround { get; private set; }

    public bool IsGrounded { get; private set; }

    /// <summary>The material of the last ground that was hit.</summary>
    public PhysicsMaterial? PhysicMaterial { get; private set; }

    /// <summary>Has no effect until the next <see cref="Reset"/> once it has been called.</summary>
    public void Initialize(Transform moveTransform) => _moveTransform ??= moveTransform;

    public void Reset() =>
        (_moveTransform, GroundHitInfo, IsDetectingGround, IsGrounded) = (null, default, false, false);

    public bool GroundSphereCast(LayerMask groundCheckLayers, float radius)
    {
        var origin = _moveTransform!.Position + Vector3.UnitY * (radius + Lift);
        if (!Physics.SphereCast(origin, radius, -_moveTransform.Up, out var hit, _groundRayDistance, groundCheckLayers))
            return false;
        GroundHitInfo = hit;
        return true;
    }

    public bool GroundRaycast(LayerMask groundCheckLayers)
    {
        var origin = _moveTransform!.Position + Vector3.UnitY * Lift;
        var isHit = Physics.Raycast(origin, -Vector3.UnitY, out var hit, _groundRayDistance, groundCheckLayers);
        GroundHitInfo = hit;
        return isHit;
    }

    public GroundDetectionArg CheckGround(LayerMask groundCheckLayers, float radius)
    {
        if (_moveTransform is null)
            return default;
        IsDetectingGround = GroundSphereCast(groundCheckLayers, radius);
        var hit = GroundHitInfo;
        IsGrounded = IsDetectingGround && hit.Distance < _groundedFlagDistance;
        if (!IsDetectingGround)
            return default;
        PhysicMaterial = hit.Collider!.Material;
        return new(IsGrounded, hit.Transform, hit.Rigidbody, hit.Rigidbody?.Velocity ?? Vector3.Zero);
    }
}
