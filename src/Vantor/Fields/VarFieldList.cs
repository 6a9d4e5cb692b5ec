namespace Vantor;

/// <summary>A list of fields that are resolved together.</summary>
public sealed class VarFieldList<TKey, T>
    where TKey : CustomVariableKey<T>
{
    [Serialized]
    public List<VarField<TKey, T>> List = [];

    public void Get(IVariableBlackboard? localBlackboard)
    {
        for (var i = 0; i < List.Count; i++)
            List[i].Get(localBlackboard);
    }
}
