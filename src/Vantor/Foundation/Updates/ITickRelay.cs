namespace Vantor;

/// <summary>
/// Implements the tick events of an object that relays the engine's ticks, and raises the handlers when it ticks.
/// </summary>
internal interface ITickRelay : IUpdateBehaviour, IFixedUpdateBehaviour
{
    TickHandlers Ticks { get; }

    event Action IUpdateBehaviour.onUpdate
    {
        add => Ticks.Update.Add(value);
        remove => Ticks.Update.Remove(value);
    }

    event Action IFixedUpdateBehaviour.onFixedUpdate
    {
        add => Ticks.FixedUpdate.Add(value);
        remove => Ticks.FixedUpdate.Remove(value);
    }
}

/// <summary>Also relays the tick after each frame.</summary>
internal interface ILateTickRelay : ITickRelay, ILateUpdateBehaviour
{
    event Action ILateUpdateBehaviour.onLateUpdate
    {
        add => Ticks.LateUpdate.Add(value);
        remove => Ticks.LateUpdate.Remove(value);
    }
}

internal sealed class TickHandlers
{
    public readonly CallbackList<Action> Update = new();
    public readonly CallbackList<Action> FixedUpdate = new();
    public readonly CallbackList<Action> LateUpdate = new();
}
