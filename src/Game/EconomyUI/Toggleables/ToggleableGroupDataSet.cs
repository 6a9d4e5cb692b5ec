namespace Game;

/// <summary>The members of a group of toggleables, of which at most one is meant to be open.</summary>
public sealed class ToggleableGroupDataSet : MBDataSet
{
    [Serialized]
    private bool _openFirstMemberAtEnter = true;

    /// <summary>Templates or scene objects.</summary>
    [Serialized]
    private List<SceneObject> _toggleables = [];

    public event Action<SceneObject>? onAddedToggleable;
    public event Action<SceneObject>? onRemoveToggleable;

    public bool OpenFirstMemberAtEnter => _openFirstMemberAtEnter;
    public List<SceneObject> Toggleables => _toggleables;
    public IMainBehaviour? Opened { get; set; }
    public IMainBehaviour? Opening { get; set; }
    public IMainBehaviour? Closing { get; set; }
    public IMainBehaviour? WaitingForOpening { get; set; }
    public IMainBehaviour? WaitingForImmediateOpening { get; set; }

    /// <summary>The member that closed last.</summary>
    public IMainBehaviour? PreviousMain { get; set; }

    public void AddToggleable(SceneObject member)
    {
        _toggleables.Add(member);
        onAddedToggleable?.Invoke(member);
    }

    public void RemoveToggleable(SceneObject member)
    {
        _toggleables.Remove(member);
        onRemoveToggleable?.Invoke(member);
    }

    /// <summary>Makes every main below the group's own a member.</summary>
    public void FindToggleablesInChildren()
    {
        var owner = Transform?.GetComponentInParent<IMainBehaviour>(true) ?? Main;
        var mains = owner.Transform.GetComponentsInChildren<IMainBehaviour>(true);
        _toggleables = [.. mains.Where(main => main != owner).Select(main => main.Transform.SceneObject)];
    }

    /// <summary>Clears every role that the member has.</summary>
    public void Forget(IMainBehaviour member)
    {
        (Opened, Opening, Closing) = (Other(Opened), Other(Opening), Other(Closing));
        (WaitingForOpening, WaitingForImmediateOpening) = (Other(WaitingForOpening), Other(WaitingForImmediateOpening));
        PreviousMain = Other(PreviousMain);

        IMainBehaviour? Other(IMainBehaviour? main) => main == member ? null : main;
    }
}
