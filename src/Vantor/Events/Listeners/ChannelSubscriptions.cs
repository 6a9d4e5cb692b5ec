namespace Vantor;

/// <summary>Subscriptions to channels that are dropped together.</summary>
public sealed class ChannelSubscriptions
{
    private readonly List<(EventSignalContainer Channel, Action Handler)> _subscriptions = [];

    /// <summary>A channel that content left out is skipped.</summary>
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
