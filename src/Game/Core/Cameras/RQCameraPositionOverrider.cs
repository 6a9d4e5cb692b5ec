/*
 * While entered, PositionOverrided stops PlayerFollow from writing its position, so the easing in
 * Step is not overwritten; its yaw still runs. Clearing the flag on exit makes PlayerFollow jump
 * back to the player at its next update, without easing.
 */
namespace Game;

/// <summary>Eases the camera's follow pivot to an offset from the player while entered.</summary>
public sealed class RQCameraPositionOverrider : TickingState
{
    [Serialized]
    private Vector3 _cameraOffset;

    /// <summary>Fraction of the remaining distance covered per second.</summary>
    [Serialized]
    private float _speed = 2;

    private PlayerFollow? _playerFollow;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerFollow = Scenes.FindComponent<PlayerFollow>();
        if (_playerFollow is not null)
            _playerFollow.PositionOverrided = true;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (Alive(_playerFollow))
            _playerFollow.PositionOverrided = false;
    }

    protected override void Step()
    {
        if (!Alive(_playerFollow) || RQMainGroups.Player is not { } player)
            return;
        var goal = player.MovementTransform.Position + _cameraOffset;
        var follower = _playerFollow.Transform;
        // At speed 2, a 0.02 s frame covers 4% of the distance. The clamp stops a 0.6 s frame, at
        // 1.2, from overshooting.
        follower.Position = Vector3.Lerp(follower.Position, goal, Math.Clamp(_speed * Time.Delta, 0, 1));
    }
}
