namespace Vantor;

/// <summary>Finds objects by the string tags of their tag containers and tag definers.</summary>
internal static class TagSearch
{
    /// <typeparam name="TContainer">
    /// <see cref="TagContainer"/> to check only that component, or <see cref="ITagContainer"/> to include mains.
    /// </typeparam>
    public static bool CarriesTag<TContainer>(this SceneObject sceneObject, string tag)
        where TContainer : class, ITagContainer =>
        sceneObject.GetComponent<TContainer>()?.Tags.Contains(tag) == true
        || Array.Exists(sceneObject.GetComponents<ITagDefiner>(), definer => definer.Tag == tag);

    /// <summary>Returns the active objects in the hierarchy that have the tag, including the parent.</summary>
    public static IEnumerable<SceneObject> FindTagged<TContainer>(this Component parent, string tag)
        where TContainer : class, ITagContainer =>
        parent.GetChildSceneObjects().Where(sceneObject => sceneObject.CarriesTag<TContainer>(tag));
}
