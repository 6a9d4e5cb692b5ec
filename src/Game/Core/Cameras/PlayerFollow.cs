using System.Collections;

namespace Game;

/// <summary>The camera's follow pivot: it tracks the player at a fixed height and yaws around the corners of a level.</summary>
public sealed class PlayerFollow : DirezizGameModeBehaviour
{
    private const float Height = 0.12f;
    private const float TurnRate = 10;

    private static PlayerFollow? _instance;

    [Serialized]
    private Orientation orientation = Orientation.Left;

    /// <summary>The center of the current corner.</summary>
    [Serialized]
    public SceneObject? Pivot;

    /// <summary>Whether the pivot yaws around the current corner.</summary>
    [Serialized]
    public bool Rotate;

    /// <summary>Set while another component positions the pivot.</summary>
    [Serialized]
    public bool PositionOverrided;

    private readonly Action _follow;
    private bool _toggle;

    static PlayerFollow() => Runtime.OnReset(() => _instance = null);

    public PlayerFollow() => _follow = Follow;

    public static PlayerFollow? instance => Alive(_instance) ? _instance : null;

    public SceneObject? Player { get; private set; }

    /// <summary>The yaw that is being approached.</summary>
    public float AngleB { get; private set; }

    /// <summary>The angle of the direction in the XY plane, in whole degrees.</summary>
    public static int GetAngleFromVector180(Vector3 direction) =>
        (int)MathF.Round(MathF.Atan2(direction.Y, direction.X) * MathUtil.Rad2Deg);

    public void SetToLeft() => orientation = Orientation.Left;

    public void SetToRight() => orientation = Orientation.Right;

    public void SetToLeftForward() => orientation = Orientation.LeftToForward;

    public void SetToRightForward() => orientation = Orientation.RightToForward;

    /// <summary>Called on entering and on leaving a corner; rotation stops two seconds after leaving.</summary>
    public void ToggleRotate()
    {
        StopAllRoutines();
        if (_toggle)
            StartRoutine(StopTurning());
        else
            Rotate = true;
        _toggle = !_toggle;
    }

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        StaticUpdater.onLateUpdate += _follow;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        StaticUpdater.onLateUpdate -= _follow;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _instance = this;
        FindPlayer();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StaticUpdater.onLateUpdate -= _follow;
    }

    private bool FindPlayer()
    {
        if (!Alive(Player))
            Player = RQMainGroups.Player?.SceneObject;
        if (Player is null)
            return false;
        if (!PositionOverrided)
            Transform.Position = Player.Transform.Position with { Y = Height };
        return true;
    }

    private void Follow()
    {
        if (!FindPlayer() || !Rotate || !Alive(Pivot))
            return;
        var away = Player!.Transform.Position - Pivot.Transform.Position;
        AngleB = YawAt(MathF.Atan2(away.X, away.Z) * MathUtil.Rad2Deg);
        Transform.Rotation = Quaternion.Slerp(
            Transform.Rotation,
            MathUtil.Euler(0, AngleB, 0),
            Math.Min(Time.Delta * TurnRate, 1)
        );
    }

    private float YawAt(float angle) =>
        orientation switch
        {
            Orientation.Left => angle < 90 ? Math.Max(angle - 90, -90) : 0,
            Orientation.Right => angle < 0 ? Math.Max(angle + 90, 0) : 90,
            Orientation.LeftToForward => angle > 0 ? Math.Max(angle - 90, 0) : 90,
            _ => angle is > -180 and < 0 ? Math.Min(angle + 90, 0) : -90,
        };

    private IEnumerator StopTurning()
    {
        yield return Yielders.Get(2);
        Rotate = false;
    }

    public enum Orientation
    {
        Left = 0,
        Right = 1,
        LeftToForward = 2,
        RightToForward = 3,
    }
}
