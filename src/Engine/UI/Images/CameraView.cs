namespace Engine;

/// <summary>Shows what a camera sees, live. Leave the camera disabled, so that it doesn't draw on the screen too.</summary>
public sealed class CameraView : Graphic
{
    /// <summary>Pixels rendered for each one shown, along each side; smooths the edges.</summary>
    private const int Oversampling = 2;

    private static readonly List<CameraView> Enlisted = [];

    [Serialized]
    private Camera _camera;

    [Serialized]
    private float _radius;

    static CameraView() => Runtime.OnReset(Enlisted.Clear);

    internal static ListView<CameraView> All => new(Enlisted);

    internal Camera Camera => _camera;

    /// <summary>Stands for the window's render target; it holds no pixels of its own.</summary>
    internal Texture Target { get; } = new(0, 0);

    internal Vector2 PixelSize => Vector2.Max(Vector2.One, RectTransform.Size * Canvas.Scale * Oversampling);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Enlisted.Add(this);
        _camera.ShownIn = RectTransform;
    }

    protected override void WhenDisabled()
    {
        Enlisted.Remove(this);
        _camera.ShownIn = null;
        base.WhenDisabled();
    }

    /// <summary>Render targets are stored bottom row first.</summary>
    protected internal override void Paint(UiPaint paint, Vector2 size) =>
        paint.Textured(Target, new Rect(0, 0, size.X, size.Y), Color, _radius, new Rect(0, 1, 1, -1));
}
