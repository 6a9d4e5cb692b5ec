namespace Vantor.Flowix;

/// <summary>A node that looks a variable up by key in a blackboard, on every use.</summary>
public abstract class KeyedVariableNode<T> : FlowNode
{
    private ValueInput<IVariableBlackboard> _blackboard;
    private ValueInput<IVariableKeyProvider<T>> _customVariableKey;

    protected override void RegisterPorts()
    {
        _blackboard = AddValueInput<IVariableBlackboard>("Variable Blackboard");
        _customVariableKey = AddValueInput<IVariableKeyProvider<T>>("Custom Variable Key");
    }

    protected IVariable<T>? FindVariable() => _customVariableKey.Value?.Get(_blackboard.Value);
}
