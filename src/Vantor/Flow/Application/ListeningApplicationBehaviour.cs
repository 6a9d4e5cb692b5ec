namespace Vantor;

/// <summary>An application behavior whose channel subscriptions end when it is destroyed.</summary>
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
