namespace Vantor;

/// <summary>
/// A blackboard asset whose variables are all created at run time, by overriders, lookups and callers.
/// </summary>
public abstract class InheritedScriptableVariableBlackboard : BaseScriptableVariableBlackboard
{
    /// <summary>Overriders that supply the initial values, in order.</summary>
    [Serialized]
    private List<SOVariableBlackboardOverrider> _decorationOverrides = [];

    [Serialized]
    private List<SOVariableFinder> _variableFinders = [];

    protected InheritedScriptableVariableBlackboard()
        : base(isStored: false) { }

    public bool IsInitialized => IsDictionaryCreated;

    public override void CreateInitialDictionary() => Map.BuildOnce(_variableFinders, CreateBlackboard);

    /// <summary>Adds a variable created by the key.</summary>
    public void AddAndCreate<T>(IVariableKeyProvider<T> key, T value) => InsertVariable(key, key.CreateVariable(value));

    /// <summary>Returns the initial variables.</summary>
    protected virtual Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard() => [];

    protected virtual void OnBeforeApplyDecorationOverrides() { }

    protected virtual void OnAfterApplyDecorationOverrides() { }

    private protected override void ApplyOverrides()
    {
        OnBeforeApplyDecorationOverrides();
        foreach (var overrider in _decorationOverrides)
        {
            if (Alive(overrider))
                overrider.ApplyOverrides(this);
        }
        OnAfterApplyDecorationOverrides();
    }
}

public class ScriptableConfigurableBlackboard : InheritedScriptableVariableBlackboard;
