/*
 * Forwards trigger and collision contacts to events assigned as serialized data, one event type
 * per class. Only the trigger variant with an engine event passes the collider on; the others
 * raise theirs without telling listeners what touched the object.
 */
using Vantor;

namespace Drevno;

public sealed class T_GameEvent : BaseTriggerResponse
{
    [Serialized]
    public GameEvent Event;

    public override void OnResponse(Collider interaction) => Event.Raise(null);
}

public sealed class C_GameEvent : BaseCollisionResponse
{
    [Serialized]
    public GameEvent GameEvent;

    public override void OnResponse(Contact interaction) => GameEvent.Raise(null);
}

public sealed class T_EngineEvent : BaseTriggerResponse
{
    [Serialized]
    public EngineEvent<Collider> Event = new();

    public override void OnResponse(Collider interaction) => Event.Invoke(interaction);
}

public sealed class C_EngineEvent : BaseCollisionResponse
{
    [Serialized]
    public EngineEvent Event = new();

    /// <summary>
    /// This event has no parameter, so a listener that needs the contact can't get it from here.
    /// </summary>
    public override void OnResponse(Contact interaction) => Event.Invoke();
}

public sealed class T_EventSignal : BaseTriggerResponse
{
    [Serialized]
    private EventSignalContainer _eventSignalContainer;

    public override void OnResponse(Collider interaction) => _eventSignalContainer.Raise();
}
