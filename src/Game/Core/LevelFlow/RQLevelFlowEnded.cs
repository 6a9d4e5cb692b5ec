namespace Game;

/// <summary>The level has its result.</summary>
public sealed class RQLevelFlowEnded : MonoStateComponent
{
    [Serialized]
    private VarField<floatCVK, float> _movementSpeedMultiplier = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _movementSpeedMultiplier.Get(VariableBlackboard);
        _movementSpeedMultiplier.Value = 1;
        var data = Main.GetDataSet<LevelFlowDataSet>();
        data.IsEnding = false;
        data.IsEnded = true;
    }
}
