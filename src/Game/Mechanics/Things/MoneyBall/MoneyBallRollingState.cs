namespace Game;

/// <summary>Rolls the ball along its spline, leaving a trail of coins, and bursts it into prizes at the end.</summary>
public sealed class MoneyBallRollingState : MonoStateComponent
{
    private const float PrizeRadius = 1.3f;

    /// <summary>Meters from the player at which the ball starts to slow down.</summary>
    private const float Lead = 5;

    /// <summary>Meters from the player at which it stands still, so that it always bursts in view.</summary>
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
        var distance = GroundPlane.Distance(_follower.Transform.Position, RQMainGroups.Player.MovePosition());
        _follower.Speed =
            _speed.Evaluate(_follower.Distance / path.Length)
            * Math.Clamp((MaxLead - distance) / (MaxLead - Lead), 0, 1);
        _roll.Speed = _follower.Speed / _circumference;
        while ((_coinCount + 1) * _coinSpacing < _follower.Distance)
            Spawn(_coin, path.PositionAt(path.ParameterAt(++_coinCount * _coinSpacing)));
        if (!_follower.IsPlaying)
            Burst(_follower.Transform.Position);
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
