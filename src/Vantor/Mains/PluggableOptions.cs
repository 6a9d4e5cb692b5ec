namespace Vantor;

public enum PluggableType
{
    State,
    Main,
}

/// <summary>
/// Configures a state or main that is plugged into a list, and holds data shared by all instances of its template.
/// </summary>
public sealed class PluggableOptions : Component
{
    [Serialized]
    private BaseScriptableVariableBlackboard? _prefabSharedData;

    [Serialized]
    private bool _stopIfRemovedFromList;

    [Serialized]
    private bool _handlePoolReturnOnStop;

    [Serialized]
    private bool _removeFromListOnFinishOrStop;

    [Serialized]
    private PluggableType _pluggableType;

    public bool HasPrefabSharedData => Alive(_prefabSharedData);

    /// <summary>The shared blackboard, initialized on first access.</summary>
    public BaseScriptableVariableBlackboard? PrefabSharedData
    {
        get
        {
            if (_prefabSharedData is { } data && !(data.IsDictionaryCreated && data.IsOverridesApplied))
                data.InitializeStandard();
            return _prefabSharedData;
        }
    }

    public bool StopIfRemovedFromList => _stopIfRemovedFromList;

    public bool HandlePoolReturnOnStop => _handlePoolReturnOnStop;

    public bool RemoveFromListOnFinishOrStop => _removeFromListOnFinishOrStop;

    public PluggableType Type => _pluggableType;
}
