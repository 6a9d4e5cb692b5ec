namespace Game;

/// <summary>
/// A pooled arrow or thorn. Its trigger hits mains; its solid collider makes it stick in level geometry.
/// </summary>
public sealed class ArrowMove : DirezizGameModeBehaviour, IFrameTick, ITriggerEnter, ICollisionEnter
{
    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    [Serialized]
    private GOPoolMember _goPoolMember;

    /// <summary>The body part of an enemy in which the arrow sticks.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    /// <summary>Meters per second.</summary>
    [Serialized]
    public float MoveSpeed;

    /// <summary>The solid collider.</summary>
    [Serialized]
    public Collider physicCol;

    /// <summary>The trigger.</summary>
    [Serialized]
    private Collider _collider;

    [Serialized]
    public AudioSource? AudioSource;

    [Serialized]
    public AudioClip? ArrowHitSound;

    /// <summary>Seconds from the launch, whether it is stuck or not.</summary>
    [Serialized]
    private float _returnPoolAfter;

    private Rigidbody _rigidbody;
    private IMainBehaviour? _targetMain;
    private Vector3 _hitPoint;
    private Vector3 _hitNormal;
    private float _age;
    private bool _stop;
    private bool _hitOnce;
    private bool _stickToHitPoint;

    public IMainBehaviour? Owner { get; set; }

    public IMainBehaviour? Applier { get; set; }

    /// <summary>
    /// The skill's damage at launch. The actual hit uses the owner's skill damage at the time of impact.
    /// </summary>
    public float Damage { get; set; }

    /// <summary>What the arrow homes on; without one it flies straight. Cleared when it returns to its pool.</summary>
    public Transform? target { get; set; }

    public Transform? UserTransform { get; set; }

    public Collider Collider => _collider;

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        if (_goPoolMember.PoolMembership.IsActive)
            _goPoolMember.ReturnPool();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _rigidbody = GetComponent<Rigidbody>()!;
    }

    protected override void OnEnabled()
    {
        _age = 0;
        _stop = _hitOnce = _stickToHitPoint = false;
        _targetMain = null;
        _rigidbody.IsKinematic = false;
        _collider.Enabled = physicCol.Enabled = true;
    }

    protected override void OnDisabled() => target = null;

    void IFrameTick.FrameTick()
    {
        _age += Time.Delta;
        if (_age >= _returnPoolAfter)
        {
            _goPoolMember.ReturnPool();
            return;
        }
        if (_stickToHitPoint)
            Transform.SetPositionAndRotation(_hitPoint, MathUtil.LookRotation(-_hitNormal));
        if (_stop)
            return;

        // Gravity only acts on an arrow that has stopped without sticking.
        _rigidbody.Velocity = Vector3.Zero;
        Transform.Fly(target, MoveSpeed * Time.Delta);
    }

    void ITriggerEnter.TriggerEnter(Contact contact)
    {
        // Contacts of the same step still arrive after the first one has disabled the trigger.
        if (contact.Own != _collider || !_collider.Enabled)
            return;
        if (!contact.Other.TryGetComponent<IMainBehaviour>(out var main) || main == Owner)
            return;

        _targetMain = main;
        _collider.Enabled = false;
        _stop = true;
        var isEnemy = contact.Other.SceneObject.Tag is "Enemy" or "Boss";
        _feedbackEvent?.Raise();
        _physicalHitEvent.Raise(new(Applier, Owner, main, new() { SourcePoint = Transform.Position }));
        // The hit may have ended the level, which returns the arrow.
        if (isEnemy && !_hitOnce && IsActiveAndEnabled)
            StickIn(main);
    }

    void ICollisionEnter.CollisionEnter(Contact contact)
    {
        // An archer who faces a wall and shoots backward launches the arrow with its shaft in the wall.
        if (!_stop && Vector3.Dot(contact.Normal, Transform.Forward) > 0)
            return;
        var struck = contact.OtherRoot;
        if (struck.TryGetComponent<IMainBehaviour>(out var main) && main != Owner)
        {
            if (!Alive(_targetMain))
                return;
            if (_targetMain.FindPivot(_targetedTransformCVK) is null)
                StickAt(contact);
            else
                _rigidbody.IsKinematic = true;
        }
        else if (!Alive(Owner) || struck != Owner.TryGetDataSet<OrdynMovementDataSet>()?.MoveTransform)
            StickAt(contact);
    }

    private void StickIn(IMainBehaviour enemy)
    {
        _hitOnce = true;
        if (
            Alive(UserTransform)
            && Physics.Raycast(Transform.Position, enemy.Transform.Position - UserTransform.Position, out var hit)
        )
            Log.Info($"Point of contact: {hit.Point}");
        AudioSource?.PlayOneShot(ArrowHitSound);
        _rigidbody.IsKinematic = true;
        if (enemy.FindPivot(_targetedTransformCVK) is not { } pivot)
            return;
        physicCol.Enabled = false;
        Transform.SetParent(pivot);
    }

    private void StickAt(in Contact contact)
    {
        (_hitPoint, _hitNormal) = (contact.Point, contact.Normal);
        _hitOnce = _stickToHitPoint = _stop = true;
        _rigidbody.IsKinematic = true;
        physicCol.Enabled = false;
    }
}
