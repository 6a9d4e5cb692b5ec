/*
 * Makes one scene component reachable through a static reference. Initialize fills the reference
 * and runs OnInitialize once per component. The two serialized flags decide whether creation,
 * enabling or start calls it; with neither set, other code must call it before Instance is
 * available.
 */
namespace Vantor;

public abstract class SingletonBase : Component
{
    public virtual void Initialize() { }
}

/// <summary>A per-scene singleton. It is destroyed with its scene and never created on demand.</summary>
public abstract class NonPersistentSingleton<T> : SingletonBase
    where T : Component
{
    /// <summary>Initializes as soon as the component is created.</summary>
    [Serialized]
    private bool _initializeASAP;

    [Serialized]
    private bool _initializeOnEnable;

    private static T? instance;
    private bool isInitialized;

    /// <summary>
    /// Static members exist separately for each T, so each singleton type has its own instance and
    /// its own reset.
    /// </summary>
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
        // A component that never completed Initialize is destroyed without OnValidDestroy.
        if (isInitialized)
            OnValidDestroy();
    }

    /// <summary>Registers this component as the singleton. A duplicate is destroyed but still initialized.</summary>
    public override void Initialize()
    {
        // A destroyed instance is not alive, so the next component to initialize replaces the
        // reference.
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
        // Set last, so if OnInitialize throws, the component still counts as uninitialized and a
        // later call tries again.
        isInitialized = true;
    }

    protected abstract void OnInitialize();

    protected virtual void OnValidDestroy() { }
}
