namespace Engine;

/// <summary>Becomes true when a source raises an event, and stays true until it is enabled again.</summary>
public abstract class EventCondition<TSource> : ConditionTask
    where TSource : class
{
    // Cached, because the parameter may refer to another source by the time the condition is disabled.
    private TSource? _subscribed;
    private bool _wasRaised;

    protected abstract TSource? Source { get; }

    protected abstract void Subscribe(TSource source);

    protected abstract void Unsubscribe(TSource source);

    protected void OnRaised() => _wasRaised = true;

    protected override void OnEnable()
    {
        _wasRaised = false;
        if ((_subscribed = Source) is not null)
            Subscribe(_subscribed);
    }

    protected override void OnDisable()
    {
        if (_subscribed is not null)
            Unsubscribe(_subscribed);
        _subscribed = null;
    }

    protected override bool OnCheck() => _wasRaised;
}
