namespace Engine;

/// <summary>
/// Rotates a transform by Euler angles: yaw about the parent's up axis, pitch and roll about its own axes. Reading the
/// start rotation as angles instead would flip the pitch beyond 90 degrees.
/// </summary>
internal sealed class SpinTween(Transform target, Vector3 byDegrees, float duration) : Tween(target, duration)
{
    private readonly Transform _target = target;
    private Quaternion _from;

    protected override void Begin() => _from = _target.LocalRotation;

    protected override void Show(float progress)
    {
        var angles = byDegrees * progress;
        _target.LocalRotation = MathUtil.Euler(0, angles.Y, 0) * _from * MathUtil.Euler(angles.X, 0, angles.Z);
    }
}
