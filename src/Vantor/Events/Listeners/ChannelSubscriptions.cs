namespace Vantor;

/// <summary>A set of channel subscriptions that are removed together.</summary>
public sealed class ChannelSubscriptions
{
    private readonly List<(EventSignalContainer Channel, Action Handler)> _subscriptions = [];

    /// <summary>Ignores a missing channel.</summary>
    public void Subscribe(EventSignalContainer? channel, Action handler)
    {
        if (!Alive(channel))
            return;
        channel.Register(handler);
        _subscriptions.Add((channel, handler));
    }

    public void UnsubscribeAll()
    {
        foreach (var (channel, handler) in _subscriptions)
            channel.Unregister(handler);
        _subscriptions.Clear();
    }
}
