/*
 * Entering the state subscribes to the collision detector, and each collision with a main at
 * sufficient speed then deals the flat damage configured in the base class, which also requires a
 * matching tag.
 */
namespace Game;

/// <summary>Damages mains that collide with it fast enough.</summary>
public sealed class CollisionDamagerApplyState : FlatDamagerState
{
    /// <summary>Meters per second.</summary>
    [Serialized]
    private float _relativeCollisionSpeedThreshold = 5;

    [Serialized]
    private CollisionDetector _collisionDetector;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(
            _collisionDetector,
            (d, h) => d.onCollisionEnter += h,
            (d, h) => d.onCollisionEnter -= h,
            (CollisionDamagerApplyState s, CollisionEventArgs args) => s.OnCollision(args)
        );
    }

    private void OnCollision(CollisionEventArgs args)
    {
        if (args.CollidedMain is { } main && IsFastEnough(args.Collision))
            Damage.Deal(main);
    }

    /// <summary>
    /// The threshold itself counts: at 5, a contact at 5 deals damage and one at 4.9 doesn't.
    /// </summary>
    private bool IsFastEnough(Contact contact) => contact.RelativeVelocity.Length() >= _relativeCollisionSpeedThreshold;
}
