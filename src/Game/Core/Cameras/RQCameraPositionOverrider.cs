namespace Game;

/// <summary>Leads the point that cameras follow to a place beside the player while it is entered.</summary>
public sealed class RQCameraPositionOverrider : TickingState
{
    [Serialized]
    private Vector3 _cameraOffset;

    /// <summary>Share of the way that is made up in a second.</summary>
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
        follower.Position = Vector3.Lerp(follower.Position, goal, Math.Clamp(_speed * Time.Delta, 0, 1));
    }
}
