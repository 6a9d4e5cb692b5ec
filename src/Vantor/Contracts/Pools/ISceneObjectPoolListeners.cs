namespace Vantor;

/// <summary>Notified on each new instance that a pool creates.</summary>
public interface ISceneObjectPoolInstantiateListener
{
    void OnInstantiatedBySceneObjectPool();
}

public interface ISceneObjectPoolRegisterListener
{
    void OnRegisteredToSceneObjectPool(bool startsActive);
}

public interface ISceneObjectPoolRetrieveListener
{
    void OnRetrievedFromSceneObjectPool();
}

public interface ISceneObjectPoolReturnedListener
{
    void OnReturnedToSceneObjectPool();
}

/// <summary>Notified on an inactive instance that its pool is about to destroy.</summary>
public interface ISceneObjectPoolUnregisterListener
{
    void OnUnregisterFromSceneObjectPool();
}
