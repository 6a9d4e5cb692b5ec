namespace Vantor;

/// <summary>Look-ups, casts and changes of scene objects; missing and destroyed objects answer none.</summary>
public static class KSceneObjectExtension
{
    public static T AddOrGetComponent<T>(this SceneObject sceneObject)
        where T : Component => sceneObject.GetComponent<T>() ?? sceneObject.AddComponent<T>();

    public static T? Get<T>(this SceneObject sceneObject)
        where T : class => sceneObject.GetComponent<T>();

    public static T[] GetAllAndInvoke<T>(this SceneObject sceneObject, Action<T>? action)
        where T : class => sceneObject.GetComponents<T>().DoForeach(action);

    public static void TryGetAndDo<T>(this Component component, Action<T> action)
        where T : class => component.SceneObject.TryGetAndDo(action);

    public static void TryGetAndDo<T>(this SceneObject sceneObject, Action<T> action)
        where T : class
    {
        if (sceneObject.TryGetComponent<T>(out var component))
            action(component);
    }

    public static T? As<T>(this EngineObject? engineObject)
        where T : class => Alive(engineObject) ? engineObject as T : null;

    public static T? InterfaceAs<T>(this ICastableInterface? castable)
        where T : class => Alive(castable) ? castable as T : null;

    /// <summary>The object itself when it is a T, else the first T beside it on its scene object.</summary>
    public static T? ComponentInterfaceAs<T>(this IComponentInterface? componentInterface)
        where T : class =>
        !Alive(componentInterface) ? null : componentInterface as T ?? componentInterface.GetComponent<T>();

    /// <summary>The object that this one stands for, else the object itself.</summary>
    public static SceneObject GetPointedRootSceneObject(this SceneObject sceneObject) =>
        sceneObject.GetComponent<IReferencePointer<Transform>>()?.GetFinal()?.SceneObject ?? sceneObject;

    public static T? GetComponentInPointedRoot<T>(this SceneObject sceneObject)
        where T : class => sceneObject.GetPointedRootSceneObject().GetComponent<T>();

    public static T? GetComponentInParentExcludeSelf<T>(this SceneObject sceneObject)
        where T : class => sceneObject.Transform.Parent?.GetComponentInParent<T>(includeInactive: true);

    public static bool IsPrefab(this SceneObject go) => go.IsTemplate;

    /// <summary>The main of the one live instance of a template, which is made when there is none.</summary>
    public static IMainBehaviour? GetPrefabInstanceMain(this SceneObject prefab)
    {
        if (!Application.IsPlaying || !prefab.IsPrefab())
        {
            Log.Error(Application.IsPlaying ? "Must be prefab!" : "Cannot use in editor mode!", prefab);
            return null;
        }
        var main = InstancePrefabRegistry.GetOrAddIfNotExist(prefab).GetComponent<IMainBehaviour>();
        main?.InitializeIfNot();
        return main;
    }

    /// <summary>Among the active descendants.</summary>
    public static bool HasChild(this SceneObject go, SceneObject child) =>
        go.Transform.GetComponentsInChildrenIgnoreSelf<Transform>().Contains(child.Transform);

    /// <summary>The objects of the active hierarchy, this one first.</summary>
    public static List<SceneObject> GetChildSceneObjects(this SceneObject sceneObject, bool dontIncludeParent = false)
    {
        var transforms = sceneObject.GetComponentsInChildren<Transform>();
        return
        [
            .. transforms.Select(part => part.SceneObject).Where(part => !dontIncludeParent || part != sceneObject),
        ];
    }

    public static List<SceneObject> GetChildSceneObjects(this Component component) =>
        component.SceneObject.GetChildSceneObjects();

    /// <summary>At the end of the frame while the game runs, else at once.</summary>
    public static void Destroy(this EngineObject engineObject)
    {
        if (Application.IsPlaying)
            EngineObject.Destroy(engineObject);
        else
            DestroyNow(engineObject);
    }

    public static void DestroyImmediate(this EngineObject engineObject) => DestroyNow(engineObject);

    /// <summary>Destroys what the list holds, and empties it.</summary>
    public static void DestroyAll<T>(this List<T> objects)
        where T : EngineObject
    {
        foreach (var item in objects)
            item.Destroy();
        objects.Clear();
    }

    public static void DestroyAllSceneObjects(this List<SceneObject> sceneObjects) => sceneObjects.DestroyAll();

    public static void SetActiveAll(this IEnumerable<SceneObject> sceneObjectList, bool active)
    {
        foreach (var item in sceneObjectList)
            item.SetActive(active);
    }

    public static void SetLayer(this IEnumerable<SceneObject> sceneObjects, string layer)
    {
        var number = Layers.Named(layer);
        foreach (var item in sceneObjects)
            item.Layer = number;
    }
}
