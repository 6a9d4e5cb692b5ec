/*
 * Passes a collision on only while armed, and disarms with it. The frame update arms again once
 * the due time has come, so further hits until then are dropped.
 */
namespace Game;

/// <summary>Raises a channel for the ball's collisions, at most once per delay.</summary>
public sealed class RQBowlingCollisionImpactDetectionState : MonoStateComponent
{
    [Serialized]
    private CollisionDetector _collisionDetector;

    [Serialized]
    private EventSignalContainer _collisionEvent;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _impactDelay;

    private bool _canImpact;
    private double _nextImpactTime;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            _collisionDetector,
            (d, h) => d.onAnyCollisionEnter += h,
            (d, h) => d.onAnyCollisionEnter -= h,
            (RQBowlingCollisionImpactDetectionState s, Contact _) => s.OnCollision()
        );
        this.OnUpdate(s => s.Arm());
    }

    /// <summary>
    /// The delay counts from the arming, not from the hit: with 0.5 s, armed at 10.0 and hit at
    /// 10.4, it is armed again at about 10.5.
    /// </summary>
    private void Arm()
    {
        if (Time.Now >= _nextImpactTime)
            (_canImpact, _nextImpactTime) = (true, Time.Now + _impactDelay);
    }

    private void OnCollision()
    {
        if (!_canImpact)
            return;
        _canImpact = false;
        _collisionEvent.Raise();
    }
}
