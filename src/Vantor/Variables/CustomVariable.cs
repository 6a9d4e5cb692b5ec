/*
 * Holds the state a variable has whatever its value type: lock flag, key, blackboard and write
 * options. CustomVariable<T> adds the value, events and delegators. It tests IsLocked before a
 * plain write, AllMustBeDelegated to choose the write path, and CanSendEqualizeEvents before
 * passing a value to the mirrored variable, so the lock is recorded here but applied there.
 */
namespace Vantor;

/// <summary>Base class of the framework's variables.</summary>
public abstract class CustomVariable : IVariable
{
    [Serialized]
    private bool _isLocked;

    [Serialized]
    private bool _injectFromGlobalBlackboard;

    /// <summary>The key asset that identifies this variable.</summary>
    [Serialized]
    private CustomVariableKey? CustomKey;

    private readonly CallbackList<Action<IVariable>> _lockChanged = new();
    private VariablePseudo PseudoKey;

    /// <summary>The blackboard that holds the variable.</summary>
    public IVariableBlackboard? AssignedBlackboard;

    /// <summary>
    /// When true, the Value setter of CustomVariable&lt;T&gt; goes through the change delegators, a
    /// path that doesn't test the lock.
    /// </summary>
    public bool AllMustBeDelegated { get; set; }

    public bool IsSavedDynamically { get; set; }

    public bool IsCustomVariable => true;

    public bool CanSendEqualizeEvents { get; set; }

    public bool ImportFromGlobalBlackboard
    {
        get => _injectFromGlobalBlackboard;
        set => _injectFromGlobalBlackboard = value;
    }

    public abstract Type ValueType { get; }

    public abstract Type VariableType { get; }

    /// <summary>
    /// In CustomVariable&lt;T&gt; the setter writes the field directly, so the lock, delegators and
    /// change events are all bypassed.
    /// </summary>
    public abstract object? BoxedValue { get; set; }

    public abstract event Action<IVariable> onVariableChanged;

    public event Action<IVariable> onVariableLockChanged
    {
        add => _lockChanged.Add(value);
        remove => _lockChanged.Remove(value);
    }

    public bool IsLocked
    {
        get => _isLocked;
        set
        {
            if (_isLocked == value)
                return;
            // Stored before raising, so a handler that reads IsLocked sees the new state.
            _isLocked = value;
            _lockChanged.Raise(this);
        }
    }

    /// <summary>
    /// The variable's key. A key asset takes precedence over a pseudo key unless it has been destroyed.
    /// </summary>
    public IVariableKeyProvider? AssignedKey
    {
        get => Alive(CustomKey) ? CustomKey : PseudoKey;
        set
        {
            // Each kind of key has its own field; any other value, including null, leaves both as
            // they were.
            if (value is CustomVariableKey key)
                CustomKey = key;
            else if (value is VariablePseudo pseudo)
                PseudoKey = pseudo;
        }
    }

    public virtual void RegisterToFlowix(IVariable variable) { }

    public virtual void RegisterToVantor(IVariable variable) { }

    public abstract void ClearAllDelegators();

    public abstract void RequestValueCheck();

    public abstract bool ContainsContribution(string tag);

    public abstract void RemoveContribution(string tag);
}
