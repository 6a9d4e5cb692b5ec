namespace Vantor;

/// <summary>
/// A component that is notified of the application's phases, including those that passed before it started.
/// </summary>
public abstract class DirezizApplicationBehaviour : Component, IDirezizApplicationBehaviour
{
    protected bool _isInjected;
    private bool _applicationQuitting;

    public ISceneObjectPoolKeeper? GOPool { get; private set; }

    public IScriptableObjectPool? SOPool { get; private set; }

    public void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool) =>
        (SOPool, GOPool) = (soPool, goPool);

    public virtual void OnApplicationFirstTimeRun() { }

    public virtual void OnApplicationInjected(bool wasInjected) => _isInjected = true;

    public virtual void OnApplicationPrepare(bool wasPrepared) { }

    /// <summary>Called after registration, once the past phases have been replayed.</summary>
    protected virtual void OnStart() { }

    /// <summary>Called on destruction, unless the application is quitting.</summary>
    protected virtual void OnValidDestroy() { }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DirezizApplicationBehaviourController.Register(this);
        OnStart();
    }

    protected override void WhenQuit()
    {
        _applicationQuitting = true;
        base.WhenQuit();
    }

    protected override void WhenDestroyed()
    {
        DirezizApplicationBehaviourController.Unregister(this);
        if (!_applicationQuitting)
            OnValidDestroy();
        base.WhenDestroyed();
    }
}
