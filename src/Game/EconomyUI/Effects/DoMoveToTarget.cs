namespace Game;

/// <summary>Moves its object to where a target is at the time of the call, in real time.</summary>
public sealed class DoMoveToTarget : Component
{
    [Serialized]
    private Transform _target;

    /// <summary>Seconds.</summary>
    [Serialized]
    private int _duration;

    [Serialized]
    private AnimationCurve _ease = new();

    public void MoveRocket() => Tweens.Move(Transform, _target.Position, _duration).Ease(_ease).Unscaled();
}
