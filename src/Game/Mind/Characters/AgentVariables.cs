/*
 * Lets serialized data supply blackboard variables for AgentConditionData and EnemyData. Each
 * overrider holds one field, typed by its key class and its data, and installs it into the
 * blackboard that ApplyOverrides receives.
 */
namespace Game;

public sealed class AgentDataCVK : CustomVariableKey<AgentConditionData>;

public sealed class AgentVariableVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<AgentDataCVK, AgentConditionData> _agentData = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _agentData.InstallVariableTo(blackboard);
}

public sealed class EnemyDataCVK : CustomVariableKey<EnemyData>;

public sealed class EnemyVariableVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<EnemyDataCVK, EnemyData> _enemyData = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _enemyData.InstallVariableTo(blackboard);
}
