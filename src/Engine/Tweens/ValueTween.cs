namespace Engine;

/// <summary>Reads and writes one value of a target, packed into four numbers.</summary>
internal sealed record TweenValue(Func<EngineObject, Vector4> Read, Action<EngineObject, Vector4> Write);

/// <summary>Moves one value of its target from where it is to a goal.</summary>
internal sealed class ValueTween(EngineObject target, TweenValue value, Vector4 goal, float duration)
    : Tween(target, duration)
{
    private readonly EngineObject _target = target;
    private Vector4 _from;

    protected override void Begin() => _from = value.Read(_target);

    protected override void Show(float share) => value.Write(_target, _from + (goal - _from) * share);
}
