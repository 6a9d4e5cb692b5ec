/*
 * Gives subclasses one path for reporting contacts: they call RaiseEnter or RaiseExit, and Raise
 * applies the ignore set and the two switches before it calls the handlers. Each event keeps its
 * handlers in its own callback list. Subclasses also supply Describe, which builds the argument
 * for the events that include the owner.
 */
namespace Vantor;

/// <summary>Raises enter and exit events, both with the plain collider and with its owner.</summary>
public abstract class BaseTriggerDetector : Component
{
    /// <summary>Raise the events that include the owner.</summary>
    [Serialized]
    private bool _useArgEvent;

    /// <summary>Raise the events that pass only the collider.</summary>
    [Serialized]
    private bool _useDefault = true;

    private readonly CallbackList<Action<Collider>> _enter = new();
    private readonly CallbackList<Action<Collider>> _exit = new();
    private readonly CallbackList<Action<TriggerEventArgs>> _argEnter = new();
    private readonly CallbackList<Action<TriggerEventArgs>> _argExit = new();
    /// <summary>
    /// Cached at the first successful lookup; while none is found, each read of Collider searches
    /// again.
    /// </summary>
    private Collider? _collider;

    public event Action<Collider> onTriggerEnter
    {
        add => _enter.Add(value);
        remove => _enter.Remove(value);
    }

    public event Action<Collider> onTriggerExit
    {
        add => _exit.Add(value);
        remove => _exit.Remove(value);
    }

    public event Action<TriggerEventArgs> onArgTriggerEnter
    {
        add => _argEnter.Add(value);
        remove => _argEnter.Remove(value);
    }

    public event Action<TriggerEventArgs> onArgTriggerExit
    {
        add => _argExit.Add(value);
        remove => _argExit.Remove(value);
    }

    /// <summary>Colliders that raise no events.</summary>
    public HashSet<Collider> IgnoredColliders { get; set; } = [];

    /// <summary>The detector's own collider.</summary>
    public virtual Collider? Collider => _collider ??= GetComponent<Collider>();

    /// <summary>
    /// Called at most once per contact, and all handlers of that event share the result.
    /// </summary>
    protected abstract TriggerEventArgs Describe(Collider other);

    protected void RaiseEnter(Collider other) => Raise(other, _enter, _argEnter);

    protected void RaiseExit(Collider other) => Raise(other, _exit, _argExit);

    private void Raise(
        Collider other,
        CallbackList<Action<Collider>> plain,
        CallbackList<Action<TriggerEventArgs>> described
    )
    {
        // Checked at the moment of each event, so a collider added to the set while it is inside
        // raises no exit.
        if (IgnoredColliders.Contains(other))
            return;
        if (_useDefault)
            plain.Raise(other);
        // Skips Describe when nobody listens. Subscribing is not enough by itself: _useArgEvent
        // must be on as well.
        if (!_useArgEvent || described.Count == 0)
            return;
        var args = Describe(other);
        described.Raise(args);
    }
}
