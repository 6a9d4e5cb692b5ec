namespace Vantor;

public enum PluggableType
{
    State,
    Main,
}

/// <summary>Says how a state or main behaves that is plugged into a list, and holds the data that all copies of its template share.</summary>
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

    /// <summary>The shared blackboard, ready for use.</summary>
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
