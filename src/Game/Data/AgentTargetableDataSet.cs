namespace Game;

/// <summary>Whether the main can be targeted; mirrored in a main tag.</summary>
public sealed class AgentTargetableDataSet : MBDataSet
{
    /// <summary>The main has this tag while it can be targeted.</summary>
    [Serialized]
    private GenericKey? _targetableTag;

    [Serialized]
    private bool _isTargetable;

    public event Action<IMainBehaviour, bool, bool>? onIsTargetableChanged;

    public bool IsTargetable
    {
        get => _isTargetable;
        set
        {
            (var old, _isTargetable) = (_isTargetable, value);
            if (Alive(_targetableTag))
                ModifyMainTag(_targetableTag.ID, value);
            if (old != value)
                onIsTargetableChanged?.Invoke(Main, old, value);
        }
    }
}
