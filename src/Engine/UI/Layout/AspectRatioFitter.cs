namespace Engine;

/// <summary>Derives its rect's width from its height, and scales it down where the parent is narrower than that.</summary>
[RequiresRectTransform]
public sealed class AspectRatioFitter : Component, IFrameTick
{
    /// <summary>Width divided by height.</summary>
    [Serialized]
    public float AspectRatio = 1;

    public void FrameTick()
    {
        var rect = (RectTransform)Transform;
        var width = rect.Size.Y * AspectRatio;
        rect.SetSizeWithCurrentAnchors(0, width);
        var scale = Transform.Parent is RectTransform parent && width > parent.Size.X ? parent.Size.X / width : 1;
        rect.LocalScale = new Vector3(scale, scale, 1);
    }
}
