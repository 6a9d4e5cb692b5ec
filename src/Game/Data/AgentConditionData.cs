namespace Game;

/// <summary>A character's conditions, stored as tags of its main so that tag filters see them.</summary>
public sealed class AgentConditionData : MBDataSet
{
    [Serialized]
    private bool _startOccupied;

    [Serialized]
    private bool _startInhalable;

    /// <summary>Set after the first search and never cleared, so later searches end at once.</summary>
    [Serialized]
    public bool SuspiciousEnded;

    public bool IsGrounded
    {
        get => ContainsMainTag("Grounded");
        set => ModifyMainTag("Grounded", value);
    }

    /// <summary>The player steers it.</summary>
    public bool Occupied
    {
        get => ContainsMainTag("Occupied");
        set => ModifyMainTag("Occupied", value);
    }

    /// <summary>The mind can fly into it.</summary>
    public bool Inhalable
    {
        get => ContainsMainTag("Inhalable");
        set => ModifyMainTag("Inhalable", value);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        if (_startOccupied)
            Occupied = true;
        if (_startInhalable)
            Inhalable = true;
    }
}
