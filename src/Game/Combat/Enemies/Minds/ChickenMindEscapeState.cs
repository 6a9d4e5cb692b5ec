using System.Collections;

namespace Game;

/// <summary>
/// Faces its pursuer; when the pursuer comes close, runs toward the level's end and uses its ability on the way.
/// </summary>
public sealed class ChickenMindEscapeState : TargetMindState
{
    private const int RunSeconds = 3;

    [Serialized]
    private GenericKey _turnSpeedAttributeKey;

    /// <summary>Meters.</summary>
    [Serialized]
    private float _escapeTriggerDistance;

    private OrdynMovementDataSet _movementData;
    private OrdynNumericAttributeDataSet _turnSpeedData;
    private bool _goToDestination;
    private bool _firstCastedBombs;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _movementData = Main.GetDataSet<OrdynMovementDataSet>();
        _turnSpeedData = Main.GetDataSet<OrdynNumericAttributeDataSet>(_turnSpeedAttributeKey.ID);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
        _goToDestination = false;
    }

    protected override void Steer()
    {
        if (ChaseTarget is not { } target)
            return;
        if (!_goToDestination && Vector3.Distance(target.Position, Transform.Position) < _escapeTriggerDistance)
            StartRoutine(Run());
        if (AIData.DestinationOverrided)
            return;
        if (_goToDestination && RQMainGroups.LevelFlowData?.LevelEndPoint is { } end)
        {
            Agent.destination = end.Position;
            return;
        }
        Agent.destination = Transform.Position;
        _movementData.TurnAlong(target.Position - Main.MovementTransform.Position, _turnSpeedData.Current * Time.Delta);
    }

    /// <summary>The first run uses the ability every second, later ones only at their start.</summary>
    private IEnumerator Run()
    {
        _goToDestination = true;
        for (var second = 0; second < RunSeconds; second++)
        {
            if (second == 0 || !_firstCastedBombs)
                RQAttributes.GetBaseBodyAbilityUsage(Main).IsDesireUseAbility = true;
            yield return Yielders.Get(1);
        }
        (_goToDestination, _firstCastedBombs) = (false, true);
    }
}
