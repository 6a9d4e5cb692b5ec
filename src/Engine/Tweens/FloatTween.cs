namespace Engine;

/// <summary>Hands the running number to a callback.</summary>
internal sealed class FloatTween(EngineObject? target, float from, float to, float duration, Action<float> show)
    : Tween(target, duration)
{
    protected override void Begin() { }

    protected override void Show(float share) => show(from + (to - from) * share);
}
