namespace Vantor;

/// <summary>Finds objects by their string tags.</summary>
public static class VDetectionUtil
{
    /// <summary>Adds the component of every active object in the hierarchy that carries the tag.</summary>
    public static void FillComponentListByTags<T>(Transform parent, string tag, List<T> components)
        where T : class
    {
        foreach (var sceneObject in parent.FindTagged<TagContainer>(tag))
            if (sceneObject.TryGetComponent<T>(out var component))
                components.Add(component);
    }

    /// <summary>As above for the objects themselves; here the tags of mains and body parts count too.</summary>
    public static void FillSceneObjectListByTags(Transform parent, string tag, List<SceneObject> sceneObjects) =>
        sceneObjects.AddRange(parent.FindTagged<ITagContainer>(tag));

    /// <summary>Whether the collider's object has the engine tag, and its pointed root has the string tag.</summary>
    public static bool CheckIsAppropriateTrigger(
        Collider other,
        string colliderGOTag,
        string mustExistTagOnRoot,
        out Transform? root
    )
    {
        root = other.SceneObject.Tag == colliderGOTag ? other.GetPointedRootTransform() : null;
        return root?.GetComponent<TagContainer>()?.Contains(mustExistTagOnRoot) == true;
    }

    public static bool CheckTagDefiners(SceneObject go, string tag, bool mustHaveTagDefiner)
    {
        var definers = go.GetComponents<TagDefiner>();
        return definers.Length == 0 ? !mustHaveTagDefiner : Array.Exists(definers, definer => definer.Tag == tag);
    }
}
