namespace Game;

/// <summary>Moves on the ground and, while the enemy's data asks for it, does something else besides.</summary>
public sealed class AgentGroundedBranchState : InitializedMonoStateComponent
{
    [Serialized]
    private VarField<EnemyDataCVK, EnemyData> _enemyData = new();

    [Serialized]
    private MonoStateComponent _movement;

    [Serialized]
    private MonoStateComponent _additiveAbility;

    private readonly Action _update;

    public AgentGroundedBranchState() => _update = OnUpdate;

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
        RegisterUpdate(UpdateMode.Update, _update);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _movement.CheckoutIf(Main, false);
        _additiveAbility.CheckoutIf(Main, false);
        UnregisterUpdate(UpdateMode.Update, _update);
    }

    private void OnUpdate() => _additiveAbility.CheckoutIf(Main, _enemyData.Value is { UseAdditiveAbility: true });
}
