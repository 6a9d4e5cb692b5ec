namespace Vantor;

/// <summary>An interaction between two mains, with a point and a direction.</summary>
public readonly record struct PositionalEventArgs(
    IMainBehaviour? Source,
    IMainBehaviour? EventSender,
    IMainBehaviour? Target,
    Collider? Collider,
    Vector3 Point,
    Vector3 Direction
);

public sealed class PositionalEventRegistryCVK : CustomVariableKey<PositionalEventRegistry>;

/// <summary>Relays a main's positional events and remembers the last one for each tag.</summary>
public sealed class PositionalEventRegistry : Component
{
    [Serialized]
    private MainBehaviour _ownerMain;

    private readonly Dictionary<string, PositionalEventArgs> _attackEvents = [];

    public event Action<PositionalEventRegistry, string, PositionalEventArgs>? onRegisterFloatEvent;

    public IMainBehaviour OwnerMain => _ownerMain;

    public void NotifyPositionalEvent(string tag, PositionalEventArgs source)
    {
        _attackEvents[tag] = source;
        onRegisterFloatEvent?.Invoke(this, tag, source);
    }
}
