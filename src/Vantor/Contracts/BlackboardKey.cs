/*
 * Provides an asset whose ID and persistence flag are set through serialized fields and can only
 * be read through the interface.
 */
namespace Vantor;

public interface IBlackboardKey
{
    string BlackboardID { get; }

    bool DoNotPersist { get; }
}

/// <summary>Names one global blackboard.</summary>
public class BlackboardKey : DataAsset, IBlackboardKey
{
    [Serialized]
    private string _blackboardId = "";

    [Serialized]
    private bool _doNotPersist;

    public string BlackboardID => _blackboardId;

    public bool DoNotPersist => _doNotPersist;
}
