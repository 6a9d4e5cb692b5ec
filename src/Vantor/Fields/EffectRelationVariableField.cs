using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// A variable field for effect states, resolved on one of the effect's mains or along a relation path from it.
/// </summary>
public sealed class EffectRelationVariableField<TKey, T> : BaseVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
{
    /// <summary>The main to start from.</summary>
    [Serialized]
    private EffectRelationVariableField.MainType _byType;

    [Serialized]
    private ExactRelationStackDefinitionSetup _relation;

    [Serialized, Word("default")]
    private T _defaultValue;

    /// <summary>A field that uses its default value stores writes in it.</summary>
    [AllowNull]
    public T Value
    {
        get => (UseDefault ? null : Variable).ValueOr(_defaultValue);
        set
        {
            if (UseDefault && Application.IsPlaying)
                _defaultValue = value!;
            Variable.TryWrite(value);
        }
    }

    /// <param name="fromRelation">Follows the given path, unless the field has its own.</param>
    public IVariable<T>? Get(
        IEffectState effectState,
        bool fromRelation = false,
        ExactRelationStackDefinitionSetup setup = default
    )
    {
        if (!Alive(Key))
            return null;
        if (IsGlobal)
            return GetGlobal();
        if (UseDefault)
            return null;
        var main = _byType switch
        {
            EffectRelationVariableField.MainType.Source => effectState.Source,
            EffectRelationVariableField.MainType.Target => effectState.Target,
            _ => effectState.Main,
        };
        return FromRelation || fromRelation
            ? GetFromRelation(main.ComponentInterfaceAs<IRelationObject>(), FromRelation ? _relation : setup)
            : FindIn(main.Blackboard());
    }

    public IVariable<T>? GetFromRelation(IRelationObject? relationObject, ExactRelationStackDefinitionSetup setup) =>
        FindIn(setup.GetBlackboard(relationObject));

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);
}

public static class EffectRelationVariableField
{
    /// <summary>A participant in an effect. The executor is the main that the effect state runs on.</summary>
    public enum MainType
    {
        Source,
        Target,
        Executor,
    }
}
