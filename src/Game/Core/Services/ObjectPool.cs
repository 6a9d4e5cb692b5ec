using System.Collections;

namespace Game;

/// <summary>Pools inactive objects of the level by template name.</summary>
public sealed class ObjectPool : Component
{
    private readonly Dictionary<string, Queue<SceneObject>> objectPool = [];

    static ObjectPool() => Runtime.OnReset(() => instance = null);

    /// <summary>The pool created last.</summary>
    public static ObjectPool? instance { get; private set; }

    /// <summary>Returns the oldest pooled object, or creates one.</summary>
    public SceneObject GetObject(SceneObject template, Vector3 position)
    {
        while (objectPool.TryGetValue(template.Name, out var waiting) && waiting.TryDequeue(out var pooled))
        {
            if (!Alive(pooled))
                continue;
            pooled.Transform.Position = position;
            pooled.SetActive(true);
            return pooled;
        }
        return CreateNewObject(template, position);
    }

    public SceneObject CreateNewObject(SceneObject template, Vector3 position)
    {
        var instantiated = Instantiate(template, Transform);
        instantiated.Name = template.Name;
        instantiated.Transform.Position = position;
        return instantiated;
    }

    public void ReturnSceneObject(SceneObject sceneObject)
    {
        if (!objectPool.TryGetValue(sceneObject.Name, out var waiting))
            objectPool[sceneObject.Name] = waiting = new();
        // A member that returns itself when it is disabled may come first.
        if (waiting.Contains(sceneObject))
            return;
        waiting.Enqueue(sceneObject);
        StartRoutine(ReparentNextFrame(sceneObject));
        sceneObject.SetActive(false);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        instance = this;
    }

    protected override void WhenDestroyed()
    {
        if (instance == this)
            instance = null;
        base.WhenDestroyed();
    }

    /// <summary>
    /// Deferred by one frame, because an object can't be reparented while its parent is being deactivated.
    /// </summary>
    private IEnumerator ReparentNextFrame(SceneObject sceneObject)
    {
        yield return null;
        if (Alive(sceneObject))
            sceneObject.Transform.SetParent(Transform);
    }
}
