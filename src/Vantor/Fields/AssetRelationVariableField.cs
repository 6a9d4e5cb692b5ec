using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>A field for data assets: the object that its relation path starts from comes with each look.</summary>
public sealed class AssetRelationVariableField<TKey, T> : BaseVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    private T _defaultValue = default!;

    [Serialized]
    private ExactRelationStackDefinitionSetup _relationStackDefiner;

    /// <summary>The default while there is no variable; writes then get lost.</summary>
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
