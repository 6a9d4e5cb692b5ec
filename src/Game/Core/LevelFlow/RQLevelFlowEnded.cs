namespace Game;

/// <summary>The level is won, or the mind is knocked out.</summary>
public sealed class RQLevelFlowEnded : MonoStateComponent
{
    [Serialized]
    private VarField<floatCVK, float> _movementSpeedMultiplier = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // A knocked-out player who gets up keeps the speed that he bought.
        _movementSpeedMultiplier.Get(VariableBlackboard);
        if (!RQMainGroups.Player.GetDataSet<OrdynLivingDataSet>().IsDead)
            _movementSpeedMultiplier.Value = 1;
        var data = Main.GetDataSet<LevelFlowDataSet>();
        data.IsEnding = false;
        data.IsEnded = true;
    }
}
