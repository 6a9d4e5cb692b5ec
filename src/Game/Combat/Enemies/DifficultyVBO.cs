namespace Game;

public sealed class DifficultyVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<floatCVK, float> _difficultyFactor = new();

    [Serialized]
    private VariableCreateField<floatCVK, float> _inverseDifficultyFactor = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _difficultyFactor.InstallVariableTo(blackboard);
        _inverseDifficultyFactor.InstallVariableTo(blackboard);
    }
}
