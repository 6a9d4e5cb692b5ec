/*
 * Gives a blackboard asset its variable operations by forwarding them to a VariableMap. Members
 * reach the map through Built, which first has the variables created if needed; applying overrides
 * is a separate step, run through OverrideOnce. InitializeStandard does both and then registers a
 * global blackboard. Subclasses fill the map in CreateInitialDictionary and supply the overrides
 * in ApplyOverrides.
 */
namespace Vantor;

/// <summary>Base class of blackboard assets. All references share one set of variables for the whole session.</summary>
public abstract class BaseScriptableVariableBlackboard : DataAsset, ICustomVariableBlackboard
{
    /// <summary>Initializes at startup, if the asset is in the resource blackboards folder.</summary>
    [Serialized]
    private bool _initializedResource;

    [Serialized]
    private bool _isGlobal;

    /// <summary>
    /// Needed only when _isGlobal is set; without it, InitializeStandard logs an error and does not
    /// register the asset.
    /// </summary>
    [Serialized]
    private BlackboardKey? _globalKey;

    private protected BaseScriptableVariableBlackboard(bool isStored) => Map = new VariableMap(this, isStored);

    /// <summary>Whether it is initialized at startup, provided that it is in the resource blackboards folder.</summary>
    public bool InitializedResource => _initializedResource;

    public bool IsGlobal => _isGlobal;

    public BBType BlackboardType => BBType.Vantor;

    public bool IsDictionaryCreated => Map.IsBuilt;

    public bool IsOverridesApplied => Map.IsOverridden;

    public Dictionary<IVariableKeyProvider, IVariable> Dictionary => Built.Variables;

    public Dictionary<string, IVariable> StringKeyDictionary => Built.ById();

    /// <summary>
    /// Creates a new list on each call, so adding to it does not add a variable.
    /// </summary>
    public List<IVariable> Variables => [.. Built.Variables.Values];

    public List<VariablePseudo> VariablePseudos => Built.Pseudos();

    private protected VariableMap Map { get; }

    /// <summary>
    /// Builds on first use, so a caller need not initialize the asset first. It asks only for
    /// building, not for overrides.
    /// </summary>
    private VariableMap Built
    {
        get
        {
            EnsureDictionary();
            return Map;
        }
    }

    public void EnsureDictionary()
    {
        if (!Map.IsBuilt)
            CreateInitialDictionary();
    }

    /// <summary>
    /// Builds the blackboard and applies its overrides once. A global blackboard is registered on every call.
    /// </summary>
    public virtual void InitializeStandard()
    {
        // Comes before registration, so that a global lookup does not meet values that are still
        // to be overridden.
        ApplyOverrideBlackboards();
        if (!_isGlobal)
            return;
        if (Alive(_globalKey))
            GlobalBlackboardKeeper.Add(_globalKey, this);
        else
            Log.Error($"The global blackboard {Name} has no key", this);
    }

    public void SaveBlackboardToFile() => Log.Info("Not supported yet", this);

    public void LoadBlackboardFromFile() => Log.Info("Not supported yet", this);

    /// <summary>
    /// Does nothing here: a subclass has to build the map, or Built returns it unbuilt.
    /// </summary>
    public virtual void CreateInitialDictionary() { }

    public void ApplyOverrideBlackboards() => Built.OverrideOnce(ApplyOverrides);

    /// <summary>Writes every value of the other blackboard into this one.</summary>
    public void ApplyValueOverrideFromOther(IVariableBlackboard other) => other.OverrideBlackboard(this);

    /// <summary>
    /// Writes in the opposite direction, from this blackboard into the argument.
    /// </summary>
    public void OverrideBlackboard(IVariableBlackboard blackboard) => Built.WriteTo(blackboard);

    public void CreateAdd(IVariableKeyProvider key) => Built.CreateAdd(key);

    public void CreateAdd(string key, Type valueType, object? defaultValue) =>
        Built.CreateAdd(key, valueType, defaultValue);

    public void SetValueOrCreateNewAndSet(string key, Type valueType, object? defaultValue) =>
        Built.Set(key, valueType, defaultValue);

    public void SetValueOrCreateNewAndSet(IVariableKeyProvider key, IVariable variable) => Built.Set(key, variable);

    public void SetValueOrCreateNewAndSet(IVariableKeyProvider key, object? value) => Built.Set(key, value);

    public void ReplaceOrCreateAdd(IVariableKeyProvider key, IVariable variable) => Built.Put(key, variable);

    /// <summary>
    /// Differs from ReplaceOrCreateAdd by calling OnDictionaryUpdate, once the variable is in
    /// place.
    /// </summary>
    public void InsertVariable(IVariableKeyProvider key, IVariable variable)
    {
        Built.Put(key, variable);
        OnDictionaryUpdate();
    }

    public void Remove(IVariableKeyProvider key) => Built.Remove(key);

    public bool HasKey(IVariableKeyProvider key, bool withFinders) => Built.HasKey(key, withFinders);

    public IVariable<T>? Get<T>(IVariableKeyProvider<T> key, bool canBeAddedAtRuntime)
    {
        // A lookup may come before InitializeStandard. Applying due overrides here keeps it from
        // returning a value that is about to be replaced. The lookups below go through Built and
        // do not make this check.
        if (Map.IsOverrideDue)
            ApplyOverrideBlackboards();
        return Map.Get(key, canBeAddedAtRuntime);
    }

    public IVariable<T>? Get<T>(string keyId) => Built.Get<T>(keyId);

    public IVariable? GetBoxed(IVariableKeyProvider key) => Built.GetBoxed(key);

    public IVariable? GetBoxed(string keyId) => Built.GetBoxed(keyId);

    /// <summary>Called after a variable is inserted.</summary>
    protected virtual void OnDictionaryUpdate() { }

    /// <summary>
    /// Called through OverrideOnce, when the map is already built.
    /// </summary>
    private protected abstract void ApplyOverrides();
}
