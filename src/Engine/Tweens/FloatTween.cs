namespace Engine;

/// <summary>Passes the interpolated value to a callback.</summary>
internal sealed class FloatTween(EngineObject? target, float from, float to, float duration, Action<float> onUpdate)
    : Tween(target, duration)
{
    protected override void Begin() { }

    protected override void Show(float progress) => onUpdate(from + (to - from) * progress);
}
