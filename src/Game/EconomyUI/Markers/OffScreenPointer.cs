namespace Game;

/// <summary>
/// Moves to the nearest of its targets that is out of view, and points a marker's arrow outward. Without one, or while the
/// camera shows something other than the player, it hides the arrow.
/// </summary>
public abstract class OffScreenPointer : DirezizGameModeBehaviour, IFrameTick
{
    /// <summary>Meters before the camera to a point that stays in view while the camera moves.</summary>
    private const float FarAhead = 100;

    /// <summary>Meters by which another target must be nearer than the current one to replace it.</summary>
    private const float Lead = 1;

    /// <summary>Meters that a target surely doesn't cover in a frame.</summary>
    private const float LongestStep = 1;

    /// <summary>Points to the right when it is not rotated.</summary>
    [Serialized]
    private Image _arrow;

    private Vector3 _player;
    private Vector3 _current;
    private Vector3 _nearest;
    private float _distance = float.PositiveInfinity;

    /// <summary>
    /// Pixels by which the current target must have come into view before the marker disappears, or else it would flicker
    /// at the edges whenever the camera shakes.
    /// </summary>
    public static float ViewMargin => 24 * Canvas.Scale;

    private bool HasTarget => _distance < float.PositiveInfinity;

    public void FrameTick()
    {
        if (!IsGameModeRunning || RQMainGroups.Player is not { } mind || Camera.Main is not { } camera)
            return;
        _player = mind.MovementTransform.Position;
        _current = _nearest;
        var hadTarget = HasTarget;
        (_nearest, _distance) = (
            camera.Transform.Position + camera.Transform.Forward * FarAhead,
            float.PositiveInfinity
        );
        if (IsOnScreen(_player, 0, out _))
            FindTarget(mind);
        Transform.Position = _nearest;
        // Without a target the marker would show up where the HUD covers the point ahead. It may have been positioned before
        // this tick, by the last frame's target.
        _arrow.Enabled = hadTarget && HasTarget;
        var outward = _arrow.Transform.Position - new Vector3(Screen.Size / 2, 0);
        _arrow.Transform.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(outward.Y, outward.X) * MathUtil.Rad2Deg);
    }

    /// <summary>Calls <see cref="Consider"/> for each possible target.</summary>
    protected abstract void FindTarget(IMainBehaviour mind);

    /// <param name="range">Meters from the player.</param>
    protected void Consider(Vector3 position, float range = float.PositiveInfinity)
    {
        var chest = position + Vector3.UnitY;
        var isCurrent = Vector3.Distance(chest, _current) < LongestStep;
        var distance = Vector3.Distance(position, _player) - (isCurrent ? Lead : 0);
        if (distance < range && distance < _distance && !IsInView(chest, isCurrent ? ViewMargin : 0))
            (_nearest, _distance) = (chest, distance);
    }

    private static bool IsInView(Vector3 position, float margin) =>
        IsOnScreen(position, margin, out var point) && !HudCover.Hides(point, margin);

    private static bool IsOnScreen(Vector3 position, float margin, out Vector2 point)
    {
        var projected = Camera.Main?.WorldToScreenPoint(position) ?? default;
        point = projected.AsVector2();
        return projected.Z > 0 && new Rect(0, 0, Screen.Width, Screen.Height).Inset(margin).Contains(point);
    }
}
