namespace Vantor;

/// <summary>
/// Starts with what <see cref="CreateBlackboard"/> gives, takes over values from other blackboards and from overriders,
/// and asks its finders for keys that it doesn't hold.
/// </summary>
public abstract class CustomVariableBlackboard : BaseVariableBlackboard
{
    [Serialized]
    private List<VariableFinder> _variableFinders = [];

    [Serialized]
    private List<CustomVariableBlackboard> _overrideBlackboards = [];

    protected CustomVariableBlackboard()
        : base(isStored: false) { }

    public bool IsInitialized => IsDictionaryCreated;

    public override void CreateInitialDictionary() => Map.BuildOnce(_variableFinders, CreateBlackboard);

    /// <summary>Adds a variable of the key's own kind.</summary>
    public void AddAndCreate<T>(IVariableKeyProvider<T> key, T value) => InsertVariable(key, key.CreateVariable(value));

    /// <summary>The variables to start with.</summary>
    protected abstract Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard();

    private protected override void ApplyOverrides()
    {
        Map.TakeFrom(_overrideBlackboards, tell: false);
        ApplyOverriders();
    }
}
