namespace Vantor;

/// <summary>Makes the pools that a keeper wasn't configured with.</summary>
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

/// <summary>A keeper that makes a pool for any template: those of the interface below its canvas, all others below an object of their own.</summary>
public sealed class PMDefaultHandledSceneObjectPool : PointerModelSceneObjectPool
{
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
        return DefaultFactory.CreateSceneObjectPool(parent.Transform, template, 1);
    }
}
