namespace Vantor;

/// <summary>
/// A scene singleton that is also notified of the application's phases. Subclasses must register themselves.
/// </summary>
public abstract class NonPersistentSingletonSAB<T> : NonPersistentSingleton<T>, IDirezizApplicationBehaviour
    where T : Component
{
    protected IScriptableObjectPool? _soPool;
    protected ISceneObjectPoolKeeper? _goPool;

    public void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool) =>
        (_soPool, _goPool) = (soPool, goPool);

    public void OnApplicationFirstTimeRun() => OnReceiveApplicationFirstTimeRun();

    public void OnApplicationPrepare(bool wasPrepared) => OnReceiveApplicationPrepare();

    public virtual void OnApplicationInjected(bool wasInjected) { }

    protected virtual void OnReceiveApplicationFirstTimeRun() { }

    protected virtual void OnReceiveApplicationPrepare() { }
}
