using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>References a local, global or actor variable. Without one, it reads and writes its default value.</summary>
public class VariableField<TKey, T, TDefault> : ResolvingVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
    where TDefault : T
{
    [Serialized, Word("default")]
    private TDefault? _defaultValue;

    /// <summary>Resolves globally regardless of the options.</summary>
    [Serialized]
    private bool _forceGlobal;

    public VariableField() { }

    public VariableField(bool forceGlobal) => _forceGlobal = forceGlobal;

    public TDefault? DefaultValue
    {
        get => _defaultValue;
        set => _defaultValue = value;
    }

    public override bool IsGlobal => base.IsGlobal || _forceGlobal;

    /// <summary>
    /// The variable's value, or the default. Writing a value that is not a <typeparamref name="TDefault"/> clears the
    /// default.
    /// </summary>
    [AllowNull]
    public T Value
    {
        get => (UseDefault ? null : Variable).ValueOr(_defaultValue!);
        set
        {
            if (!(UseDefault ? null : Variable).TryWrite(value))
                _defaultValue = value is TDefault typed ? typed : default;
        }
    }

    /// <summary>
    /// Whether to keep the previous variable, without logging, when the global blackboard lacks the key.
    /// </summary>
    protected virtual bool KeepsLastGlobal => false;

    public IVariable<T>? Get(IVariableBlackboard? localBlackboard) =>
        UseDefault ? null : Resolve(localBlackboard, null, false, ignorable: KeepsLastGlobal && !ByActorCVK);

    /// <summary>
    /// Reads the value from an actor, bypassing the cached variable. Returns the type's default if the main is not an
    /// actor.
    /// </summary>
    public T? GetValue(IMainBehaviour? mainBehaviour) => Alive(Key) ? Key.GetValue(mainBehaviour) : default;

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);

    protected override IVariable<T>? ResolveLocal(IVariableBlackboard local, bool ignorable) =>
        FindIn(ByActorCVK ? ActorIn(local).Blackboard() : local);

    protected override IVariable<T>? WithoutGlobal() => KeepsLastGlobal ? Variable : null;

    protected override void LogMissingGlobal() { }
}

/// <summary>The common form, in which the default has the variable's own type.</summary>
public sealed class VariableField<TKey, T> : VariableField<TKey, T, T>
    where TKey : CustomVariableKey<T>
{
    public VariableField() { }

    public VariableField(bool forceGlobal)
        : base(forceGlobal) { }

    protected override bool KeepsLastGlobal => true;
}
