/*
 * Entering a state seeds the chase target from the targeting data and sets ChasingState. Target
 * changes then update it through a subscription until exit clears both. Derived states read it
 * through ChaseTarget, which gives null once the transform is destroyed.
 */
namespace Game;

/// <summary>A mind state that reacts to the current target, or to the last one when there is no current target.</summary>
public abstract class TargetMindState : PathMindState
{
    private AIBehaviourData _behaviourData;
    private Transform? _chaseTarget;

    protected AgentTargetingDataSet Targeting { get; private set; }

    protected Transform? ChaseTarget => Alive(_chaseTarget) ? _chaseTarget : null;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Targeting = Main.GetDataSet<AgentTargetingDataSet>();
        _behaviourData = Main.GetDataSet<AIBehaviourData>();
        _behaviourData.ChasingState = true;
        _chaseTarget = Targeting.CurrentTarget?.MovementTransform;
        // A change to no target keeps the stored transform: after A, then null, the chase still
        // follows A.
        this.Subscribe(
            Targeting,
            (d, h) => d.onCurrentTargetChanged += h,
            (d, h) => d.onCurrentTargetChanged -= h,
            (TargetMindState s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? target) =>
                s._chaseTarget = target?.MovementTransform ?? s._chaseTarget
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _behaviourData.ChasingState = false;
        _chaseTarget = null;
    }
}
