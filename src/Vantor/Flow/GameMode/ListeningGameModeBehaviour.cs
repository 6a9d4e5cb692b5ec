namespace Vantor;

/// <summary>A game-mode behaviour that answers channels from one phase to another, at most for as long as it lives.</summary>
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
