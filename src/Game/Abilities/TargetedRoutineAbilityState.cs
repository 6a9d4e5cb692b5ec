namespace Game;

/// <summary>Base of the abilities that act on their user's current target, which can be lost in any frame.</summary>
public abstract class TargetedRoutineAbilityState : OrdynBaseRoutineAbilityState
{
    protected const float TurnSpeed = 10;

    [Serialized]
    private MainToMainEventSignalContainer? _physicalHitEvent;

    private AgentTargetingDataSet? _agentTargetingData;
    private Subscription? _update;
    private bool _isSwap;

    public IMainBehaviour? CurrentTarget => _agentTargetingData?.CurrentTarget;

    /// <summary>The user's animation player; null for a user without a figure.</summary>
    public AnimationPlayer? ClipsterComponent => Character?.Clipster;

    /// <summary>The user's.</summary>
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

    /// <summary>One frame's turn of the user toward a point.</summary>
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

    /// <summary>Plays on the user from the start. Consecutive plays alternate between twin states, so that they cross-fade.</summary>
    protected void PlayAnimation(ClipsterPlayData playData, int layer = 0, bool swapBased = true)
    {
        if (Alive(ClipsterComponent))
            playData.PlayFromStart(layer, ClipsterComponent, swapBased && _isSwap);
        _isSwap ^= swapBased;
    }

    /// <summary>Raises the channel only when the player is the one who hits.</summary>
    protected void RaisePlayerFeedback(EventSignalContainer? channel)
    {
        if (CurrentAbilityUser.ContainsTag("Player") || CurrentAbilityUser.ContainsTag("Occupied"))
            channel?.Raise();
    }

    /// <summary>Takes an object from the pool and places it, unrotated unless a rotation is given.</summary>
    protected SceneObject? Spawn(SceneObject? template, Vector3 position, Quaternion? rotation = null) =>
        Alive(template) ? GOPool?.Retrieve(template, position, rotation ?? Quaternion.Identity) : null;
}
