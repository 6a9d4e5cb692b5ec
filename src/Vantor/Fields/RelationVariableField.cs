using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>
/// References a variable. Without one, reads return the default, writes are discarded and nothing is logged.
/// </summary>
public class RelationVariableField<TKey, T> : ResolvingVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
{
    [Serialized, Word("default")]
    private T _defaultValue;

    [AllowNull]
    public T Value
    {
        get => Variable.ValueOr(_defaultValue);
        set => Variable.TryWrite(value);
    }

    /// <summary>Resolves and caches the variable according to the options.</summary>
    /// <param name="ignorable">Skips a global or related blackboard that lacks the key.</param>
    public IVariable<T>? Get(
        IVariableBlackboard? localBlackboard,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false,
        bool ignorable = false
    ) => Resolve(localBlackboard, overridingRelation, useOverridingRelation, ignorable);

    /// <summary>Calls <see cref="Get"/> with the main's blackboard, or resolves globally if there is no main.</summary>
    public IVariable<T>? GetByMain(
        IMainBehaviour? mainBehaviour,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false
    ) =>
        Alive(mainBehaviour)
            ? Get(mainBehaviour.MainBlackboard(), overridingRelation, useOverridingRelation)
            : GetGlobal();

    /// <summary>Returns an unresolved copy.</summary>
    public RelationVariableField<TKey, T> Copy() => (RelationVariableField<TKey, T>)CopyUnresolved();

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);
}

/// <summary>A field that several owners can share, including its resolved variable.</summary>
public sealed class RelationVariableFieldRef<TKey, T> : RelationVariableField<TKey, T>
    where TKey : CustomVariableKey<T>;
