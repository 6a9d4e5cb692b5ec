namespace Vantor;

/// <summary>Initializes, begins and stops an actor in response to action keys.</summary>
public class ActorActionInvoker : Component, IActionKeyInvokable
{
    [Serialized]
    private Actor _actor;

    [Serialized]
    private ActionKey? _initializeKey;

    [Serialized]
    private ActionKey? _beginKey;

    [Serialized]
    private ActionKey? _stopKey;

    public void Invoke(ActionKey key) => ActorKeys.Invoke(_actor, key, _initializeKey, _beginKey, _stopKey);
}
