namespace Vantor;

/// <summary>
/// Limits rotation steps to arcs. On each axis the arc runs clockwise from the forward direction of the "from" transform
/// to that of the "to" transform; the "rotate" transform gives the current direction. The caller applies the angles.
/// </summary>
public sealed class ClockwiseRotationClampComponent : Component
{
    [Serialized]
    public bool ClampYaw = true;

    [Serialized]
    private Transform? _fromYaw;

    [Serialized]
    private Transform? _toYaw;

    [Serialized]
    private Transform? _yawRotate;

    [Serialized]
    public bool ClampPitch = true;

    [Serialized]
    private Transform? _fromPitch;

    [Serialized]
    private Transform? _toPitch;

    [Serialized]
    private Transform? _pitchRotate;

    [Serialized]
    public bool ClampRoll = true;

    [Serialized]
    private Transform? _fromRoll;

    [Serialized]
    private Transform? _toRoll;

    [Serialized]
    private Transform? _rollRotate;

    /// <summary>Each enabled axis needs its three transforms; pitch also needs the yaw's, and roll the pitch's "rotate".</summary>
    public void Clamp(ref float angleYaw, ref float anglePitch, ref float angleRoll)
    {
        if (ClampYaw)
            angleYaw = Limit(angleYaw, _yawRotate!, _fromYaw!, _toYaw!, _yawRotate!.Up);
        if (ClampPitch)
            anglePitch = Limit(anglePitch, _pitchRotate!, _fromPitch!, _toPitch!, _yawRotate!.Right);
        if (ClampRoll)
            angleRoll = Limit(angleRoll, _rollRotate!, _fromRoll!, _toRoll!, _pitchRotate!.Forward);
    }

    private static float Limit(float angle, Transform current, Transform from, Transform to, Vector3 axis) =>
        KVectorCalculationExtensions.GetClampedRotationAngle(current.Forward, angle, from.Forward, to.Forward, axis);
}
