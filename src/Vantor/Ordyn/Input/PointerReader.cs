namespace Vantor;

/// <summary>Reads the left mouse button; the first touch also acts as that button.</summary>
public abstract class PointerReader : Component
{
    private Vector3 _lastInputPosition;

    public bool IsTouching => Input.IsDown(MouseButton.Left);

    /// <summary>In screen pixels; the last position that was read while nothing is pressed.</summary>
    public Vector3 InputPosition =>
        IsTouching ? _lastInputPosition = new Vector3(Input.MousePosition, 0) : _lastInputPosition;

    /// <summary>The number of screen pixels that correspond to a reader's reference pixels.</summary>
    protected static int ScreenSpan => Screen.Width + Screen.Height;
}
