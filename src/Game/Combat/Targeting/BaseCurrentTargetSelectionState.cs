/*
 * Ranks candidates for subclasses, which pass their own list to DefaultSelectFromListAndAttacker
 * on each update. A candidate must be alive, flagged as targetable and allowed by its tags. The
 * last attacker, remembered from HittableDataSet, is consulted only when the list offers nobody.
 * With neither, the target is cleared, unless the last hit came from a main without targetable
 * data and the present target is still targetable.
 */
namespace Game;

/// <summary>Picks the current target every frame: the nearest valid candidate, else the last attacker.</summary>
public abstract class BaseCurrentTargetSelectionState : MonoStateComponent
{
    /// <summary>
    /// Kept until the next attack replaces it, even across exits, so it is checked anew on each
    /// selection.
    /// </summary>
    private IMainBehaviour? _lastHittingAttacker;

    protected AgentTargetingDataSet TargetingData { get; private set; }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        TargetingData = Main.GetDataSet<AgentTargetingDataSet>();
        this.Subscribe(
            Main.GetDataSet<HittableDataSet>(),
            (d, h) => d.onAttacked += h,
            (d, h) => d.onAttacked -= h,
            (BaseCurrentTargetSelectionState s, IMainBehaviour _, AttackEventArg attack) =>
                s._lastHittingAttacker = attack.Attacker
        );
    }

    protected void DefaultSelectFromListAndAttacker(List<IMainBehaviour> list)
    {
        var best = NearestCandidate(list) ?? (IsCandidate(_lastHittingAttacker) ? _lastHittingAttacker : null);
        // The position is written before the target, so code that reacts to the new target finds
        // it up to date. When the target is lost, the position keeps its last value.
        if (best is not null)
            TargetingData.TargetPosition = best.MovementTransform.Position;
        else if (KeepsTargetAfterIndirectHit())
            return;
        TargetingData.CurrentTarget = best;
    }

    protected bool EvaluateMainTags(IMainBehaviour main) => TargetingData.Allows(main);

    private IMainBehaviour? NearestCandidate(List<IMainBehaviour> list)
    {
        IMainBehaviour? nearest = null;
        var nearestDistance = float.PositiveInfinity;
        foreach (var main in list)
        {
            if (!IsCandidate(main))
                continue;
            var distance = Vector3.DistanceSquared(main.MovementTransform.Position, Main.MovementTransform.Position);
            // Squared distances keep the order without a root: 3 m and 5 m compare as 9 and 25. On
            // a tie the earlier entry wins.
            if (distance < nearestDistance)
                (nearest, nearestDistance) = (main, distance);
        }
        return nearest;
    }

    private bool IsCandidate(IMainBehaviour? main) => IsTargetable(main) && EvaluateMainTags(main!);

    /// <summary>
    /// A hit by a main that can never be targeted, such as a rocket's ability main, does not replace a valid target.
    /// </summary>
    private bool KeepsTargetAfterIndirectHit() =>
        Alive(_lastHittingAttacker)
        && _lastHittingAttacker.TryGetDataSet<AgentTargetableDataSet>() is null
        && IsTargetable(TargetingData.CurrentTarget);

    private static bool IsTargetable(IMainBehaviour? main) =>
        Alive(main) && main.TryGetDataSet<AgentTargetableDataSet>() is { IsTargetable: true };
}
