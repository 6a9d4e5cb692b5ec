namespace Game;

/// <summary>Staggers what enters its trigger, knocks it away and strikes it.</summary>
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

    /// <summary>What is met flies away from here.</summary>
    [Serialized]
    private Transform _forcePivot;

    [Serialized]
    private float _forcePower;

    private readonly Action<Collider> _meet;

    protected ContactHitState() => _meet = Meet;

    protected abstract void Meet(Collider other);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (Alive(_explosionPrefab))
            GOPool?.Retrieve(_explosionPrefab, _explosionPosition.Position, Quaternion.Identity);
        _detector.onTriggerEnter += _meet;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _detector.onTriggerEnter -= _meet;
    }

    protected void Stagger(IMainBehaviour target)
    {
        if (target.TryGetDataSet<OrdynDisableReceiverDataSet>() is { } receiver)
            receiver.ActiveDisablePrefab = _staggerDisablePrefab;
    }

    protected Transform? PushedPart(IMainBehaviour target) =>
        target.Blackboard() is { } blackboard ? _targetedTransformCVK.Get(blackboard)?.Value : null;

    /// <summary>The farther away, the harder the push to the side.</summary>
    protected void KnockBack(Rigidbody? body, Vector3 at, float lift)
    {
        var away = at - _forcePivot.Position;
        body?.AddForce(new Vector3(away.X, lift, away.Z) * _forcePower, ForceMode.Impulse);
    }

    protected void Strike(IMainBehaviour target, IMainBehaviour? applier, IMainBehaviour? source) =>
        _physicalHitEvent.Raise(new(applier, source, target, new() { SourcePoint = Transform.Position }));
}
