namespace Engine;

/// <summary>Lets keyboard and pad reach the buttons: arrows and the cross move the focus, Enter, space and the lower pad button press.</summary>
public static class Focus
{
    private static Button? _current;

    static Focus() => Runtime.OnReset(() => _current = null);

    /// <summary>The button that a press goes to; none until an arrow is pressed, which begins at the main button.</summary>
    public static Button? Current => _current is { IsDestroyed: false, IsActiveAndEnabled: true } ? _current : null;

    internal static void Run()
    {
        if (Input.WasPressed(MouseButton.Left))
            _current = null;
        var way = new Vector2(
            Step(Key.Right, PadButton.Right) - Step(Key.Left, PadButton.Left),
            Step(Key.Up, PadButton.Up) - Step(Key.Down, PadButton.Down)
        );
        if (way != Vector2.Zero)
            _current = Current is null ? Main() : Next(way) ?? Current;
        if (!Input.WasPressed(Key.Enter) && !Input.WasPressed(Key.Space) && !Input.WasPressed(PadButton.South))
            return;
        (Current ?? Main())?.Click();
    }

    private static Button? Main() =>
        Scenes.FindComponents<Button>().Find(static button => button.IsMain && Answers(button));

    private static float Step(Key key, PadButton button) => Input.WasPressed(key) || Input.WasPressed(button) ? 1 : 0;

    private static bool Answers(Button button) => button.Enabled && button.IsInteractable;

    /// <summary>The closest button that way; what lies aside counts double.</summary>
    private static Button? Next(Vector2 way)
    {
        Button? best = null;
        var least = float.MaxValue;
        foreach (var button in Scenes.FindComponents<Button>())
        {
            var offset = button.Transform.Position - Current!.Transform.Position;
            var ahead = offset.X * way.X + offset.Y * way.Y;
            if (ahead <= 1 || button.SkipsFocus || !Answers(button))
                continue;
            var cost = ahead + 2 * MathF.Abs(offset.X * way.Y - offset.Y * way.X);
            if (cost < least)
                (best, least) = (button, cost);
        }
        return best;
    }
}
