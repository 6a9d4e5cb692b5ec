namespace Vantor;

/// <summary>
/// A game mode behavior whose channel subscriptions end on <see cref="StopListening"/> or destruction.
/// </summary>
public abstract class ListeningGameModeBehaviour : DirezizGameModeBehaviour
{
    private readonly ChannelSubscriptions _signals = new();

    protected void Listen(EventSignalContainer? channel, Action handler) => _signals.Subscribe(channel, handler);

    protected virtual void StopListening() => _signals.UnsubscribeAll();

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        StopListening();
    }
}
