namespace Vantor;

/// <summary>Reads the left mouse button, as which the first finger also acts.</summary>
public abstract class PointerReader : Component
{
    private Vector3 _lastInputPosition;

    public bool IsTouching => Input.IsDown(MouseButton.Left);

    /// <summary>In screen pixels; the last position that was read while nothing is pressed.</summary>
    public Vector3 InputPosition =>
        IsTouching ? _lastInputPosition = new Vector3(Input.MousePosition, 0) : _lastInputPosition;

    /// <summary>The number of pixels that a reader's reference pixels stand for.</summary>
    protected static int ScreenSpan => Screen.Width + Screen.Height;
}
