namespace Game;

/// <summary>Whether others may take the main as their target; its tags show it too.</summary>
public sealed class AgentTargetableDataSet : MBDataSet
{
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
            if (Alive(_targetableTag))
                ModifyMainTag(_targetableTag.ID, value);
            Change(ref _isTargetable, value, onIsTargetableChanged);
        }
    }
}
