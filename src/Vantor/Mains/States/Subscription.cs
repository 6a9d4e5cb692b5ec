namespace Vantor;

/// <summary>One subscription of a state. It ends when the state exits, or earlier through <see cref="Release"/>.</summary>
public abstract class Subscription(Delegate handler)
{
    public abstract bool IsActive { get; }

    internal Delegate Handler => handler;

    /// <summary>Safe to call after the subscription has ended.</summary>
    public abstract void Release();
}

internal sealed class Subscription<TSource, TCallback>(Delegate handler) : Subscription(handler)
    where TSource : class
{
    private TSource? _source;
    private Action<TSource, TCallback>? _remove;

    public override bool IsActive => _source is not null;

    public TCallback Callback { get; set; }

    public void Attach(TSource source, Action<TSource, TCallback> add, Action<TSource, TCallback> remove)
    {
        (_source, _remove) = (source, remove);
        add(source, Callback);
    }

    public override void Release()
    {
        if (_source is not { } source)
            return;
        _source = null;
        _remove!(source, Callback);
    }
}
