/*
 * Lets a component hold either a value of its own or a link to a blackboard variable behind the
 * single Value property. Get looks the key up in a blackboard and caches what it finds; while
 * nothing is cached, Value reads and writes the field's own default. The owner therefore calls Get
 * before relying on the shared variable, and again if the blackboard changes. Copy passes the
 * settings to another owner without the cached link.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Names one variable of a component and remembers it once found. Owned by one object: to hand it on, <see cref="Copy"/> it.</summary>
public class VarField<TKey, T>
    where TKey : CustomVariableKey<T>
{
    [Serialized]
    public TKey? Key;

    [Serialized]
    public VariableFieldOptions Options;

    [Serialized]
    public bool ContributionIntended;

    /// <summary>
    /// Backs Value while no variable is linked. Writes made in that time land here, so Copy passes
    /// on the latest such value.
    /// </summary>
    [Serialized]
    private T _defaultValue = default!;

    [Serialized]
    public ActorCVK? ActorCVK;

    [Serialized]
    public IMainBehaviourCVK? MainCVK;

    [Serialized]
    public BlackboardKey? BlackboardKey;

    [Serialized]
    private RelationStackDefinition? _relationStackDefiner;

    /// <summary>
    /// Replaced on every call of Get, so a lookup that finds nothing also drops the earlier link.
    /// </summary>
    private IVariable<T>? _variable;

    public VarField() { }

    public VarField(T defaultValue)
        : this(VariableFieldOptions.Direct, defaultValue) { }

    public VarField(T defaultValue, bool contributionIntended)
        : this(VariableFieldOptions.Direct, defaultValue) => ContributionIntended = contributionIntended;

    public VarField(VariableFieldOptions options) => Options = options;

    public VarField(VariableFieldOptions options, T defaultValue) => (Options, _defaultValue) = (options, defaultValue);

    /// <summary>
    /// Options is a set of bits, so several of these properties can be true together: Direct |
    /// CanBeNull turns on both UseDefault and CanBeNull.
    /// </summary>
    public bool FromRelation => (Options & VariableFieldOptions.FromRelation) != 0;

    public bool IsGlobal => (Options & VariableFieldOptions.Global) != 0;

    public bool UseDefault => (Options & VariableFieldOptions.Direct) != 0;

    public bool ByActorCVK => (Options & VariableFieldOptions.ByActor) != 0;

    public bool ByMainCVK => (Options & VariableFieldOptions.ByMain) != 0;

    public bool IntentionalNull => (Options & VariableFieldOptions.IntentionalNull) != 0;

    public bool CanBeAddedAtRuntime => (Options & VariableFieldOptions.CanBeAddedAtRuntime) != 0;

    public bool CanBeNull => (Options & VariableFieldOptions.CanBeNull) != 0;

    /// <summary>The variable found last.</summary>
    public IVariable<T>? Variable => _variable;

    [AllowNull]
    public T Value
    {
        // Tests whether a variable is linked, not what it holds: a linked variable whose value is
        // null gives null, not the default.
        get => _variable is null ? _defaultValue : _variable.Value;
        set
        {
            // A write goes to one place only. If 7 is written while unlinked and Get then finds a
            // variable holding 3, Value becomes 3 and the 7 stays in the default.
            if (_variable is null)
                _defaultValue = value!;
            else
                _variable.Value = value;
        }
    }

    public event Action<T> onVariableValueChanged
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    /// <summary>Carries the old value, then the new one.</summary>
    public event Action<T, T> onValueChanged
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    /// <summary>Finds the variable as the options say and remembers it.</summary>
    public IVariable<T>? Get(
        IVariableBlackboard? localBlackboard,
        IRelationObject? overridingRelation = null,
        bool useOverridingRelation = false,
        bool ignorable = false
    ) => _variable = Key?.Get(localBlackboard);

    public IVariable<T>? GetFromRelation(bool ignorable) => throw new NotImplementedException();

    public IVariable<T>? GetFromRelation(IRelationObject relationObject, RelationKey[] relationStack) =>
        throw new NotImplementedException();

    public IVariable<T>? GetGlobal(EngineObject? requestingObject = null) => throw new NotImplementedException();

    /// <summary>The authored values, with nothing found yet.</summary>
    public VarField<TKey, T> Copy() =>
        new(Options, _defaultValue)
        {
            Key = Key,
            ContributionIntended = ContributionIntended,
            ActorCVK = ActorCVK,
            MainCVK = MainCVK,
            BlackboardKey = BlackboardKey,
            _relationStackDefiner = _relationStackDefiner,
        };
}
