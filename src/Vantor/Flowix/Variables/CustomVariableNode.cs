namespace Vantor.Flowix;

/// <summary>Base of the typed getter and setter nodes: the key input, the lookup and the two outputs.</summary>
public abstract class CustomVariableNode<TKey, TValue>(string verb) : FlowNode
    where TKey : CustomVariableKey<TValue>
{
    protected ValueInput<TKey> _key;

    public override string Title =>
        $"{verb} [{TypeNames.Of(typeof(TValue))}]" + (_key?.Value is { } key ? $"\n[{key.StringID}]" : "");

    protected abstract IVariableBlackboard? UsedBlackboard { get; }

    /// <summary>The result of the latest lookup.</summary>
    protected IVariable<TValue>? Remembered { get; private set; }

    protected void RegisterKeyAndOutputs()
    {
        _key = AddValueInput<TKey>("Key");
        AddValueOutput("Variable", GetVariable);
        AddValueOutput("Value", () => LookUp(UsedBlackboard).ValueOrDefault());
    }

    protected virtual IVariable<TValue>? GetVariable() => LookUp(UsedBlackboard);

    protected IVariable<TValue>? LookUp(IVariableBlackboard? blackboard) =>
        blackboard is null ? null : Remembered = _key.Value?.Get(blackboard);
}
