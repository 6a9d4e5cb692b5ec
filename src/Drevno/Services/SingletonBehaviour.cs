namespace Drevno;

public enum SingletonType
{
    /// <summary>Lives with its scene.</summary>
    One,

    /// <summary>Survives scene loads.</summary>
    Infinite,
}

/// <summary>A component that is placed in a scene and found by its type. A second one destroys its own object.</summary>
public abstract class SingletonBehaviour<T> : Component
    where T : SingletonBehaviour<T>
{
    private static T? _instance;

    /// <summary>Whether the instance survives scene loads.</summary>
    [Serialized]
    private SingletonType myType;

    static SingletonBehaviour() => Runtime.OnReset(() => _instance = null);

    /// <summary>Null when there is no instance or it has been destroyed.</summary>
    public static T? Instance
    {
        get => Alive(_instance) ? _instance : _instance = null;
        set => _instance = value;
    }

    protected override void WhenCreated() => Initialize();

    protected virtual void Initialize()
    {
        Log.Info("Singleton Awake : " + typeof(T).FullName, this);
        Instance ??= (T)this;
        if (Instance != this)
        {
            Destroy(SceneObject);
            Log.Warning("An instance of this singleton already exist", this);
        }
        if (myType == SingletonType.Infinite)
            Scenes.Keep(SceneObject);
    }
}
