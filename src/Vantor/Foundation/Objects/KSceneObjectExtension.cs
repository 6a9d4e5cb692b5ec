namespace Vantor;

/// <summary>Lookups, casts and edits for scene objects. Casts return null for null or destroyed objects.</summary>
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

    /// <summary>Returns the component itself if it is a T, otherwise the first T on the same scene object.</summary>
    public static T? ComponentInterfaceAs<T>(this IComponentInterface? componentInterface)
        where T : class =>
        !Alive(componentInterface) ? null : componentInterface as T ?? componentInterface.GetComponent<T>();

    /// <summary>
    /// Returns the final target of the object's transform pointer, or the object itself if it has none.
    /// </summary>
    public static SceneObject GetPointedRootSceneObject(this SceneObject sceneObject) =>
        sceneObject.GetComponent<IReferencePointer<Transform>>()?.GetFinal()?.SceneObject ?? sceneObject;

    public static T? GetComponentInPointedRoot<T>(this SceneObject sceneObject)
        where T : class => sceneObject.GetPointedRootSceneObject().GetComponent<T>();

    public static T? GetComponentInParentExcludeSelf<T>(this SceneObject sceneObject)
        where T : class => sceneObject.Transform.Parent?.GetComponentInParent<T>(includeInactive: true);

    public static bool IsPrefab(this SceneObject go) => go.IsTemplate;

    /// <summary>Returns the main of the template's shared instance, creating the instance if needed.</summary>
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

    /// <summary>Searches the active descendants only.</summary>
    public static bool HasChild(this SceneObject go, SceneObject child) =>
        go.Transform.GetComponentsInChildrenIgnoreSelf<Transform>().Contains(child.Transform);

    /// <summary>Returns the active objects of the hierarchy, starting with this one.</summary>
    public static List<SceneObject> GetChildSceneObjects(this SceneObject sceneObject, bool dontIncludeParent = false)
    {
        var transforms = sceneObject.GetComponentsInChildren<Transform>();
        return
        [
            .. transforms.Select(item => item.SceneObject).Where(item => !dontIncludeParent || item != sceneObject),
        ];
    }

    public static List<SceneObject> GetChildSceneObjects(this Component component) =>
        component.SceneObject.GetChildSceneObjects();

    /// <summary>Destroys at the end of the frame during play, otherwise immediately.</summary>
    public static void Destroy(this EngineObject engineObject)
    {
        if (Application.IsPlaying)
            EngineObject.Destroy(engineObject);
        else
            DestroyNow(engineObject);
    }

    public static void DestroyImmediate(this EngineObject engineObject) => DestroyNow(engineObject);

    /// <summary>Destroys every element and clears the list.</summary>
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
        if (number < 0)
        {
            Log.Error($"There is no layer {layer}");
            return;
        }
        foreach (var item in sceneObjects)
            item.Layer = number;
    }
}
