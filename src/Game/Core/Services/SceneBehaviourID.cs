namespace Game;

/// <summary>A persistent id by which saves refer to a level object. Instances created at run time have none.</summary>
public sealed class SceneBehaviourID : Component, ISceneAuthoringStep
{
    [Serialized]
    private UniqueID _id;

    public string ID => _id.Value ?? "";

    /// <summary>Whether exactly one object of the loaded scenes has that id.</summary>
    public static bool IsUnique(string id) =>
        Scenes.FindComponents<SceneBehaviourID>(includeInactive: true).Count(other => other.ID == id) == 1;

    public void ResetId()
    {
        _id.Value = Guid.NewGuid().ToString();
        Log.Info("Setting new ID on object: " + Name, SceneObject);
    }

    void ISceneAuthoringStep.AuthorInScene(string scene)
    {
        if (ID == "")
            _id.Value = scene + PathOf(Transform);
    }

    private static string PathOf(Transform transform) =>
        (transform.Parent is { } parent ? PathOf(parent) : "") + "/" + transform.Name;
}

public record struct UniqueID
{
    [Serialized]
    public string Value;
}
