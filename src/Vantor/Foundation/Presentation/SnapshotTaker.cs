namespace Vantor;

/// <summary>Takes pictures of single objects, for icons.</summary>
public sealed class SnapshotTaker : Component
{
    [Serialized]
    private Camera _camera;

    /// <summary>Where the object stands for its picture.</summary>
    [Serialized]
    private Transform _snapshotPoint;

    /// <summary>A template's picture on a transparent ground; the camera backs off as far as the object is large.</summary>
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

    /// <summary>What the camera sees; the background's colour shows only through what is half transparent.</summary>
    public Texture TakeSnapshot(Color backgroundColor, int width, int height) =>
        _camera.TakeScreenshot(width, height, backgroundColor.WithAlpha(0));

    private void Frame(Bounds bounds)
    {
        var largest = Math.Max(bounds.Size.X, Math.Max(bounds.Size.Y, bounds.Size.Z));
        _camera.Transform.Position = bounds.Center - _camera.Transform.Forward * (1.5f * largest);
    }
}
