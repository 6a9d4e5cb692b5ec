namespace Vantor;

/// <summary>A blackboard asset with serialized variables, usable as soon as it is loaded.</summary>
public sealed class ScriptableVariableBlackboard : BaseScriptableVariableBlackboard, IStoreNotice, ICheckedContent
{
    [Serialized]
    private List<CustomVariableBlackboard> _overrideVariableBlackboards = [];

    [Serialized]
    private Dictionary<IVariableKeyProvider, IVariable> _dictionary = [];

    public ScriptableVariableBlackboard()
        : base(isStored: true) { }

    /// <summary>Does nothing, not even registering a global blackboard.</summary>
    public override void InitializeStandard() { }

    string? ICheckedContent.ContentError => VariableMap.ContentError(_dictionary);

    public void ClearAll() => Map.Clear();

    void IStoreNotice.BeforeStore() => _dictionary = Map.Variables;

    void IStoreNotice.AfterLoad() => Map.Restore(_dictionary);

    private protected override void ApplyOverrides() => Map.TakeFrom(_overrideVariableBlackboards, log: false);
}
