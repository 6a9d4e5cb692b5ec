namespace Vantor;

/// <summary>Pools clones of any engine object, without parenting or notifying them.</summary>
public sealed class EngineObjectPool : ObjectPool<EngineObject>
{
    private bool _canCloneAtNeed;

    /// <summary>Raised when an exhausted pool has an available object again.</summary>
    public event Action<EngineObjectPool>? onObjectBecomeAvailable;

    public event Action<EngineObjectPool>? onNoAvailableObjectLeft;

    public EngineObject ClonedEngineObject { get; private set; }

    protected override bool CanClone => _canCloneAtNeed;

    public void Initialize(
        EngineObject clonedObject,
        List<EngineObject>? alreadyInstantiatedObjects,
        int initialCloneCount,
        bool canCloneAtNeed
    )
    {
        ClonedEngineObject = clonedObject;
        _canCloneAtNeed = canCloneAtNeed;
        Start(alreadyInstantiatedObjects, initialCloneCount);
    }

    public override EngineObject? Retrieve()
    {
        var item = base.Retrieve();
        if (item is null)
            Log.Error(
                $"No available object left for {ClonedEngineObject} pool! But you are trying to retrieve one and _canCloneAtNeed is false! Make it true or make sure you have enough object in pool before retrieval."
            );
        else if (!HasAvailableObject)
            onNoAvailableObjectLeft?.Invoke(this);
        return item;
    }

    protected override EngineObject MakeCopy() => Instantiate(ClonedEngineObject);

    protected override void OnReturned(EngineObject item)
    {
        if (Objects.InactiveCount == 1)
            onObjectBecomeAvailable?.Invoke(this);
    }
}
