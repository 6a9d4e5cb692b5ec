namespace Engine;

/// <summary>
/// Fills authored lists from the component's own tree, once a template or scene is read and before it is copied, children first.
/// It must find the same at every start, whatever the lists hold already.
/// </summary>
public interface IAuthoringStep
{
    void Author();
}

/// <summary>As above, for what only objects that stand in a scene have; templates are left out.</summary>
public interface ISceneAuthoringStep
{
    void AuthorInScene(string scene);
}
