namespace Vantor;

/// <summary>State shared by all persistent singleton types.</summary>
public abstract class PersistentSingleton : Component
{
    static PersistentSingleton() => Runtime.OnReset(() => IsInitialized = CreatedByRequirement = isQuiting = false);

    /// <summary>Whether any persistent singleton has been initialized.</summary>
    public static bool IsInitialized { get; private protected set; }

    /// <summary>Whether any persistent singleton has been created on demand. Never cleared during a session.</summary>
    public static bool CreatedByRequirement { get; private protected set; }

    private protected static bool isQuiting { get; private set; }

    protected override void WhenQuit()
    {
        base.WhenQuit();
        isQuiting = true;
    }
}

/// <summary>
/// A singleton that persists across scene loads. On first access it is found in the loaded scenes or created.
/// </summary>
public abstract class PersistentSingleton<T> : PersistentSingleton
    where T : PersistentSingleton<T>
{
    private static T? _instance;

    static PersistentSingleton() => Runtime.OnReset(() => _instance = null);

    /// <summary>The singleton, created on demand unless the application is quitting.</summary>
    public static T? instance
    {
        get
        {
            if (!isQuiting)
                CreateIfNotExists();
            return _instance;
        }
    }

    /// <summary>The singleton if it exists; never creates one.</summary>
    protected static T? Existing => Alive(_instance) ? _instance : null;

    public static void CreateIfNotExists()
    {
        if (Alive(_instance))
            return;
        _instance = Scenes.FindComponent<T>() ?? Create();
        SingletonInstance<T>.Instance = _instance;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SceneObject.Name = $"[{typeof(T).Name}]";
        if (Alive(_instance) && _instance != this)
        {
            DestroyNow(SceneObject);
            return;
        }
        if (Transform.Parent is null)
            Scenes.Keep(SceneObject);
        _instance = (T)this;
        OnInitialize();
        IsInitialized = true;
        if (CreatedByRequirement)
            OnAfterRequirementInitialize();
        else
            OnAfterNormalInitialize();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (IsInitialized)
            OnInstanceDestroyed();
    }

    protected virtual void OnInstanceDestroyed() { }

    /// <summary>Runs once, when the component becomes the singleton.</summary>
    protected virtual void OnInitialize() { }

    /// <summary>Runs after <see cref="OnInitialize"/> if any singleton has been created on demand.</summary>
    protected virtual void OnAfterRequirementInitialize() { }

    /// <summary>Runs after <see cref="OnInitialize"/> if no singleton has been created on demand.</summary>
    protected virtual void OnAfterNormalInitialize() { }

    private static T? Create()
    {
        CreatedByRequirement = true;
        return SingletonSetup.InstantiatePrefabOf(typeof(T)) is { } created
            ? created.GetComponent<T>()
            : new SceneObject("").AddComponent<T>();
    }
}
