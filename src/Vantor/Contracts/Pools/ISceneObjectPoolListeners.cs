namespace Vantor;

/// <summary>Told on a new copy that a pool has made.</summary>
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

/// <summary>Told on a spare object that is about to be destroyed.</summary>
public interface ISceneObjectPoolUnregisterListener
{
    void OnUnregisterFromSceneObjectPool();
}
