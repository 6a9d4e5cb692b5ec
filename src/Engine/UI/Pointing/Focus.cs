namespace Engine;

/// <summary>
/// Keyboard and gamepad navigation: arrows and the D-pad move the focus; Enter, Space and the south button press;
/// Escape and the east button cancel. While the on-screen joystick is usable, the arrows steer the player instead.
/// </summary>
public static class Focus
{
    /// <summary>Seconds until the main button looks focused in place of a control that is gone or covered.</summary>
    private const float SearchInterval = 0.1f;

    private static readonly List<IFocusable> Targets = [];
    private static readonly DoublePress LastPress = new();

    /// <summary>The control that the arrows chose. It is remembered while another screen covers it.</summary>
    private static Component? _current;

    /// <summary>The control that looks focused: the chosen one or, while a gamepad is used, the main button.</summary>
    private static Component? _shown;

    private static double _nextSearch;
    private static bool _wasGamepadInUse;

    static Focus() =>
        Runtime.OnReset(() =>
        {
            _current = _shown = null;
            _nextSearch = 0;
            _wasGamepadInUse = false;
            LastPress.Forget();
        });

    /// <summary>The focused control; null until an arrow is pressed or a gamepad is used, which focuses the main button.</summary>
    public static Component? Current =>
        IsUsable(_current) ? _current
        : IsUsable(_shown) ? _shown
        : null;

    /// <summary>A cheap check for painting; it doesn't test whether the control is covered.</summary>
    internal static bool IsOn(Component component) => _shown == component;

    /// <summary>Moves the focus to the main button, if keyboard or gamepad navigation is in use.</summary>
    public static void MoveToMain()
    {
        if (_current is not null)
            _current = Main();
    }

    internal static void Run()
    {
        // Otherwise it would keep destroyed controls alive.
        Targets.Clear();
        if (Input.WasPressed(MouseButton.Left))
            _shown = _current = null;
        LastPress.Tick();
        if (InputField.IsTyping)
            return;
        FollowReplacement();
        var direction = new Vector2(
            Step(Key.Right, PadButton.Right) - Step(Key.Left, PadButton.Left),
            Step(Key.Up, PadButton.Up) - Step(Key.Down, PadButton.Down)
        );
        if (direction != Vector2.Zero && !IsSteering())
            Move(direction);
        if (Input.WasPressed(Key.Enter) || Input.WasPressed(Key.Space) || Input.WasPressed(PadButton.South))
            Press(Current ?? Default());
        if (Input.WasPressed(Key.Escape) || Input.WasPressed(PadButton.East))
            Press(Find(static target => target.IsCancel));
        Show();
        _wasGamepadInUse = Input.IsGamepadInUse;
    }

    /// <summary>Plain cancel buttons can always be pressed, so that players can leave several screens quickly.</summary>
    private static void Press(Component? control)
    {
        if (control is not IFocusable target)
            return;
        if (!LastPress.AllowsPress(control) && target is not { IsCancel: true, IsMain: false })
            return;
        LastPress.Remember(control);
        target.Press();
    }

    /// <summary>
    /// Shows players with a gamepad what its south button presses. Whatever covers a control only for a moment, such as a
    /// card that flies past, doesn't take the focus from it.
    /// </summary>
    private static void Show()
    {
        if (!Input.IsGamepadInUse || IsUsable(_current))
            _shown = _current;
        else if (_shown is not IFocusable { IsMain: true, AcceptsInput: true } || !IsUsable(_shown))
        {
            if (_wasGamepadInUse && Time.UnscaledNow < _nextSearch)
                return;
            _shown = IsSteering() ? null : Main();
        }
        _nextSearch = Time.UnscaledNow + SearchInterval;
    }

    /// <summary>
    /// What a press acts on when nothing has the focus. A gamepad that was already in use presses nothing then: a screen
    /// that has just opened doesn't show yet which button is its main one.
    /// </summary>
    private static Component? Default() => _wasGamepadInUse && Input.IsGamepadInUse ? null : Main();

