namespace Game;

/// <summary>Flies the arrow to its target and back. It hits every main on the way except its host.</summary>
public sealed class SmartArrowGoToTargetState : MonoStateComponent
{
    private const float HitDistance = 0.1f;

    /// <summary>
    /// Within this distance, a returning arrow settles at its rest position, and an outgoing one has reached its target
    /// as soon as it no longer gets closer.
    /// </summary>
    private const float NearDistance = 1;
    private const float SettleTurnRate = 20;
    private const float SettleMoveRate = 10;

    /// <summary>The flying part, which leaves the main's hierarchy for the flight.</summary>
    [Serialized]
    public SceneObject MoveObject;

    [Serialized]
    public float speed = 15;

    /// <summary>Appears at the target.</summary>
    [Serialized]
    public SceneObject? hit;

    /// <summary>Appears at the launch.</summary>
    [Serialized]
    public SceneObject? flash;

    [Serialized]
    public AudioClip? HitAudioClip;

    [Serialized]
    public AudioClip? MissileFlyingClip;

    /// <summary>Plays the hit sound.</summary>
    [Serialized]
    private VarField<AudioSourceCVK, AudioSource> _audioSource = new();

    [Serialized]
    private AudioSource _localAudioSource;

    /// <summary>Trails that stay behind at the target until the flight ends.</summary>
    [Serialized]
    public SceneObject?[] Detached = [];

    /// <summary>Fraction of the remaining angle turned per second on the way out, over normalized time.</summary>
    [Serialized]
    private AnimationCurve _turnSpeed = new();

    /// <summary>The turn speed on the return flight.</summary>
    [Serialized]
    private AnimationCurve _returnSpeedCurve = new();

    /// <summary>Seconds that the curves span. The time is not reset between flights.</summary>
    [Serialized]
    private float _curveTime;

    [Serialized]
    public Vector3 targetOffset;

    /// <summary>Distance from its rest position at which the arrow counts as returned.</summary>
    [Serialized]
    private float _reachedTargetTreshold = 0.5f;

    /// <summary>Largest sideways deviation at the launch, in degrees.</summary>
    [Serialized]
    public float sideAngle = 25;

    /// <summary>Largest upward deviation at the launch, in degrees.</summary>
    [Serialized]
    public float upAngle = 20;

    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    [Serialized]
    private VantDataSetGetter<SmartArrowDataSet> _smartArrowData = new();

    private Trails? _trails;
    private float _timer;
    private bool _fixingDirection;

    private SmartArrowDataSet Data => _smartArrowData.Data;

    private Transform Body => MoveObject.Transform;

    private float Step => speed * Time.Delta;

    public void UpdateTarget(Transform targetPosition, Vector3 offset) =>
        (Data.Target, targetOffset) = (targetPosition, offset);

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _smartArrowData.GetDataSet(Main);
        _audioSource.Get(VariableBlackboard);
        _trails ??= new Trails(Detached);
        TimedEffect.Spawn(flash, Transform.Position, Transform.Rotation);
        Body.SetParent(null);
        Body.Rotation = Flight.Deviate(Transform.Rotation, -Rng.Range(0, upAngle), Rng.Range(-sideAngle, sideAngle));
        _localAudioSource.Clip = MissileFlyingClip;
        _localAudioSource.Play();
        this.SubscribeColliders(Data.TriggerDetector, (s, other) => s.OnTriggerEnter(other));
        this.OnUpdate(s => s.Fly());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        EndFlight();
    }

    /// <summary>
    /// The flying part is detached, so it is not hidden or destroyed with its user and must be reattached.
    /// </summary>
    protected override void WhenDisabled()
    {
        if (IsRunning)
            EndFlight();
        base.WhenDisabled();
    }

    private void Fly()
    {
        if (Data.Target is null)
            return;
        _timer = Math.Min(_timer + Time.Delta, _curveTime);
        if (!Data.IsReturning && !Alive(Data.Target))
            TurnBack();
        if (!Data.IsReturning)
            FlyOut();
        else if (!_fixingDirection)
            FlyHome();
        else
            Settle();
    }

    private void FlyOut()
    {
        var aim = Steer(_turnSpeed);
        var before = Vector3.Distance(Body.Position, aim);
        Body.Position += Body.Forward * Step;
        var after = Vector3.Distance(Body.Position, aim);
        // With a limited turn rate, an arrow that narrowly misses would circle its target forever.
        if (after > Math.Max(HitDistance, Step) && (after > NearDistance || after < before))
            return;
        if (Alive(hit))
        {
            _localAudioSource.Stop();
            _audioSource.Value?.PlayOneShot(HitAudioClip);
            TimedEffect.Spawn(hit, aim, Transform.Rotation);
        }
        _trails!.Detach(null);
        TurnBack();
    }

    private void TurnBack() => (Data.Target, Data.IsReturning) = (Main.MovementTransform, true);

    private void FlyHome()
    {
        Steer(_returnSpeedCurve);
        _fixingDirection = Vector3.Distance(Body.Position, Data.ArrowParent.Position) < NearDistance;
        if (_fixingDirection)
            Body.SetParent(Data.ArrowParent);
        else
            Body.Position += Body.Forward * Step;
    }

    private void Settle()
    {
        Body.LocalRotation = Quaternion.Slerp(
            Body.LocalRotation,
            Quaternion.Identity,
            Math.Min(Time.Delta * SettleTurnRate, 1)
        );
        Body.LocalPosition = Vector3.Lerp(Body.LocalPosition, Vector3.Zero, Math.Min(Time.Delta * SettleMoveRate, 1));
        if (Vector3.Distance(Body.Position, Data.ArrowParent.Position) >= _reachedTargetTreshold)
            return;
        Data.Target = null;
        Rest();
    }

    /// <summary>Returns the point that was steered toward.</summary>
    private Vector3 Steer(AnimationCurve turnRate)
    {
        var aim = Data.Target!.Position + targetOffset;
        Body.SteerToward(aim, Time.Delta * turnRate.Evaluate(_curveTime > 0 ? _timer / _curveTime : 1));
        return aim;
    }

    private void Rest()
    {
        Body.SetParent(Data.ArrowParent);
        (Body.LocalPosition, Body.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    private void EndFlight()
    {
        (Data.Target, Data.IsReturning, _fixingDirection) = (null, false, false);
        _localAudioSource.Stop();
        _trails?.Reattach();
        if (IsDestroyPending)
            Destroy(MoveObject);
        else if (Alive(MoveObject))
            Rest();
    }

    private void OnTriggerEnter(Collider other)
    {
        if (other.TryGetComponent<IMainBehaviour>(out var main) && main != Data.HostMain)
            _physicalHitEvent.Raise(new(Main, Data.HostMain, main, new() { SourcePoint = Body.Position }));
    }
}
