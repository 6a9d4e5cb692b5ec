/*
 * Finds a variable by key in a blackboard that comes either from a graph input or from the global
 * keeper. IsGlobal decides this in two places: RegisterPorts adds the matching input, and
 * UsedBlackboard reads that input on each access. The base class does the lookup, and the sealed
 * classes only fix the key and value types.
 */
namespace Vantor.Flowix;

/// <summary>Outputs the variable of a key, and its value.</summary>
[GraphInfo(category: "Vantor/CustomVariables", Color = "00ff00")]
public abstract class GetCustomVariable<TKey, TValue>() : CustomVariableNode<TKey, TValue>("Get")
    where TKey : CustomVariableKey<TValue>
{
    /// <summary>Take a global blackboard by "Blackboard Key" in place of the input "IVariableBlackboard".</summary>
    [Serialized]
    public bool IsGlobal;

    /// <summary>
    /// A registration fills just one of these two inputs, which is why both are nullable.
    /// </summary>
    private ValueInput<IVariableBlackboard>? _variableBlackboard;
    private ValueInput<BlackboardKey>? _blackboardKey;

    protected override IVariableBlackboard? UsedBlackboard =>
        IsGlobal ? GlobalBlackboardKeeper.Get(_blackboardKey?.Value) : _variableBlackboard?.Value;

    protected override void RegisterPorts()
    {
        if (IsGlobal)
            _blackboardKey = AddValueInput<BlackboardKey>("Blackboard Key");
        else
            _variableBlackboard = AddValueInput<IVariableBlackboard>("IVariableBlackboard");
        RegisterKeyAndOutputs();
    }

    /// <summary>
    /// Without a blackboard, "Variable" returns the result of the latest lookup, while "Value"
    /// gives the default. A lookup that has a blackboard but no key replaces the remembered
    /// variable with null.
    /// </summary>
    protected override IVariable<TValue>? GetVariable() =>
        UsedBlackboard is { } blackboard ? LookUp(blackboard) : Remembered;
}

public sealed class GetBoolVariable : GetCustomVariable<boolCVK, bool>;

public sealed class GetIntVariable : GetCustomVariable<intCVK, int>;

public sealed class GetFloatVariable : GetCustomVariable<floatCVK, float>;

public sealed class GetStringVariable : GetCustomVariable<stringCVK, string>;

public sealed class GetSceneObjectVariable : GetCustomVariable<SceneObjectCVK, SceneObject>;

public sealed class GetTransformVariable : GetCustomVariable<TransformCVK, Transform>;

public sealed class GetListSceneObjectVariable : GetCustomVariable<IListSceneObjectCVK, IList<SceneObject>>;

public sealed class GetActorVariable : GetCustomVariable<ActorCVK, Actor>;

public sealed class GetCameraVariable : GetCustomVariable<CameraCVK, Camera>;
