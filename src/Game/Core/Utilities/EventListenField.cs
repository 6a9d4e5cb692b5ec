using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Names an event by key; registering has no effect.</summary>
public struct EventListenField<T>
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private GenericKey? _eventKey;

    public readonly void Register(Action<T> callback) { }

    public readonly void Unregister(Action<T> callback) { }
}
