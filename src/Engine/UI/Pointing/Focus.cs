namespace Engine;

/// <summary>
/// Lets keyboard and pad reach what a pointer can reach: arrows and the cross move the focus, Enter, space and the lower
/// pad button press, Escape and the right one lead out. While the stick on the screen can be used, the arrows are the player's.
/// </summary>
public static class Focus
{
    private static Component? _current;

    static Focus() => Runtime.OnReset(() => _current = null);

    /// <summary>What a press goes to; none until an arrow is pressed, which begins at the main button.</summary>
    public static Component? Current =>
        _current is { IsDestroyed: false, IsActiveAndEnabled: true } current && IsReachable(current) ? current : null;

    /// <summary>For whoever paints itself: without asking whether something covers it.</summary>
    internal static bool IsOn(Component component) => _current == component;

    /// <summary>Moves the focus to the main button, unless keyboard and pad are not in use.</summary>
    public static void MoveToMain()
    {
        if (_current is not null)
            _current = Main();
    }

    internal static void Run()
    {
        if (Input.WasPressed(MouseButton.Left))
            _current = null;
        if (InputField.IsTyping)
            return;
        FollowReplacement();
        var way = new Vector2(
            Step(Key.Right, PadButton.Right) - Step(Key.Left, PadButton.Left),
            Step(Key.Up, PadButton.Up) - Step(Key.Down, PadButton.Down)
        );
        if (way != Vector2.Zero && !IsSteering())
            Move(way);
        if (Input.WasPressed(Key.Enter) || Input.WasPressed(Key.Space) || Input.WasPressed(PadButton.South))
            ((Current ?? Main()) as IFocusable)?.Press();
        if (Input.WasPressed(Key.Escape) || Input.WasPressed(PadButton.East))
            (Find(static target => target.IsWayOut) as IFocusable)?.Press();
    }

    /// <summary>When a button on a card makes way for another one, the focus stays on that card.</summary>
    private static void FollowReplacement()
    {
        if (_current is not { IsDestroyed: false, IsActiveAndEnabled: false } hidden)
            return;
        var card = hidden.Transform.Parent?.GetComponentInParent<Button>();
        _current = card is { IsActiveAndEnabled: true } ? card.GetComponentsInChildren<Button>()[^1] : null;
    }

    private static void Move(Vector2 way)
    {
        if (Current is not { } current)
            _current = Main() ?? First();
        else if (way.X == 0 || !((IFocusable)current).TakesStep((int)way.X))
            _current = Next(current, way) ?? current;
        if (_current is not null)
            _current.GetComponentInParent<ScrollArea>()?.Reveal((RectTransform)_current.Transform);
    }

    private static bool IsSteering() => Joystick.Current is { } stick && IsReachable(stick);

    private static Component? Main() => Find(static target => target.IsMain);

    private static Component? First() => Find(static target => !target.SkipsFocus);

    private static Component? Find(Func<IFocusable, bool> fits)
    {
        foreach (var target in InputTargets())
            if (fits(target) && IsReachable((Component)target))
                return (Component)target;
        return null;
    }

    private static IEnumerable<IFocusable> InputTargets() =>
        Scenes
            .FindComponents<IFocusable>()
            .Where(static target => target is Component { Enabled: true } && target.AcceptsInput);

    private static float Step(Key key, PadButton button) => Input.WasPressed(key) || Input.WasPressed(button) ? 1 : 0;

    /// <summary>Nothing that catches pointers lies over its middle. What has scrolled out of sight can be brought back.</summary>
    public static bool IsReachable(Component target)
    {
        if (target.GetComponentInParent<Canvas>() is not { IsOnScreen: true })
            return true;
        Component seen = target.GetComponentInParent<ScrollArea>() ?? target;
        var area = (RectTransform)seen.Transform;
        var middle = area.TransformPoint(new Vector3(area.Rect.Center, 0));
        return Pointers.Find(new Vector2(middle.X, middle.Y)) is { } met && met.Transform.IsChildOf(area);
    }

    /// <summary>The closest one that way; what lies aside counts double.</summary>
    private static Component? Next(Component from, Vector2 way)
    {
        Component? best = null;
        var least = float.MaxValue;
        foreach (var target in InputTargets())
        {
            var component = (Component)target;
            var offset = component.Transform.Position - from.Transform.Position;
            var ahead = offset.X * way.X + offset.Y * way.Y;
            if (ahead <= 1 || target.SkipsFocus)
                continue;
            var cost = ahead + 2 * MathF.Abs(offset.X * way.Y - offset.Y * way.X);
            if (cost < least && IsReachable(component))
                (best, least) = (component, cost);
        }
        return best;
    }
}
