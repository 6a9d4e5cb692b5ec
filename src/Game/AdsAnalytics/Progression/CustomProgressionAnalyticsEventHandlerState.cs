/*
 * Routes three serialized events to three hooks and passes the sender and the arguments on
 * unchanged. The subscriptions are made when the main is entered, so a subclass only has to
 * implement the hooks.
 */
namespace Game;

/// <summary>Calls a hook for each of three keyed progression events of its main.</summary>
public abstract class CustomProgressionAnalyticsEventHandlerState : MonoStateComponent
{
    [Serialized]
    private OrdynEventField<CustomAnalyticEventArgs> _progressionStart = new();

    [Serialized]
    private OrdynEventField<CustomAnalyticEventArgs> _progressionComplete = new();

    [Serialized]
    private OrdynEventField<CustomAnalyticEventArgs> _progressionFailed = new();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_progressionStart, (s, sender, args) => s.OnProgressionStart(sender, args));
        this.Subscribe(_progressionComplete, (s, sender, args) => s.OnProgressionComplete(sender, args));
        this.Subscribe(_progressionFailed, (s, sender, args) => s.OnProgressionFailed(sender, args));
    }

    /// <summary>
    /// The hooks are abstract, unlike the virtual one in CustomAnalyticsEventState, so a subclass
    /// must spell out its response to each event, even an empty one.
    /// </summary>
    protected abstract void OnProgressionStart(OrdynSenderArgs sender, CustomAnalyticEventArgs args);

    protected abstract void OnProgressionComplete(OrdynSenderArgs sender, CustomAnalyticEventArgs args);

    protected abstract void OnProgressionFailed(OrdynSenderArgs sender, CustomAnalyticEventArgs args);
}
