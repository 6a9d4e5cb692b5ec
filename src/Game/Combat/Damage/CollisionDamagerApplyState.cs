namespace Game;

/// <summary>Hurts what bumps into it hard enough.</summary>
public sealed class CollisionDamagerApplyState : FlatDamagerState
{
    /// <summary>Metres a second.</summary>
    [Serialized]
    private float _relativeCollisionSpeedThreshold = 5;

    [Serialized]
    private CollisionDetector _collisionDetector;

    private readonly Action<CollisionEventArgs> _meet;

    public CollisionDamagerApplyState() => _meet = Meet;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _collisionDetector.onCollisionEnter += _meet;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _collisionDetector.onCollisionEnter -= _meet;
    }

    private void Meet(CollisionEventArgs met)
    {
        if (met.CollidedMain is { } main && IsHard(met.Collision))
            Damage.Deal(main);
    }

    private bool IsHard(Contact contact) => contact.RelativeVelocity.Length() >= _relativeCollisionSpeedThreshold;
}
