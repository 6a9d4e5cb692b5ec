/*
 * Carries the prefab ID and initial count that describe a poolable object, both set through
 * serialized fields and read-only to callers.
 */
namespace Vantor;

/// <summary>Makes an object poolable and sends it back to its pool.</summary>
public class GOPoolMember : Component, ISceneObjectPoolMember
{
    [Serialized]
    private string _prefabID = "";

    /// <summary>
    /// Stays 0 unless serialized data sets it, and DefaultInitialCount passes it on without a range
    /// check.
    /// </summary>
    [Serialized]
    private int _defaultInitialCount;

    public string PrefabID => _prefabID;

    public ISceneObjectPoolMembership PoolMembership => throw new NotImplementedException();

    public int DefaultInitialCount => _defaultInitialCount;

    public event Action onReturnPool
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    public event Action onRetrieved
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    public void ReturnPool() => throw new NotImplementedException();

    public void ReturnPool(float delay) => throw new NotImplementedException();
}
