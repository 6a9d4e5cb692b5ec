namespace Game;

/// <summary>
/// A part of the HUD that hides the view behind it. An object there counts as out of view, and screen markers keep clear
/// of it.
/// </summary>
[RequiresRectTransform]
public sealed class HudCover : Component
{
    /// <summary>Between a cover and a marker, in canvas units; wide enough for the key badges that stick out of buttons.</summary>
    private const float Gap = 12;

    private static readonly List<HudCover> Instances = [];

    static HudCover() => Runtime.OnReset(Instances.Clear);

    /// <param name="margin">Pixels around each cover that count as hidden too.</param>
    public static bool Hides(Vector2 point, float margin)
    {
        foreach (var cover in Instances)
            if (ScreenRect(cover.Transform).Inset(-margin).Contains(point))
                return true;
        return false;
    }

    /// <summary>Moves a marker's position onto the screen, and toward its center until no cover overlaps the marker.</summary>
    public static Vector2 Avoid(Vector2 position, Transform marker)
    {
        var size = ScreenRect(marker).Size;
        var center = Screen.Size / 2;
        var offset = Vector2.Clamp(position, size / 2, Screen.Size - size / 2) - center;
        var clearance = size + new Vector2(2 * Gap * Canvas.Scale);
        var fraction = 1f;
        foreach (var cover in Instances)
        {
            var rect = ScreenRect(cover.Transform);
            fraction = Math.Min(fraction, Entry(Rect.Around(rect.Center - center, rect.Size + clearance), offset));
        }
        return center + offset * fraction;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Instances.Add(this);
    }

    protected override void WhenDisabled()
    {
        Instances.Remove(this);
        base.WhenDisabled();
    }

    /// <summary>In pixels, without the rotation.</summary>
    private static Rect ScreenRect(Transform transform) =>
        transform is RectTransform rect
            ? Rect.Around(
                rect.TransformPoint(new Vector3(rect.Rect.Center, 0)).AsVector2(),
                rect.Size * rect.LossyScale.AsVector2()
            )
            : default;

    /// <summary>The fraction of the way from the origin to the end at which the rect begins; 1 if it is never reached.</summary>
    private static float Entry(Rect rect, Vector2 end)
    {
        var (toMin, toMax) = (rect.Min / end, (rect.Min + rect.Size) / end);
        var (first, last) = (Vector2.Min(toMin, toMax), Vector2.Max(toMin, toMax));
        var (enter, exit) = (Math.Max(first.X, first.Y), Math.Min(last.X, last.Y));
        return enter >= 0 && enter <= exit ? Math.Min(enter, 1) : 1;
    }
}
