namespace Game;

/// <summary>Runs a movement state, and an ability state beside it while the enemy data asks for one.</summary>
public sealed class SandrelGroundedBranchState : InitializedMonoStateComponent
{
    [Serialized]
    private VarField<EnemyDataCVK, EnemyData> _enemyData = new();

    [Serialized]
    private MonoStateComponent _movement;

    /// <summary>Keeps running when this state exits.</summary>
    [Serialized]
    private MonoStateComponent _additiveAbility;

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
        this.OnUpdate(s => s.Tick());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _movement.CheckoutExit();
    }

    private void Tick()
    {
        var isWanted = _enemyData.Value.UseAdditiveAbility;
        if (isWanted && !_additiveAbility.IsRunning)
            _additiveAbility.CheckoutEnter(Main);
        else if (!isWanted && _additiveAbility.IsRunning)
            _additiveAbility.CheckoutExit();
    }
}
