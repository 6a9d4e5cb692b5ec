namespace Game;

/// <summary>Reacts to damage in the same frame with sparks, a sound and a short push, and reports heavy hits to the camera.</summary>
public sealed class HitFeedbackState : HealthReactionState
{
    private const float PushSeconds = 0.14f;

    /// <summary>Keeps continuous damage and volleys from piling up effects.</summary>
    private const float MinInterval = 0.08f;

    [Serialized]
    private SceneObject _effect;

    /// <summary>Where the effect is shown.</summary>
    [Serialized]
    private TransformCVK _pivot;

    [Serialized]
    private AudioSource _audioSource;

    [Serialized]
    private List<AudioClip> _hitSounds = [];

    [Serialized]
    private List<AudioClip> _deathSounds = [];

    /// <summary>Meters that an attack pushes the character away.</summary>
    [Serialized]
    private float _pushDistance = 0.3f;

    /// <summary>Minimum damage of a heavy hit; a lethal hit is always heavy.</summary>
    [Serialized]
    private float _heavyDamage = 35;

    [Serialized]
    private EventSignalContainer _heavyHitEvent;

    private Rigidbody _body;
    private Vector3 _away;
    private long _attackFrame = -1;
    private double _nextFeedbackTime;
    private float _pushLeft;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        (_body, _pushLeft) = (Main.GetDataSet<OrdynMovementDataSet>().Rigidbody, 0);
        this.OnFixedUpdate(s => s.Push());
        this.Subscribe(
            Main.GetDataSet<HittableDataSet>(),
            (hittable, h) => hittable.onAttacked += h,
            (hittable, h) => hittable.onAttacked -= h,
            (HitFeedbackState s, IMainBehaviour _, AttackEventArg attack) => s.OnAttacked(attack)
        );
    }

    protected override void OnHealthChanged(float old, float now)
    {
        var (isAttack, isLethal) = (_attackFrame == Time.FrameCount, Health.IsMinimum);
        // An abandoned host's health drops to zero without a hit.
        if (now >= old || (isLethal ? !isAttack : Time.Now < _nextFeedbackTime))
            return;
        _nextFeedbackTime = Time.Now + MinInterval;
        var pivot = _pivot.Get(VariableBlackboard!)?.Value ?? Main.MovementTransform;
        GOPool?.Retrieve(_effect, pivot.Position + Vector3.UnitY * 0.25f, MathUtil.LookRotation(_away));
        Play(_hitSounds);
        if (isLethal)
            Play(_deathSounds);
        if (isAttack)
            _pushLeft = PushSeconds;
        if (isAttack && (isLethal || old - now >= _heavyDamage))
            _heavyHitEvent.Raise();
    }

    private void OnAttacked(AttackEventArg attack)
    {
        _attackFrame = Time.FrameCount;
        var source = Alive(attack.Attacker) ? attack.Attacker.MovementTransform.Position : attack.HitSourcePosition;
        _away = MathUtil.Normalized((Main.MovementTransform.Position - source) with { Y = 0 });
    }

    /// <summary>Moves the body directly, since the movement states overwrite its velocity in every step.</summary>
    private void Push()
    {
        if (_pushLeft <= 0)
            return;
        var speed = 2 * _pushDistance * _pushLeft / (PushSeconds * PushSeconds);
        _pushLeft -= Time.FixedDelta;
        if (!_body.IsKinematic)
            _body.MovePosition(_body.Position + _away * (speed * Time.FixedDelta));
    }

    private void Play(List<AudioClip> clips)
    {
        if (clips.Count > 0)
            _audioSource.PlayOneShot(clips.GetRandom());
    }
}