    /// <summary>
    /// When the focused control disappears from an open screen, another button on its card gets the focus, or else the
    /// main button: the next press must not act on a control that doesn't look focused.
    /// </summary>
    private static void FollowReplacement()
    {
        if (_current is null or { IsDestroyed: false, IsActiveAndEnabled: true })
            return;
        var card = _current.Transform.Parent?.GetComponentInParent<Button>();
        var isScreenOpen = _current.IsDestroyed || _current.GetComponentInParent<Canvas>() is not null;
        _current =
            card is { IsActiveAndEnabled: true } ? card.GetComponentsInChildren<Button>()[^1]
            : isScreenOpen ? Main()
            : null;
    }

    private static void Move(Vector2 direction)
    {
        LastPress.Forget();
        if (Current is not { } current)
            _current = Main() ?? First();
        else if (direction.X == 0 || !((IFocusable)current).TakesStep((int)direction.X))
            _current = Next(current, direction) ?? current;
        if (_current is not null)
            _current.GetComponentInParent<ScrollArea>()?.Reveal((RectTransform)_current.Transform);
    }

    private static bool IsUsable(Component? control) =>
        control is { IsDestroyed: false, IsActiveAndEnabled: true } && IsReachable(control);

    private static bool IsSteering() => Joystick.Current is { } stick && IsReachable(stick);

    private static Component? Main() => Find(static target => target.IsMain);

    private static Component? First() => Find(static target => !target.SkipsFocus);

    private static Component? Find(Func<IFocusable, bool> predicate)
    {
        foreach (var target in InputTargets())
            if (predicate(target) && IsReachable((Component)target))
                return (Component)target;
        return null;
    }

    /// <summary>The controls that can be pressed, in a list that the next call reuses.</summary>
    private static List<IFocusable> InputTargets()
    {
        Targets.Clear();
        Scenes.FindComponents(Targets);
        Targets.RemoveAll(static target => target is Component { Enabled: false } || !target.AcceptsInput);
        return Targets;
    }

    private static float Step(Key key, PadButton button) => Input.WasPressed(key) || Input.WasPressed(button) ? 1 : 0;

    /// <summary>
    /// Whether no raycast target covers the control's center. A control that is scrolled out of view still counts as
    /// reachable.
    /// </summary>
    public static bool IsReachable(Component target)
    {
        if (target.GetComponentInParent<Canvas>() is not { IsOnScreen: true } canvas)
            return true;
        canvas.FitToScreen();
        Component visible = target.GetComponentInParent<ScrollArea>() ?? target;
        var rect = (RectTransform)visible.Transform;
        var center = rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
        return Pointers.Find(new Vector2(center.X, center.Y)) is { } hit && hit.Transform.IsChildOf(rect);
    }

    /// <summary>
    /// The closest control in a direction. Sideways distance counts double, but hardly at all between a wide control and
    /// those along it.
    /// </summary>
    private static Component? Next(Component from, Vector2 direction)
    {
        Component? best = null;
        var bestCost = float.MaxValue;
        foreach (var target in InputTargets())
        {
            var component = (Component)target;
            var offset = component.Transform.Position - from.Transform.Position;
            var ahead = offset.X * direction.X + offset.Y * direction.Y;
            if (ahead <= 1 || target.SkipsFocus)
                continue;
            var sideways = MathF.Abs(offset.X * direction.Y - offset.Y * direction.X);
            var isAlong = sideways < MathF.Max(HalfWidth(from, direction), HalfWidth(component, direction));
            var cost = ahead + sideways * (isAlong ? 0.1f : 2);
            if (cost < bestCost && IsReachable(component))
                (best, bestCost) = (component, cost);
        }
        return best;
    }

    /// <summary>Half the size of a control across a direction.</summary>
    private static float HalfWidth(Component control, Vector2 direction)
    {
        var rect = (RectTransform)control.Transform;
        return (direction.X == 0 ? rect.Size.X * rect.LossyScale.X : rect.Size.Y * rect.LossyScale.Y) / 2;
    }
}
