using System.Diagnostics;

namespace Vantor;

/// <summary>A blackboard's variables by key and by ID, with the logic shared by all blackboard types.</summary>
/// <remarks>
/// IDs are unique within a blackboard: a new key whose ID is already in use is treated as the existing key.
/// </remarks>
internal sealed class VariableMap
{
    private readonly ICustomVariableBlackboard _owner;
    private readonly bool _isStored;
    private readonly Dictionary<string, IVariableKeyProvider> _keys = [];
    private readonly FinderSearch _finders;
    private bool _isBuilding;
    private bool _isOverriding;

    /// <summary>
    /// A stored (serialized) blackboard owns its variables: it copies values instead of sharing variables, and lookups
    /// never create any.
    /// </summary>
    public VariableMap(ICustomVariableBlackboard owner, bool isStored) =>
        (_owner, _isStored, IsBuilt, _finders) = (owner, isStored, isStored, new(owner));

    public Dictionary<IVariableKeyProvider, IVariable> Variables { get; } = [];

    public bool IsBuilt { get; private set; }

    public bool IsOverridden { get; private set; }

    /// <summary>True if the overrides must be applied before a lookup; always false for a stored blackboard.</summary>
    public bool IsOverrideDue => !IsOverridden && !_isStored;

    /// <summary>Adds the initial variables once. Reentrant reads see an empty blackboard.</summary>
    public void BuildOnce(
        IReadOnlyList<IVariableFinder> finders,
        Func<Dictionary<IVariableKeyProvider, IVariable>> createVariables
    )
    {
        if (IsBuilt || _isBuilding)
            return;
        _isBuilding = true;
        try
        {
            _finders.Use(finders);
            PutAll(createVariables());
            IsBuilt = true;
        }
        finally
        {
            _isBuilding = false;
        }
    }

    /// <summary>
    /// Applies the overrides once, after the map is built. Reentrant lookups see the values applied so far.
    /// </summary>
    public void OverrideOnce(Action applyOverrides)
    {
        if (!IsBuilt || IsOverridden || _isOverriding)
            return;
        _isOverriding = true;
        try
        {
            applyOverrides();
            IsOverridden = true;
        }
        finally
        {
            _isOverriding = false;
        }
    }

    /// <summary>Writes the values of other blackboards into this one; later ones take precedence.</summary>
    public void TakeFrom(List<CustomVariableBlackboard> blackboards, bool log)
    {
        foreach (var blackboard in blackboards)
        {
            if (!Alive(blackboard))
                continue;
            blackboard.ApplyOverrideBlackboards();
            blackboard.OverrideBlackboard(_owner);
            if (log)
                LogOverride(blackboard);
        }
    }

    public void LogOverride(Component source) =>
        Log.Info($"{source.GetType().Name} Overrider applied to {_owner.Name}", _owner);

    /// <summary>The error in stored variables that don't hold their key's type; null if there is none.</summary>
    public static string? ContentError(Dictionary<IVariableKeyProvider, IVariable> variables) =>
        variables
            .Select(static pair => (Key: pair.Key, Type: pair.Value?.ValueType))
            .Where(static stored => stored.Type != stored.Key.ValueType)
            .Select(static stored =>
                $"{stored.Key.VariableID} holds {TypeNames.Of(stored.Key.ValueType)}, not "
                + (stored.Type is null ? "null" : TypeNames.Of(stored.Type))
            )
            .FirstOrDefault();

    /// <summary>A key without an ID is logged and skipped.</summary>
    public void PutAll(Dictionary<IVariableKeyProvider, IVariable> variables)
    {
        foreach (var (key, variable) in variables)
        {
            if (string.IsNullOrEmpty(key.VariableID))
                Log.Error("ID should not be null " + (key as CustomVariableKey), key as CustomVariableKey);
            else
                Put(key, variable);
        }
    }

    /// <summary>
    /// Adopts deserialized variables and restores their key and blackboard, which are not serialized.
    /// </summary>
    public void Restore(Dictionary<IVariableKeyProvider, IVariable> variables)
    {
        Clear();
        PutAll(variables);
        foreach (var (key, variable) in Variables)
        {
            if (variable is not CustomVariable custom)
                continue;
            custom.AssignedBlackboard = _owner;
            custom.AssignedKey = key;
        }
    }

    public void Clear()
    {
        Variables.Clear();
        _keys.Clear();
    }

    public void CreateAdd(IVariableKeyProvider key)
    {
        if (Contains(key))
            Log.Info($"Already added {key}", _owner);
        else if (key is CustomVariableKey)
            Create(key, key.ValueType);
        else
            CreateAdd(key.VariableID, key.ValueType, null);
    }

    public void CreateAdd(string id, Type valueType, object? defaultValue)
    {
        if (_keys.ContainsKey(id))
        {
            Log.Info("Already added " + id, _owner);
            return;
        }
        var variable = Create(new VariablePseudo(id, valueType), valueType);
        if (defaultValue is not null)
            variable.BoxedValue = defaultValue;
    }

