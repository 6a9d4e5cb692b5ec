namespace Vantor;

/// <summary>The result of a ground check; the default value means that no ground is in reach.</summary>
/// <param name="IsHittingGround">The ground is near enough to stand on.</param>
public readonly record struct GroundDetectionArg(
    bool IsHittingGround,
    Transform? GroundTransform,
    Rigidbody? GroundRigidbody,
    Vector3 GroundVelocity
);

public sealed class GroundDetectionArgCVK : CustomVariableKey<GroundDetectionArg>;
