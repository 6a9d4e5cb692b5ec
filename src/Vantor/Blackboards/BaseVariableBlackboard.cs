namespace Vantor;

/// <summary>Base class of blackboards on scene objects.</summary>
public abstract class BaseVariableBlackboard : Component, ICustomVariableBlackboard, IVariableBlackboardOwner
{
    /// <summary>Makes the variables available everywhere, under <see cref="_blackboardKey"/>.</summary>
    [Serialized]
    private bool _isGlobal;

    /// <summary>Initializes the blackboard when it is created, and registers it then instead of at its start.</summary>
    [Serialized]
    private bool _globalAtAwake;

    [Serialized]
    private bool _isPersisting;

    [Serialized]
    private bool _handleSavesOnAppQuitAndPause;

    /// <summary>Loads the save file after initialization.</summary>
    [Serialized]
    private bool _handleReadAfterInitialize;

    /// <summary>Identifies a global blackboard and its save file.</summary>
    [Serialized]
    private BlackboardKey? _blackboardKey;

    /// <summary>The object whose overrider components supply the initial values.</summary>
    [Serialized]
    private Transform? _overriderLocation;

    private bool _isRegisteredToGlobal;
    private bool _isLoadPending;

    private bool _isPrepared;

    private protected BaseVariableBlackboard(bool isStored) => Map = new VariableMap(this, isStored);

    /// <summary>Whether the blackboard is registered globally under its key.</summary>
    public bool IsGlobal => _isGlobal;

    public bool IsPersisting => _isPersisting;

    public bool HandleSavesOnAppQuitAndPause => _handleSavesOnAppQuitAndPause;

    public bool HandleReadAfterInitialize => _handleReadAfterInitialize;

    public BlackboardKey? BlackboardKey => _blackboardKey;

    public BBType BlackboardType => BBType.Vantor;

    public bool IsDictionaryCreated => Map.IsBuilt;

    public bool IsOverridesApplied => Map.IsOverridden;

    public Dictionary<IVariableKeyProvider, IVariable> Dictionary => Built.Variables;

    public Dictionary<string, IVariable> StringKeyDictionary => Built.ById();

    public List<IVariable> Variables => [.. Built.Variables.Values];

    public List<VariablePseudo> VariablePseudos => Built.Pseudos();

    IVariableBlackboard IVariableBlackboardOwner.VariableBlackboard => this;

    private protected VariableMap Map { get; }

    private VariableMap Built
    {
        get
        {
            if (!Map.IsBuilt)
                CreateInitialDictionary();
            return Map;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!_globalAtAwake)
            return;
        EnsureGlobalCheck();
        InitializeStandard();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        EnsureGlobalCheck();
    }

    protected override void WhenQuit()
    {
        base.WhenQuit();
        if (_handleSavesOnAppQuitAndPause)
            SaveBlackboardToFile();
    }

    /// <summary>Saves on both pause and resume.</summary>
    protected override void WhenPaused(bool paused)
    {
        base.WhenPaused(paused);
        if (_handleSavesOnAppQuitAndPause)
            SaveBlackboardToFile();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // A replacement under the same key must stay registered, or it would not be saved.
        if (_isRegisteredToGlobal && _isGlobal && ReferenceEquals(GlobalBlackboardKeeper.Get(_blackboardKey), this))
            GlobalBlackboardKeeper.Remove(_blackboardKey!);
    }

    /// <summary>Builds the blackboard and applies its overrides once. The save file is loaded on every call.</summary>
    public void InitializeStandard()
    {
        ApplyOverrideBlackboards();
        _isPrepared = true;
        if (!_handleReadAfterInitialize)
            return;
        LoadBlackboardFromFile();
        _isLoadPending = _isGlobal && !_isRegisteredToGlobal;
    }

    /// <summary>
    /// Initializes the blackboard once. An earlier lookup applies the overrides but does not load the save file.
    /// </summary>
    public void PrepareDataIfNot()
    {
        if (!_isPrepared)
            InitializeStandard();
    }

    /// <summary>
    /// Registers a global blackboard. Loading requires registration, so a load that was attempted earlier is repeated
    /// here.
    /// </summary>
    public void EnsureGlobalCheck()
    {
        if (!_isGlobal || _isRegisteredToGlobal)
            return;
        if (!Alive(_blackboardKey))
        {
            Log.Error($"The global blackboard {Name} has no key", this);
            return;
        }
        GlobalBlackboardKeeper.Add(_blackboardKey, this);
        _isRegisteredToGlobal = true;
        if (!_isLoadPending)
            return;
        _isLoadPending = false;
        LoadBlackboardFromFile();
    }

    public void SaveBlackboardToFile() => VSerialization.PrepareBlackboardSave(_blackboardKey, out _);

    public void LoadBlackboardFromFile() => VSerialization.ReadBlackboardSave(_blackboardKey);

    public virtual void CreateInitialDictionary() { }

    public void ApplyOverrideBlackboards() => Built.OverrideOnce(ApplyOverrides);

    /// <summary>Writes every value of the other blackboard into this one.</summary>
    public void ApplyValueOverrideFromOther(IVariableBlackboard other) => other.OverrideBlackboard(this);

    public void OverrideBlackboard(IVariableBlackboard blackboard) => Built.WriteTo(blackboard);

    public void CreateAdd(IVariableKeyProvider key) => Built.CreateAdd(key);

    public void CreateAdd(string key, Type valueType, object? defaultValue) =>
        Built.CreateAdd(key, valueType, defaultValue);

    public void SetValueOrCreateNewAndSet(string key, Type valueType, object? defaultValue) =>
        Built.Set(key, valueType, defaultValue);

    public void SetValueOrCreateNewAndSet(IVariableKeyProvider key, IVariable variable) => Built.Set(key, variable);

    public void SetValueOrCreateNewAndSet(IVariableKeyProvider key, object? value) => Built.Set(key, value);

    public void ReplaceOrCreateAdd(IVariableKeyProvider key, IVariable variable) => Built.Put(key, variable);

    public void InsertVariable(IVariableKeyProvider key, IVariable variable) => Built.Put(key, variable);

    public void Remove(IVariableKeyProvider key) => Built.Remove(key);

    public bool HasKey(IVariableKeyProvider key, bool withFinders) => Built.HasKey(key, withFinders);

    public IVariable<T>? Get<T>(IVariableKeyProvider<T> key, bool canBeAddedAtRuntime)
    {
        if (Map.IsOverrideDue)
            ApplyOverrideBlackboards();
        return Map.Get(key, canBeAddedAtRuntime);
    }

    public IVariable<T>? Get<T>(string keyId) => Built.Get<T>(keyId);

    public IVariable? GetBoxed(IVariableKeyProvider key) => Built.GetBoxed(key);

    public IVariable? GetBoxed(string keyId) => Built.GetBoxed(keyId);

    private protected abstract void ApplyOverrides();

    private protected void ApplyOverriders(bool log = false)
    {
        foreach (var overrider in VariableBlackboardOverrider.AllOn(_overriderLocation))
        {
            if (log)
                Map.LogOverride(overrider);
            overrider.ApplyOverrides(this);
        }
    }
}
