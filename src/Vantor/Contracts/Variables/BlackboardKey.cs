namespace Vantor;

public interface IBlackboardKey
{
    string BlackboardID { get; }

    bool DoNotPersist { get; }
}

/// <summary>Names one global blackboard, and its save file.</summary>
public class BlackboardKey : DataAsset, IBlackboardKey
{
    [Serialized]
    private string _blackboardId = "";

    [Serialized]
    private bool _doNotPersist;

    public string BlackboardID => _blackboardId;

    /// <summary>Another name for the same id.</summary>
    public string VariableConfigKeyID
    {
        get => _blackboardId;
        set => _blackboardId = value;
    }

    public bool DoNotPersist => _doNotPersist;

    protected override void WhenLoaded()
    {
        base.WhenLoaded();
        if (_blackboardId == "")
            _blackboardId = Path;
    }
}
