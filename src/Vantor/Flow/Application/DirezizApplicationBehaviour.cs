namespace Vantor;

/// <summary>A component that acts on the application's phases, also when it appears after they have passed.</summary>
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

    /// <summary>After registration, with all passed phases told.</summary>
    protected virtual void OnStart() { }

    /// <summary>Destroyed while the application goes on.</summary>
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
