using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>A variable field for data assets. The start of its relation path is passed to each lookup.</summary>
public sealed class AssetRelationVariableField<TKey, T> : BaseVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    private T _defaultValue;

    [Serialized]
    private ExactRelationStackDefinitionSetup _relationStackDefiner;

    /// <summary>While there is no variable, reads return the default and writes are discarded.</summary>
    [AllowNull]
    public T Value
    {
        get => Variable.ValueOr(_defaultValue);
        set => Variable.TryWrite(value);
    }

    public IVariable<T>? Get(IVariableBlackboard? localBlackboard, IRelationObject? relationObject) =>
        !Alive(Key) ? null
        : IsGlobal ? GetGlobal()
        : FromRelation ? GetFromRelation(relationObject)
        : FindIn(localBlackboard);

    public IVariable<T>? GetFromRelation(IRelationObject? relationObject) =>
        FindIn(_relationStackDefiner.GetBlackboard(relationObject));

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);
}
