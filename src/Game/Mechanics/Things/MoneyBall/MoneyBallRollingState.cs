namespace Game;

/// <summary>Rolls the ball along its spline, leaving a trail of coins, and bursts it into prizes at the end.</summary>
public sealed class MoneyBallRollingState : MonoStateComponent
{
    private const float PrizeRadius = 1.3f;

    /// <summary>Meters ahead of the player at which the ball starts to slow down.</summary>
    private const float Lead = 5;

    /// <summary>Meters ahead at which it stands still, so that it bursts in view of a player who follows it.</summary>
    private const float MaxLead = 8;

    /// <summary>On the ball.</summary>
    [Serialized]
    private SplineFollower _follower;

    /// <summary>Meters per second over the fraction of the spline traveled, while the player is near.</summary>
    [Serialized]
    private AnimationCurve _speed = new();

    /// <summary>One turn per second.</summary>
    [Serialized]
    private ClipTransition _rollClip;

    /// <summary>Meters per turn.</summary>
    [Serialized]
    private float _circumference = 5;

    [Serialized]
    private SceneObject _coin;

    /// <summary>Meters.</summary>
    [Serialized]
    private float _coinSpacing = 2;

    [Serialized]
    private SceneObject _prize;

    [Serialized]
    private int _prizeCount = 3;

    [Serialized]
    private SceneObject _burstEffect;

    private AnimationState _roll;
    private int _coinCount;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _roll = Main.GetDataSet<MoneyBallDataSet>().Clipster.Play(_rollClip);
        _follower.Play();
        this.OnUpdate(s => s.Roll());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _follower.Pause();
    }

    private void Roll()
    {
        // Pickups return to their pool when play ends; any spawned after that would remain in the level.
        if (IsFinished || !GameModeStatusProvider.IsGameModeRunning)
            return;
        var path = _follower.Spline!;
        _follower.Speed =
            _speed.Evaluate(_follower.Distance / path.Length)
            * Math.Clamp((MaxLead - LeadOver(RQMainGroups.Player.MovePosition())) / (MaxLead - Lead), 0, 1);
        _roll.Speed = _follower.Speed / _circumference;
        while ((_coinCount + 1) * _coinSpacing < _follower.Distance)
            Spawn(_coin, path.PositionAt(path.ParameterAt(++_coinCount * _coinSpacing)));
        if (!_follower.IsPlaying)
            Burst(_follower.Transform.Position);
    }

    /// <summary>
    /// Meters by which the ball is ahead. Distance alone would make it wait for a player who passes it far to the side,
    /// and never roll on.
    /// </summary>
    private float LeadOver(Vector3 player)
    {
        var path = _follower.Spline!;
        var nearest = path.NearestParameter(player);
        // Zero unless the player is before the start or past the end.
        var gap = Vector3.Dot(path.PositionAt(nearest) - player, path.TangentAt(nearest));
        return Math.Min(
            GroundPlane.Distance(_follower.Transform.Position, player),
            _follower.Distance - path.DistanceAt(nearest) + gap
        );
    }

    private void Burst(Vector3 center)
    {
        Spawn(_burstEffect, center + Vector3.UnitY);
        for (var i = 0; i < _prizeCount; i++)
            Spawn(
                _prize,
                center + Vector3.Transform(Vector3.UnitZ * PrizeRadius, MathUtil.Euler(0, 360f * i / _prizeCount, 0))
            );
        _follower.SceneObject.SetActive(false);
        FinishIfNot();
    }

    private void Spawn(SceneObject template, Vector3 position) =>
        GOPool?.Retrieve(template, position, Quaternion.Identity);
}
