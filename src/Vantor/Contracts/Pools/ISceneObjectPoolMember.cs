namespace Vantor;

/// <summary>Exposes an object's pool membership. Every pooled object has exactly one such component.</summary>
public interface ISceneObjectPoolMember
{
    string PrefabID { get; }

    ISceneObjectPoolMembership PoolMembership { get; }

    int DefaultInitialCount { get; }

    void ReturnPool();
}

/// <summary>Tracks which pool owns an object and whether the object is in use.</summary>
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
