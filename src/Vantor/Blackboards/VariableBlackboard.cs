namespace Vantor;

/// <summary>
/// A blackboard whose variables are serialized with its scene or template. Each instance has its own.
/// </summary>
public sealed class VariableBlackboard : BaseVariableBlackboard, IStoreNotice, ICheckedContent
{
    /// <summary>Logs each override as it is applied.</summary>
    [Serialized]
    private bool _showDebug;

    [Serialized]
    private bool _applyOverridesAtStart;

    [Serialized]
    private List<CustomVariableBlackboard> _overrideVariableBlackboards = [];

    [Serialized]
    private Dictionary<IVariableKeyProvider, IVariable> _dictionary = [];

    public VariableBlackboard()
        : base(isStored: true) { }

    protected override void WhenStarted()
    {
        if (_applyOverridesAtStart)
            ApplyOverrideBlackboards();
        base.WhenStarted();
    }

    string? ICheckedContent.ContentError => VariableMap.ContentError(_dictionary);

    public void ClearAll() => Map.Clear();

    void IStoreNotice.BeforeStore() => _dictionary = Map.Variables;

    void IStoreNotice.AfterLoad() => Map.Restore(_dictionary);

    private protected override void ApplyOverrides()
    {
        Map.TakeFrom(_overrideVariableBlackboards, _showDebug);
        ApplyOverriders(_showDebug);
    }
}
