namespace Engine;

/// <summary>Reads and writes one property of a target, packed into a four-component vector.</summary>
internal sealed record TweenValue(Func<EngineObject, Vector4> Read, Action<EngineObject, Vector4> Write);

/// <summary>Tweens one property of its target from its current value to a goal.</summary>
internal sealed class ValueTween(EngineObject target, TweenValue value, Vector4 goal, float duration)
    : Tween(target, duration)
{
    private readonly EngineObject _target = target;
    private Vector4 _from;

    protected override void Begin() => _from = value.Read(_target);

    protected override void Show(float progress) => value.Write(_target, _from + (goal - _from) * progress);
}
