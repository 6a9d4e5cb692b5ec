namespace Vantor;

/// <summary>An application behaviour that answers channels for as long as it lives.</summary>
public abstract class ListeningApplicationBehaviour : DirezizApplicationBehaviour
{
    private readonly ChannelSubscriptions _signals = new();

    protected void Listen(EventSignalContainer? channel, Action handler) => _signals.Subscribe(channel, handler);

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
    }
}