    public void Set(string id, Type valueType, object? value)
    {
        if (_keys.TryGetValue(id, out var key))
            Variables[key].BoxedValue = value;
        else
            CreateAdd(id, valueType, value);
    }

    public void Set(IVariableKeyProvider key, IVariable variable)
    {
        if (_isStored || Contains(key))
            Set(key, variable.BoxedValue);
        else
            Put(key, variable);
    }

    public void Set(IVariableKeyProvider key, object? value)
    {
        if (!Contains(key))
            CreateAdd(key);
        if (Locate(key) is { } variable)
            variable.BoxedValue = value;
        else
            Log.Error(key.VariableID + " doesn't have variable initialized", _owner);
    }

    /// <summary>Stores this variable instance under the key, replacing any existing one.</summary>
    public void Put(IVariableKeyProvider key, IVariable variable)
    {
        if (!Variables.ContainsKey(key) && !_keys.TryAdd(key.VariableID, key))
            key = _keys[key.VariableID];
        Variables[key] = variable;
        AssertKeys();
    }

    /// <summary>Only stored blackboards support removal.</summary>
    public void Remove(IVariableKeyProvider key)
    {
        if (!_isStored)
            return;
        if (!Variables.Remove(key))
            Log.Error($"Key {key.VariableID} doesn't exist!", _owner);
        else if (!_keys.Remove(key.VariableID))
            _keys.RemoveWithValues(mapped => ReferenceEquals(mapped, key));
        AssertKeys();
    }

    public bool HasKey(IVariableKeyProvider key, bool withFinders) =>
        Variables.ContainsKey(key) || (withFinders && _finders.HasKey(key));

    public IVariable<T>? Get<T>(IVariableKeyProvider<T> key, bool canBeAddedAtRuntime)
    {
        if (Variables.TryGetValue(key, out var own))
            return own as IVariable<T>;
        if (_finders.Find(key, out var found))
            return found;
        if (canBeAddedAtRuntime && !_isStored)
        {
            if (!Contains(key))
                Put(key, key.CreateVariable(default!));
            return Locate(key) as IVariable<T>;
        }
        ReportMissing(key);
        return null;
    }

    public IVariable<T>? Get<T>(string id)
    {
        if (!_keys.TryGetValue(id, out var key))
            Log.Error($"No key has the id {id} in {_owner.Name}", _owner);
        else if (key is IVariableKeyProvider<T> typed)
            return _owner.Get(typed, false);
        else
            Log.Error($"Type mismatched key type = {key.ValueType} generic = {typeof(T)}", _owner);
        return null;
    }

    public IVariable? GetBoxed(IVariableKeyProvider key)
    {
        if (Variables.TryGetValue(key, out var variable))
            return variable;
        Log.Error(key.VariableID, _owner);
        return null;
    }

    public IVariable? GetBoxed(string id) => _keys.TryGetValue(id, out var key) ? Variables[key] : null;

    public Dictionary<string, IVariable> ById() =>
        Variables.ToDictionary(pair => pair.Key.VariableID, pair => pair.Value);

    public List<VariablePseudo> Pseudos() =>
        [.. Variables.Keys.Select(key => new VariablePseudo(key.VariableID, key.ValueType))];

    /// <summary>Iterates over a copy because the target may be this blackboard.</summary>
    public void WriteTo(IVariableBlackboard target)
    {
        foreach (var (key, variable) in Variables.ToArray())
            target.SetValueOrCreateNewAndSet(key, variable);
    }

    /// <summary>Every variable can be found by its key's ID, and every ID leads to a variable.</summary>
    [Conditional("DEBUG")]
    private void AssertKeys()
    {
        Debug.Assert(_keys.Count == Variables.Count, $"{_owner.Name} has keys without an ID of their own");
        foreach (var (id, key) in _keys)
            Debug.Assert(Variables.ContainsKey(key), $"{_owner.Name} has no variable for {id}");
    }

    private bool Contains(IVariableKeyProvider key) => Variables.ContainsKey(key) || _keys.ContainsKey(key.VariableID);

    private IVariable? Locate(IVariableKeyProvider key) =>
        Variables.TryGetValue(key, out var variable) ? variable : GetBoxed(key.VariableID);

    private CustomVariable Create(IVariableKeyProvider key, Type valueType)
    {
        var variable = BlackboardVariableKinds.Create(valueType);
        variable.AssignedBlackboard = _owner;
        variable.AssignedKey = key;
        Put(key, variable);
        return variable;
    }

    private void ReportMissing(IVariableKeyProvider key)
    {
        var (location, operation) =
            _isStored ? (_owner.ToString(), "Get()")
            : _owner is Component component
                ? ($"{_owner.Name} with parent {component.Transform.Parent?.Name}", "Get(IVariableKeyProvider<T> key)")
            : (_owner.Name, "Get(IVariableKeyProvider<T> key)");
        Log.Error(
            $"Key = {key.VariableID} not contained in {location} this was a required {operation} operation.",
            _owner
        );
    }
}
