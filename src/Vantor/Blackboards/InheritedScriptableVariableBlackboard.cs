namespace Vantor;

/// <summary>An asset blackboard whose variables are all made during play: by its overriders, by lookups and by its users.</summary>
public abstract class InheritedScriptableVariableBlackboard : BaseScriptableVariableBlackboard
{
    [Serialized]
    private List<SOVariableBlackboardOverrider> _decorationOverrides = [];

    [Serialized]
    private List<SOVariableFinder> _variableFinders = [];

    protected InheritedScriptableVariableBlackboard()
        : base(isStored: false) { }

    public bool IsInitialized => IsDictionaryCreated;

    public override void CreateInitialDictionary() => Map.BuildOnce(_variableFinders, CreateBlackboard);

    /// <summary>Adds a variable of the key's own kind.</summary>
    public void AddAndCreate<T>(IVariableKeyProvider<T> key, T value) => InsertVariable(key, key.CreateVariable(value));

    /// <summary>The variables to start with.</summary>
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
