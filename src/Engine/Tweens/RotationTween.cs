/*
 * Interpolates from the rotation captured at the start to a fixed goal, in local or world space.
 */
namespace Engine;

/// <summary>Rotates a transform along the shortest arc.</summary>
internal sealed class RotationTween(Transform target, Quaternion goal, bool isLocal, float duration)
    : Tween(target, duration)
{
    private readonly Transform _target = target;
    private Quaternion _from;

    /// <summary>
    /// Read only once the delay has elapsed, so earlier rotation changes are included.
    /// </summary>
    protected override void Begin() => _from = isLocal ? _target.LocalRotation : _target.Rotation;

    protected override void Show(float progress)
    {
        var rotation = Quaternion.Slerp(_from, goal, progress);
        if (isLocal)
            _target.LocalRotation = rotation;
        else
            _target.Rotation = rotation;
    }
}
