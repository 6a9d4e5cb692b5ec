namespace Vantor;

/// <summary>Finds objects by the text tags that their containers and definers give them.</summary>
internal static class TagSearch
{
    /// <typeparam name="TContainer">Whose tags count: those of <see cref="TagContainer"/> only, or of mains too.</typeparam>
    public static bool CarriesTag<TContainer>(this SceneObject sceneObject, string tag)
        where TContainer : class, ITagContainer =>
        sceneObject.GetComponent<TContainer>()?.Tags.Contains(tag) == true
        || Array.Exists(sceneObject.GetComponents<ITagDefiner>(), definer => definer.Tag == tag);

    /// <summary>The active objects of the hierarchy that carry the tag, the parent included.</summary>
    public static IEnumerable<SceneObject> FindTagged<TContainer>(this Component parent, string tag)
        where TContainer : class, ITagContainer =>
        parent.GetChildSceneObjects().Where(sceneObject => sceneObject.CarriesTag<TContainer>(tag));
}
