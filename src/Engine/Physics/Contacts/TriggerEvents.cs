namespace Engine;

/// <summary>Calls what was authored when something comes into the triggers here, and when it leaves.</summary>
public sealed class TriggerEvents : Component, ITriggerEnter, ITriggerExit
{
    [Serialized]
    private EngineEvent<SceneObject> _onEnter = new();

    [Serialized]
    private EngineEvent<SceneObject> _onExit = new();

    /// <summary>Tells the object that came in.</summary>
    public EngineEvent<SceneObject> OnEnter => _onEnter;

    public EngineEvent<SceneObject> OnExit => _onExit;

    public void TriggerEnter(Contact contact) => _onEnter.Invoke(contact.Other.SceneObject);

    public void TriggerExit(Contact contact) => _onExit.Invoke(contact.Other.SceneObject);
}
