/*
 * Looks a variable up by blackboard and key, and ends with success only if it found one.
 */
using Vantor;

namespace Drevno.Taskflow;

/// <summary>Stores a global blackboard's variable, not its value, in a graph variable.</summary>
[GraphInfo(category: "Variable")]
public sealed class GetBlackboardVariable : ActionTask
{
    [Serialized]
    public BlackboardKey? Blackboard;

    [Serialized]
    public CustomVariableKey? VariableKey;

    [Serialized]
    public BoundParameter<object> SetValue = new();

    protected override void OnExecute()
    {
        var variable = VariableKey is null ? null : GlobalBlackboardKeeper.GetVariableBoxed(Blackboard, VariableKey);
        // On a miss the graph variable keeps its former content, so only the task's result tells
        // the two apart.
        if (variable is not null)
            SetValue.Value = variable;
        EndAction(variable is not null);
    }
}
