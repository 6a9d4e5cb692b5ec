namespace Vantor;

public static class TouchSimulator
{
    /// <summary>
    /// The current touches, plus the left mouse button as an extra touch that never reports movement.
    /// </summary>
    public static List<Touch> GetTouches()
    {
        List<Touch> touches = [.. Input.Touches];
        TouchPhase? phase =
            Input.WasPressed(MouseButton.Left) ? TouchPhase.Began
            : Input.WasReleased(MouseButton.Left) ? TouchPhase.Ended
            : Input.IsDown(MouseButton.Left) ? TouchPhase.Stationary
            : null;
        if (phase is not null)
            touches.Add(new Touch(0, Input.MousePosition, Vector2.Zero, phase.Value));
        return touches;
    }
}
