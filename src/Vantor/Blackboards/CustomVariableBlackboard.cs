namespace Vantor;

/// <summary>
/// Starts with the variables from <see cref="CreateBlackboard"/>, applies values from other blackboards and overriders,
/// and resolves unknown keys through its finders.
/// </summary>
public abstract class CustomVariableBlackboard : BaseVariableBlackboard
{
    [Serialized]
    private List<VariableFinder> _variableFinders = [];

    /// <summary>Blackboards whose values are written into this one, in order.</summary>
    [Serialized]
    private List<CustomVariableBlackboard> _overrideBlackboards = [];

    protected CustomVariableBlackboard()
        : base(isStored: false) { }

    public bool IsInitialized => IsDictionaryCreated;

    public override void CreateInitialDictionary() => Map.BuildOnce(_variableFinders, CreateBlackboard);

    /// <summary>Adds a variable created by the key.</summary>
    public void AddAndCreate<T>(IVariableKeyProvider<T> key, T value) => InsertVariable(key, key.CreateVariable(value));

    /// <summary>Returns the initial variables.</summary>
    protected abstract Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard();

    private protected override void ApplyOverrides()
    {
        Map.TakeFrom(_overrideBlackboards, log: false);
        ApplyOverriders();
    }
}
