namespace Game;

/// <summary>Declares the list of levels that the level loop plays.</summary>
public sealed class MainFSMDefaultVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<ILevelListConfigCVK, ILevelListConfig, LevelListConfig> _levelConfig = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        _levelConfig.InstallVariableTo(blackboard);
}
