namespace Vantor;

public abstract class SingletonBase : Component
{
    public virtual void Initialize() { }
}

/// <summary>The one component of its class in a scene; it goes with the scene and is never created on demand.</summary>
public abstract class NonPersistentSingleton<T> : SingletonBase
    where T : Component
{
    [Serialized]
    private bool _initializeASAP;

    [Serialized]
    private bool _initializeOnEnable;

    private static T? instance;
    private bool isInitialized;

    static NonPersistentSingleton() => Runtime.OnReset(() => instance = null);

    public static T? Instance => instance;

    public static bool IsInstanceReady => Alive(instance);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (_initializeASAP)
            Initialize();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (!isInitialized && _initializeOnEnable)
            Initialize();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (!isInitialized && _initializeASAP)
            Initialize();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (isInitialized)
            OnValidDestroy();
    }

    /// <summary>Becomes the scene's singleton. A second one is destroyed, yet still initialized.</summary>
    public override void Initialize()
    {
        if (!Alive(instance))
            instance = SceneObject.GetComponentInChildren<T>();
        if (Alive(instance) && instance != this)
        {
            Log.Warning(
                "There is two of the same type of PersistentSingleton<T> derives. This is not allowed. Removing this.",
                SceneObject
            );
            Destroy(this);
        }
        if (isInitialized)
            return;
        OnInitialize();
        isInitialized = true;
    }

    protected abstract void OnInitialize();

    protected virtual void OnValidDestroy() { }
}
