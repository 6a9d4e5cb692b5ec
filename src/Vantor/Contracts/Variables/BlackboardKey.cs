namespace Vantor;

public interface IBlackboardKey
{
    string BlackboardID { get; }

    bool DoNotPersist { get; }
}

/// <summary>Identifies a global blackboard and its save file.</summary>
public class BlackboardKey : DataAsset, IBlackboardKey, IValidatedContent
{
    /// <summary>Defaults to the asset's path when empty.</summary>
    [Serialized]
    private string _blackboardId = "";

    /// <summary>Never writes the blackboard to a save file.</summary>
    [Serialized]
    private bool _doNotPersist;

    /// <summary>
    /// This blackboard's save file never holds newer values than theirs do, whichever writes fail or a crash prevents.
    /// </summary>
    [Serialized]
    private List<BlackboardKey> _savedAfter = [];

    public string BlackboardID => _blackboardId;

    /// <summary>Alias of <see cref="BlackboardID"/>.</summary>
    public string VariableConfigKeyID
    {
        get => _blackboardId;
        set => _blackboardId = value;
    }

    public bool DoNotPersist => _doNotPersist;

    public IReadOnlyList<BlackboardKey> SavedAfter => _savedAfter;

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        IsSavedAfter(this, []) ? [new ContentError($"{Name} is saved after itself", nameof(_savedAfter))] : [];

    protected override void WhenLoaded()
    {
        base.WhenLoaded();
        if (_blackboardId == "")
            _blackboardId = Path;
    }

    private bool IsSavedAfter(BlackboardKey key, HashSet<BlackboardKey> visited) =>
        _savedAfter.Exists(earlier =>
            earlier == key || Alive(earlier) && visited.Add(earlier) && earlier.IsSavedAfter(key, visited)
        );
}
