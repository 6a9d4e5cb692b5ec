using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Names one variable and quietly reads its default while there is none. Writes then get lost.</summary>
public class RelationVariableField<TKey, T> : ResolvingVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    private T _defaultValue = default!;

    [AllowNull]
    public T Value
    {
        get => Variable.ValueOr(_defaultValue);
        set => Variable.TryWrite(value);
    }

    /// <summary>Finds the variable as the options say and remembers it.</summary>
    /// <param name="ignorable">A global or related blackboard that lacks the key is left alone.</param>
    public IVariable<T>? Get(
        IVariableBlackboard? localBlackboard,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false,
        bool ignorable = false
    ) => Resolve(localBlackboard, overridingRelation, useOverridingRelation, ignorable);

    /// <summary>As <see cref="Get"/> on the main's blackboard, or globally without a main.</summary>
    public IVariable<T>? GetByMain(
        IMainBehaviour? mainBehaviour,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false
    ) =>
        Alive(mainBehaviour)
            ? Get(mainBehaviour.MainBlackboard(), overridingRelation, useOverridingRelation)
            : GetGlobal();

    /// <summary>The authored values, with nothing found yet.</summary>
    public RelationVariableField<TKey, T> Copy() => (RelationVariableField<TKey, T>)CopyUnresolved();

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);
}

/// <summary>A field that several holders may share, with what it found.</summary>
public sealed class RelationVariableFieldRef<TKey, T> : RelationVariableField<TKey, T>
    where TKey : CustomVariableKey<T>;
