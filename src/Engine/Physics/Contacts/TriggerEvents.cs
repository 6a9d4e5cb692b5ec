namespace Engine;

/// <summary>Raises authored events when something enters or exits this object's triggers.</summary>
public sealed class TriggerEvents : Component, ITriggerEnter, ITriggerExit
{
    [Serialized]
    private EngineEvent<SceneObject> _onEnter = new();

    [Serialized]
    private EngineEvent<SceneObject> _onExit = new();

    public void TriggerEnter(Contact contact) => _onEnter.Invoke(contact.Other.SceneObject);

    public void TriggerExit(Contact contact) => _onExit.Invoke(contact.Other.SceneObject);
}
