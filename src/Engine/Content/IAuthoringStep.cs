namespace Engine;

/// <summary>
/// Fills authored lists from the component's hierarchy, children first, after a template or scene is read and before it
/// is copied. It must be deterministic and must not depend on what the lists already hold.
/// </summary>
public interface IAuthoringStep
{
    void Author();
}

/// <summary>Like <see cref="IAuthoringStep"/>, but runs only for objects in a scene, not for templates.</summary>
public interface ISceneAuthoringStep
{
    void AuthorInScene(string scene);
}
