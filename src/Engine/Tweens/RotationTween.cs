namespace Engine;

/// <summary>Turns a transform the shortest way.</summary>
internal sealed class RotationTween(Transform target, Quaternion goal, bool isLocal, float duration)
    : Tween(target, duration)
{
    private readonly Transform _target = target;
    private Quaternion _from;

    protected override void Begin() => _from = isLocal ? _target.LocalRotation : _target.Rotation;

    protected override void Show(float share)
    {
        var turned = Quaternion.Slerp(_from, goal, share);
        if (isLocal)
            _target.LocalRotation = turned;
        else
            _target.Rotation = turned;
    }
}
