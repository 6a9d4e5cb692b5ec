namespace Vantor;

public static class KUIExtension
{
    /// <summary>
    /// Fits the image into its parent, preserving the aspect ratio. The padding is a fraction of the parent's size.
    /// </summary>
    public static Vector2 SizeToParent(
        this RawImage image,
        RectTransform? parentRect,
        RectTransform imageRect,
        float padding = 0
    )
    {
        var size = Vector2.Zero;
        if (Alive(image.Texture))
        {
            if (!Alive(parentRect))
                return imageRect.SizeDelta;
            var available = parentRect.Size * (1 - padding);
            if (imageRect.EulerAngles.Z.RoundToInt() % 180 == 90)
                available = new Vector2(available.Y, available.X);
            var aspect = (float)image.Texture.Width / image.Texture.Height;
            size = new Vector2(aspect * available.Y, available.Y);
            if (size.X > available.X)
                size = new Vector2(available.X, available.X / aspect);
        }
        imageRect.SetSizeWithCurrentAnchors(0, size.X);
        imageRect.SetSizeWithCurrentAnchors(1, size.Y);
        return imageRect.SizeDelta;
    }

    /// <summary>Converts a world position to a canvas position relative to the canvas pivot.</summary>
    public static Vector3 GetWorldToCanvasPoint(this Canvas canvas, Camera camera, Vector3 worldPosition)
    {
        var view = camera.WorldToViewportPoint(worldPosition).ToVector2ByXY();
        return ((view - canvas.RectTransform.Pivot) * canvas.RectTransform.SizeDelta).ToVector3OnXY();
    }

    public static Vector3 GetWorldToCanvasPoint(this Canvas canvas, Camera camera, Transform worldObjectTransform) =>
        canvas.GetWorldToCanvasPoint(camera, worldObjectTransform.Position);
}
