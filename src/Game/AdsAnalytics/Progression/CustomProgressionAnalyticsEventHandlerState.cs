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
        _progressionStart.Register(Main, OnProgressionStart);
        _progressionComplete.Register(Main, OnProgressionComplete);
        _progressionFailed.Register(Main, OnProgressionFailed);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _progressionStart.Unregister(Main, OnProgressionStart);
        _progressionComplete.Unregister(Main, OnProgressionComplete);
        _progressionFailed.Unregister(Main, OnProgressionFailed);
    }

    protected abstract void OnProgressionStart(OrdynSenderArgs sender, CustomAnalyticEventArgs args);

    protected abstract void OnProgressionComplete(OrdynSenderArgs sender, CustomAnalyticEventArgs args);

    protected abstract void OnProgressionFailed(OrdynSenderArgs sender, CustomAnalyticEventArgs args);
}
