namespace Vantor;

/// <summary>The subscriptions of one state. Bound handlers are kept, so that subscribing again allocates nothing.</summary>
internal sealed class SubscriptionScope
{
    private readonly List<Subscription> _subscriptions = [];

    /// <summary>Returns an inactive subscription created earlier for this handler, or null.</summary>
    public Subscription<TSource, TCallback>? FindIdle<TSource, TCallback>(Delegate handler)
        where TSource : class
    {
        foreach (var subscription in _subscriptions)
            if (
                ReferenceEquals(subscription.Handler, handler)
                && subscription is Subscription<TSource, TCallback> { IsActive: false } idle
            )
                return idle;
        return null;
    }

    public void Add(Subscription subscription)
    {
        // A capturing lambda is a new delegate each time, and would otherwise pile up.
        _subscriptions.RemoveAll(old => !old.IsActive && old.Handler.Method == subscription.Handler.Method);
        _subscriptions.Add(subscription);
    }

    public void ReleaseAll()
    {
        for (var i = _subscriptions.Count - 1; i >= 0; i--)
            _subscriptions[i].Release();
    }
}
