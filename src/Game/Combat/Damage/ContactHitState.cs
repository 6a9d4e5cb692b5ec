namespace Game;

/// <summary>Staggers, knocks back and hits mains that enter its trigger.</summary>
public abstract class ContactHitState : MonoStateComponent
{
    /// <summary>Shown when the state is entered.</summary>
    [Serialized]
    private SceneObject? _explosionPrefab;

    [Serialized]
    private Transform _explosionPosition;

    [Serialized]
    private TriggerDetector _detector;

    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    /// <summary>Names the part of a main's body that is pushed.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    [Serialized]
    private SceneObject? _staggerDisablePrefab;

    /// <summary>The origin of the knockback.</summary>
    [Serialized]
    private Transform _forcePivot;

    /// <summary>Knockback impulse per meter of distance from the pivot.</summary>
    [Serialized]
    private float _forcePower;

    protected abstract void OnTriggerEntered(Collider other);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (Alive(_explosionPrefab))
            GOPool?.Retrieve(_explosionPrefab, _explosionPosition.Position, Quaternion.Identity);
        this.Subscribe(
            _detector,
            (d, h) => d.onTriggerEnter += h,
            (d, h) => d.onTriggerEnter -= h,
            (ContactHitState s, Collider other) => s.OnTriggerEntered(other)
        );
    }

    protected void Stagger(IMainBehaviour target) => target.OfferDisable(_staggerDisablePrefab);

    protected Transform? PushedPart(IMainBehaviour target) => target.FindPivot(_targetedTransformCVK);

    /// <summary>The horizontal impulse grows with the distance from the pivot.</summary>
    protected void KnockBack(Rigidbody? body, Vector3 position, float lift)
    {
        var away = position - _forcePivot.Position;
        body?.AddForce(new Vector3(away.X, lift, away.Z) * _forcePower, ForceMode.Impulse);
    }

    protected void RaiseHit(IMainBehaviour target, IMainBehaviour? applier, IMainBehaviour? source) =>
        _physicalHitEvent.Raise(new(applier, source, target, new() { SourcePoint = Transform.Position }));
}
