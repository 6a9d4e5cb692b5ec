namespace Vantor;

/// <summary>Creates pools for templates that a keeper has no configuration for.</summary>
public interface IDefaultSceneObjectPoolFactory
{
    ISceneObjectPool CreateSceneObjectPool(Transform parent, SceneObject template, int initialCount);
}

public sealed class DefaultSceneObjectPoolFactory : IDefaultSceneObjectPoolFactory
{
    public ISceneObjectPool CreateSceneObjectPool(Transform parent, SceneObject template, int initialCount)
    {
        var pool = new SceneObjectPool();
        pool.Initialize(parent, template, [], initialCount);
        return pool;
    }
}

/// <summary>
/// A keeper that creates a pool for any template. UI instances are parented to its canvas, all others to one object per
/// pool.
/// </summary>
public sealed class PMDefaultHandledSceneObjectPool : PointerModelSceneObjectPool
{
    /// <summary>Parent of pooled UI objects.</summary>
    [Serialized]
    private SceneObject? _canvasParent;

    public IDefaultSceneObjectPoolFactory DefaultFactory { get; set; } = new DefaultSceneObjectPoolFactory();

    protected override ISceneObjectPool CreateDefaultPool(SceneObject template)
    {
        var parent =
            template.Transform is RectTransform && Alive(_canvasParent)
                ? _canvasParent
                : new SceneObject(template.Name + "[PoolParent]");
        parent.Transform.SetParent(Transform);
        template.GetComponent<IMainBehaviour>()?.PreparePrefabData();
        // The first object is created once the pool is registered, because it may retrieve another of its template.
        return DefaultFactory.CreateSceneObjectPool(parent.Transform, template, 0);
    }
}
