namespace Engine;

/// <summary>
/// Shows a camera's live view. Keep the camera disabled, so that it doesn't also render to the screen.
/// </summary>
public sealed class CameraView : Graphic
{
    /// <summary>The supersampling factor per axis, for smooth edges.</summary>
    private const int Oversampling = 2;

    private static readonly List<CameraView> Instances = [];

    [Serialized]
    private Camera _camera;

    /// <summary>The corner radius, in canvas units.</summary>
    [Serialized]
    private float _radius;

    static CameraView() => Runtime.OnReset(Instances.Clear);

    internal static ListView<CameraView> All => new(Instances);

    internal Camera Camera => _camera;

    /// <summary>A handle to the window's render target; it holds no pixels.</summary>
    internal Texture Target { get; } = new(0, 0);

    internal Vector2 PixelSize => Vector2.Max(Vector2.One, RectTransform.Size * Canvas.Scale * Oversampling);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Instances.Add(this);
        _camera.ShownIn = RectTransform;
    }

    protected override void WhenDisabled()
    {
        Instances.Remove(this);
        _camera.ShownIn = null;
        base.WhenDisabled();
    }

    /// <summary>Render targets are stored bottom row first.</summary>
    protected internal override void Paint(UiPaint paint, Vector2 size) =>
        paint.Textured(Target, new Rect(0, 0, size.X, size.Y), Color, _radius, new Rect(0, 1, 1, -1));
}
