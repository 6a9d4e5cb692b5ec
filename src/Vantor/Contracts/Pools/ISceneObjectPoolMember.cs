namespace Vantor;

/// <summary>The component by which a pool finds the membership of an object. Every pooled object has exactly one.</summary>
public interface ISceneObjectPoolMember
{
    string PrefabID { get; }

    ISceneObjectPoolMembership PoolMembership { get; }

    int DefaultInitialCount { get; }

    void ReturnPool();
}

/// <summary>Which pool owns an object, and whether the object is in use.</summary>
public interface ISceneObjectPoolMembership
{
    SceneObject? ClonedSceneObject { get; }

    event Action<SceneObject> onRegister;

    event Action<SceneObject> onReturnPool;

    void CheckoutRegister(ISceneObjectPool pool);

    void CheckoutUnregister();

    void CheckoutRetrieve();

    void CheckoutReturn();

    bool Return();

    bool ReturnForDestroy();

    bool IsRegistered { get; }

    bool IsActive { get; }

    bool StartsActive { get; }
}
