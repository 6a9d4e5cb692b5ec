/*
 * Subscribes one hook to each event of a serialized list when its main is entered, and keeps the
 * index of the started level for subclasses.
 */
namespace Game;

/// <summary>Calls one hook for a list of keyed events of its main.</summary>
public abstract class CustomAnalyticsEventState : MonoStateComponent
{
    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    [Serialized]
    private List<OrdynEventField<CustomAnalyticEventArgs>> _customEvents = [];

    /// <summary>
    /// Stays 0 until a game mode start is seen, and then keeps its value when _levelIndex changes
    /// during the level.
    /// </summary>
    protected int _startedLevelIndex;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _levelIndex.Get(VariableBlackboard);
        this.OnGameModeStarted(s => s._startedLevelIndex = s._levelIndex.Value);
        foreach (var customEvent in _customEvents)
            this.Subscribe(customEvent, (s, sender, args) => s.OnCustomEvent(sender, args));
    }

    protected virtual void OnCustomEvent(OrdynSenderArgs senderArgs, CustomAnalyticEventArgs args) { }
}
