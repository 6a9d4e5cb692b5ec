namespace Vantor;

/// <summary>Renders individual objects to textures, for icons.</summary>
public sealed class SnapshotTaker : Component
{
    [Serialized]
    private Camera _camera;

    /// <summary>Where the object is positioned for rendering.</summary>
    [Serialized]
    private Transform _snapshotPoint;

    /// <summary>
    /// Renders a template on a transparent background, with the camera distance scaled to the object's size.
    /// </summary>
    public void TakeSnapshotSprite(
        SceneObject prefab,
        Color background,
        int width,
        int height,
        out Sprite sprite,
        out Texture texture
    )
    {
        var model = Instantiate(prefab, _snapshotPoint);
        model.Transform.ResetLocalPosRot();
        if (model.TryGetComponent<Renderer>(out var renderer))
            Frame(renderer.Bounds);
        texture = TakeSnapshot(background, width, height);
        sprite = Sprite.Of(texture);
        DestroyNow(model);
    }

    /// <summary>Renders the camera's view. The background color only shows through translucent surfaces.</summary>
    public Texture TakeSnapshot(Color backgroundColor, int width, int height) =>
        _camera.TakeScreenshot(width, height, backgroundColor.WithAlpha(0));

    private void Frame(Bounds bounds)
    {
        var largest = Math.Max(bounds.Size.X, Math.Max(bounds.Size.Y, bounds.Size.Z));
        _camera.Transform.Position = bounds.Center - _camera.Transform.Forward * (1.5f * largest);
    }
}
