/*
 * Keeps the movement state entered for its own whole stay, and decides in each update whether the
 * additive ability should run. Both sub-states are initialized together with this one.
 */
namespace Game;

/// <summary>Runs a movement state, plus an additive ability while the enemy data requests it.</summary>
public class AgentGroundedBranchState : InitializedMonoStateComponent
{
    [Serialized]
    private VarField<EnemyDataCVK, EnemyData> _enemyData = new();

    [Serialized]
    private MonoStateComponent _movement;

    [Serialized]
    private MonoStateComponent _additiveAbility;

    /// <summary>
    /// If a subclass returns false, an ability still running at the exit is left entered, and the
    /// code that entered it no longer ends it there.
    /// </summary>
    protected virtual bool StopsAbilityOnExit => true;

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _movement.TryInitializeIfInitializedSubState(pool);
        _additiveAbility.TryInitializeIfInitializedSubState(pool);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _enemyData.Get(VariableBlackboard);
        _movement.CheckoutEnter(Main);
        this.OnUpdate(s => s.OnUpdate());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _movement.CheckoutIf(Main, false);
        if (StopsAbilityOnExit)
            _additiveAbility.CheckoutIf(Main, false);
    }

    /// <summary>
    /// Missing enemy data fails the pattern and so counts as no request.
    /// </summary>
    private void OnUpdate() => _additiveAbility.CheckoutIf(Main, _enemyData.Value is { UseAdditiveAbility: true });
}
