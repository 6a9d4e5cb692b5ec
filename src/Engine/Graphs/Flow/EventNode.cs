namespace Engine;

/// <summary>A node that starts flows when a source raises an event. It is subscribed exactly while its graph runs.</summary>
public abstract class EventNode<TSource> : FlowNode
    where TSource : class
{
    // Cached, because the parameter may refer to another source by the time the graph stops.
    private TSource? _subscribed;

    protected abstract TSource? Source { get; }

    protected abstract void Subscribe(TSource source);

    protected abstract void Unsubscribe(TSource source);

    protected override void OnGraphStarted()
    {
        if ((_subscribed = Source) is not null)
            Subscribe(_subscribed);
    }

    protected override void OnGraphStopped()
    {
        if (_subscribed is not null)
            Unsubscribe(_subscribed);
        _subscribed = null;
    }
}
