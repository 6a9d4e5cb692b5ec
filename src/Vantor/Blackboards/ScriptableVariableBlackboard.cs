namespace Vantor;

/// <summary>An asset blackboard whose variables are stored with the asset. It is ready as soon as it is loaded.</summary>
public sealed class ScriptableVariableBlackboard : BaseScriptableVariableBlackboard, IStoreNotice
{
    [Serialized]
    private List<CustomVariableBlackboard> _overrideVariableBlackboards = [];

    [Serialized]
    private Dictionary<IVariableKeyProvider, IVariable> _dictionary = [];

    public ScriptableVariableBlackboard()
        : base(isStored: true) { }

    /// <summary>Does nothing: not even a global one registers itself.</summary>
    public override void InitializeStandard() { }

    public void ClearAll() => Map.Clear();

    void IStoreNotice.BeforeStore() => _dictionary = Map.Variables;

    void IStoreNotice.AfterLoad() => Map.Restore(_dictionary);

    private protected override void ApplyOverrides() => Map.TakeFrom(_overrideVariableBlackboards, tell: false);
}
