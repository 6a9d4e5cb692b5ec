namespace Game;

/// <summary>
/// Moves to the nearest of its targets that is out of view, or else to the player, and points a marker's arrow outward.
/// </summary>
public abstract class OffScreenPointer : DirezizGameModeBehaviour, IFrameTick
{
    /// <summary>Points to the right when it is not rotated.</summary>
    [Serialized]
    private Transform _arrow;

    private Vector3 _player;
    private Vector3 _nearest;
    private float _distance;

    public void FrameTick()
    {
        if (!IsGameModeRunning || RQMainGroups.Player is not { } mind)
            return;
        _player = _nearest = mind.MovementTransform.Position;
        _distance = float.PositiveInfinity;
        FindTarget(mind);
        Transform.Position = _nearest + Vector3.UnitY;
        var outward = _arrow.Position - new Vector3(Screen.Size / 2, 0);
        _arrow.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(outward.Y, outward.X) * MathUtil.Rad2Deg);
    }

    /// <summary>Calls <see cref="Consider"/> for each possible target.</summary>
    protected abstract void FindTarget(IMainBehaviour mind);

    /// <param name="range">Meters from the player.</param>
    protected void Consider(Vector3 position, float range = float.PositiveInfinity)
    {
        var distance = Vector3.Distance(position, _player);
        if (distance < range && distance < _distance && !IsInView(position + Vector3.UnitY))
            (_nearest, _distance) = (position, distance);
    }

    private static bool IsInView(Vector3 position) =>
        Camera.Main?.WorldToScreenPoint(position) is { Z: > 0 } point
        && new Rect(0, 0, Screen.Width, Screen.Height).Contains(point.AsVector2());
}
