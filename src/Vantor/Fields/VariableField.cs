using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Names one variable near its owner, globally, or at an actor; its default quietly stands in and can be written.</summary>
public class VariableField<TKey, T, TDefault> : ResolvingVariableField<TKey, IVariable<T>>
    where TKey : CustomVariableKey<T>
    where TDefault : T
{
    [Serialized, Word("default")]
    private TDefault? _defaultValue;

    /// <summary>Global whatever the options say.</summary>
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

    /// <summary>The variable's value, or the default. A default of a narrower type is emptied by a value that doesn't fit.</summary>
    [AllowNull]
    public T Value
    {
        get => (UseDefault ? null : Variable).ValueOr(_defaultValue!);
        set
        {
            if (!(UseDefault ? null : Variable).TryWrite(value))
                _defaultValue = value is TDefault fitting ? fitting : default;
        }
    }

    /// <summary>Whether a global blackboard that lacks the key leaves the variable found before, without a word.</summary>
    protected virtual bool KeepsLastGlobal => false;

    public IVariable<T>? Get(IVariableBlackboard? localBlackboard) =>
        UseDefault ? null : Resolve(localBlackboard, null, false, ignorable: KeepsLastGlobal && !ByActorCVK);

    /// <summary>The value at an actor, apart from the variable that the field found; the type's default for other mains.</summary>
    public T? GetValue(IMainBehaviour? mainBehaviour) => Alive(Key) ? Key.GetValue(mainBehaviour) : default;

    protected override IVariable<T>? Find(TKey key, IVariableBlackboard blackboard) => key.Get(blackboard);

    protected override IVariable<T>? ResolveLocal(IVariableBlackboard local, bool ignorable) =>
        FindIn(ByActorCVK ? ActorIn(local).Blackboard() : local);

    protected override IVariable<T>? WithoutGlobal() => KeepsLastGlobal ? Variable : null;

    protected override void LogMissingGlobal() { }
}

/// <summary>The usual form: the default has the variable's own type.</summary>
public sealed class VariableField<TKey, T> : VariableField<TKey, T, T>
    where TKey : CustomVariableKey<T>
{
    public VariableField() { }

    public VariableField(bool forceGlobal)
        : base(forceGlobal) { }

    protected override bool KeepsLastGlobal => true;
}
