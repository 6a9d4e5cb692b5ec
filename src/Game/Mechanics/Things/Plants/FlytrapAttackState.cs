/*
 * Turns the plant toward its current target on each update and, while that target is in reach,
 * runs one lash after another as a routine. TentacleLash moves the tip, and its IsBusy flag keeps
 * a second lash from starting during the first. The routine times the hit by waiting exactly as
 * long as the tip flies. Movement is blocked from the start of a lash until OnTentacleFinished,
 * which runs when the tip is back or when the state exits.
 */
using System.Collections;

namespace Game;

/// <summary>Strikes at the current target for as long as the target is alive and in range.</summary>
public sealed class FlytrapAttackState : MonoStateComponent
{
    private const float TurnRate = 10;

    /// <summary>Names the point of the target that is struck.</summary>
    [Serialized]
    private TransformCVK _targetedTransformCVK;

    /// <summary>Raised at each hit.</summary>
    [Serialized]
    private EventSignalContainer? _feedbackEvent;

    [Serialized]
    private MainToMainEventSignalContainer _physicalHitEvent;

    [Serialized]
    public Ease easeType;

    [Serialized]
    public Ease easeTypeToIdle;

    /// <summary>Seconds from the start of a lash to its hit.</summary>
    [Serialized]
    public float Duration = 0.2f;

    /// <summary>Seconds for the tip to return.</summary>
    [Serialized]
    public float DurationToIdle = 0.3f;

    private OrdynMovementDataSet _ordynMovementData;
    private AgentTargetingDataSet _agentTargetingData;
    private FlytrapDataSet _flytrapData;
    private TentacleLash _lash;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _ordynMovementData = Main.GetDataSet<OrdynMovementDataSet>();
        _agentTargetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _flytrapData = Main.GetDataSet<FlytrapDataSet>();
        _lash = new(_flytrapData, GOPool);
        this.OnUpdate(s => s.Tick());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Stopped first, so that a lash still waiting for its hit deals no damage after the exit.
        // The call below then gives back movement and ends the tweens, which the interrupted lash
        // can no longer do.
        StopAllRoutines();
        OnTentacleFinished();
    }

    private void Tick()
    {
        // Comes before the target check, so the idle tip keeps to its rest point even when there
        // is nothing to attack.
        _lash.RestIfIdle();
        if (_agentTargetingData.CurrentTarget is not { } target || !IsInReach(target))
            return;
        _ordynMovementData.TurnToward(target.MovePosition(), Time.Delta * TurnRate);
        if (!_lash.IsBusy)
            StartRoutine(AttackTentacle(target));
    }

    /// <summary>
    /// A target exactly at AttackRange still counts, while one without a "Health" attribute does
    /// not.
    /// </summary>
    private bool IsInReach(IMainBehaviour target) =>
        Vector3.Distance(Main.MovePosition(), target.MovePosition()) <= _flytrapData.AttackRange
        && target.TryGetDataSet<OrdynNumericAttributeDataSet>("Health") is { Current: > 0 };

    private IEnumerator AttackTentacle(IMainBehaviour target)
    {
        _ordynMovementData.CanMove = false;
        var point = target.Pivot(_targetedTransformCVK);
        _lash.Reach(point, Duration, easeType);
        yield return Yielders.Get(Duration);
        // Starts the return even if the target is gone, since its end is what frees the lash and
        // the movement. With the default times the hit comes after 0.2 s and the release after
        // about 0.5 s.
        _lash.Retract(DurationToIdle, easeTypeToIdle, OnTentacleFinished);
        if (Alive(target))
        {
            Damage(target);
            _lash.ShowHit(point);
        }
        yield return StartRoutine(_lash.PlaySounds());
    }

    private void Damage(IMainBehaviour target)
    {
        _physicalHitEvent.Raise(new(Main, Main, target, new() { SourcePoint = Transform.Position }));
        _feedbackEvent?.Raise();
    }

    private void OnTentacleFinished()
    {
        _ordynMovementData.CanMove = true;
        _lash.Finish();
    }
}
