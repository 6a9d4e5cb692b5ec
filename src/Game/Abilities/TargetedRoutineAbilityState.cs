namespace Game;

/// <summary>Base of the abilities that act on their user's current target, which can be lost in any frame.</summary>
public abstract class TargetedRoutineAbilityState : OrdynBaseRoutineAbilityState
{
    protected const float TurnSpeed = 10;
    private const float TouchingDistance = 0.75f;

    /// <summary>Meters up or down that an arm covers, so that a target on a step is as near as one on the ground.</summary>
    private const float ReachableHeight = 0.6f;

    [Serialized]
    private MainToMainEventSignalContainer? _physicalHitEvent;

    private AgentTargetingDataSet? _agentTargetingData;
    private Subscription? _update;
    private bool _isSwap;

    public IMainBehaviour? CurrentTarget => _agentTargetingData?.CurrentTarget;

    /// <summary>The user's animation player; null for a user without a model.</summary>
    public AnimationPlayer? ClipsterComponent => Character?.Clipster;

    /// <summary>The user's character data.</summary>
    protected CharacterDataSet? Character { get; private set; }

    /// <summary>The entry selected in the user's skill list now, which may differ from the one that started this use.</summary>
    protected Ability CurrentSkill => RQAttributes.GetSkillData(CurrentAbilityUser).GetCurrentAbilityData();

    /// <summary>Overrides call this first.</summary>
    protected override void BeforeStartAbilityRoutine()
    {
        _agentTargetingData = CurrentAbilityUser.TryGetDataSet<AgentTargetingDataSet>();
        Character = CurrentAbilityUser.TryGetDataSet<CharacterDataSet>();
        _update = this.OnUpdate(s => s.OnAbilityUpdate());
    }

    /// <summary>Overrides call this first.</summary>
    protected override void OnFinishOrCancelAbility()
    {
        base.OnFinishOrCancelAbility();
        _update?.Release();
    }

    /// <summary>Runs every frame until the ability ends. Unless overridden, it turns the user toward its target.</summary>
    protected virtual void OnAbilityUpdate() => RotateToCurrentTarget();

    /// <summary>Rotates the user toward a point by one frame's amount.</summary>
    public void RotateToTargetDir(Vector3 targetPosition, float rotateSpeed) =>
        MovementData?.TurnToward(targetPosition, Time.Delta * rotateSpeed);

    public void TryNotifyPhysicalHit(IMainBehaviour? target)
    {
        if (Alive(target))
            _physicalHitEvent?.Raise(
                new(Main, CurrentAbilityUser, target, new() { SourcePoint = CurrentAbilityUser.MovePosition() })
            );
    }

    protected void RotateToCurrentTarget(float rotateSpeed = TurnSpeed)
    {
        if (CurrentTarget is { } target)
            RotateToTargetDir(target.MovePosition(), rotateSpeed);
    }

    /// <summary>False once the user has no target at all, or its original target is dead or destroyed.</summary>
    protected bool IsStillTarget(IMainBehaviour victim) =>
        CurrentTarget is not null
        && Alive(victim)
        && victim.TryGetDataSet<AgentTargetableDataSet>() is not { IsTargetable: false };

    /// <summary>Moves the user by a fraction of the distance to the target and returns the distance before that move.</summary>
    protected float CloseIn(IMainBehaviour target, float fraction)
    {
        var goal = target.MovePosition();
        // Horizontal, and stopping at contact distance: otherwise the lunge lifts the user and shoves the target ahead of it.
        var offset = (goal - Rigidbody.Position) with
        {
            Y = 0,
        };
        var step = Math.Min(offset.Length() * fraction, offset.Length() - TouchingDistance);
        if (step > 0)
            Rigidbody.MovePosition(Rigidbody.Position + MathUtil.Normalized(offset) * step);
        var distance = goal - MoveTransform.Position;
        return (distance with { Y = Math.Max(MathF.Abs(distance.Y) - ReachableHeight, 0) }).Length();
    }

    /// <summary>
    /// The normalized time of an animation; one that never played or was replaced counts as finished.
    /// </summary>
    protected static float Progress(ClipsterPlayData playData) =>
        playData.PrimeState is { IsPlaying: true } state ? state.NormalizedTime : 1;

    /// <summary>Plays on the user from the start. Consecutive plays alternate between twin states, so that they cross-fade.</summary>
    protected void PlayAnimation(ClipsterPlayData playData, int layer = 0, bool swapBased = true)
    {
        if (Alive(ClipsterComponent))
            playData.PlayFromStart(layer, ClipsterComponent, swapBased && _isSwap);
        _isSwap ^= swapBased;
    }

    /// <summary>Raises the channel only when the user is the player.</summary>
    protected void RaisePlayerFeedback(EventSignalContainer? channel)
    {
        if (CurrentAbilityUser.ContainsTag("Player") || CurrentAbilityUser.ContainsTag("Occupied"))
            channel?.Raise();
    }

    /// <summary>
    /// Returns a spawned object to its pool and clears the reference, so that a second call cannot affect its next
    /// user.
    /// </summary>
    protected static void Despawn(ref SceneObject? instance)
    {
        if (Alive(instance))
            instance.GetComponent<GOPoolMember>()?.ReturnPool();
        instance = null;
    }

    /// <summary>Takes an object from the pool and places it, unrotated unless a rotation is given.</summary>
    protected SceneObject? Spawn(SceneObject? template, Vector3 position, Quaternion? rotation = null) =>
        Alive(template) ? GOPool?.Retrieve(template, position, rotation ?? Quaternion.Identity) : null;
}
