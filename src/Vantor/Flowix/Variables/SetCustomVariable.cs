/*
 * Offers three flow inputs that change the blackboard entry of a key, each with its own output.
 * "Set Value" assigns to the variable that the base class looks up, "Set Variable" puts another
 * variable object under the key, and "Set Or Create" hands the bare value to the blackboard. When
 * something they need is missing they change nothing but still call their output, so later nodes
 * cannot tell the difference.
 */
namespace Vantor.Flowix;

/// <summary>Writes the variable of a key, replaces it, or creates it.</summary>
[GraphInfo(category: "Vantor/CustomVariables", Color = "ff0000")]
public abstract class SetCustomVariable<TKey, TValue>() : CustomVariableNode<TKey, TValue>("Set")
    where TKey : CustomVariableKey<TValue>
{
    private ValueInput<IVariableBlackboard> _variableBlackboard;
    private ValueInput<TValue> _setValue;
    private ValueInput<IVariable<TValue>> _setVariable;
    private FlowOutput _outSetValue;
    private FlowOutput _outSetVariable;
    private FlowOutput _outSetOrCreate;

    protected override IVariableBlackboard? UsedBlackboard => _variableBlackboard.Value;

    protected override void RegisterPorts()
    {
        _outSetValue = AddFlowOutput("Out Set Value");
        _outSetVariable = AddFlowOutput("Out Set Variable");
        _outSetOrCreate = AddFlowOutput("Out Set Or Create");
        _setValue = AddValueInput<TValue>("Value Set");
        _setVariable = AddValueInput<IVariable<TValue>>("Variable Set");
        AddFlowInput("Set Value", SetValue);
        AddFlowInput("Set Variable", SetVariable);
        AddFlowInput("Set Or Create", SetOrCreate);
        _variableBlackboard = AddValueInput<IVariableBlackboard>("IVariableBlackboard");
        RegisterKeyAndOutputs();
    }

    private void SetValue(FlowContext flow)
    {
        // The lookup is made anew on each call and does not fall back to the remembered variable.
        // WriteFrom skips a null result, so this input never creates an entry.
        GetVariable().WriteFrom(_setValue);
        _outSetValue.Call(flow);
    }

    private void SetVariable(FlowContext flow)
    {
        // All three are required: a null "Variable Set" leaves the existing entry alone and does
        // not clear it.
        if (UsedBlackboard is { } blackboard && _key.Value is { } key && _setVariable.Value is { } variable)
            blackboard.ReplaceOrCreateAdd(key, variable);
        _outSetVariable.Call(flow);
    }

    // A framework blackboard stores the value without notifying listeners.
    private void SetOrCreate(FlowContext flow)
    {
        // The value is not checked, unlike the blackboard and the key, so a null is passed on.
        if (UsedBlackboard is { } blackboard && _key.Value is { } key)
            blackboard.SetValueOrCreateNewAndSet(key, (object?)_setValue.Value);
        _outSetOrCreate.Call(flow);
    }
}

public sealed class SetBoolVariable : SetCustomVariable<boolCVK, bool>;

public sealed class SetIntVariable : SetCustomVariable<intCVK, int>;

public sealed class SetFloatVariable : SetCustomVariable<floatCVK, float>;

public sealed class SetStringVariable : SetCustomVariable<stringCVK, string>;

public sealed class SetSceneObjectVariable : SetCustomVariable<SceneObjectCVK, SceneObject>;

public sealed class SetTransformVariable : SetCustomVariable<TransformCVK, Transform>;

public sealed class SetListSceneObjectVariable : SetCustomVariable<IListSceneObjectCVK, IList<SceneObject>>;
