namespace Vantor;

/// <summary>Advances the level counters on request, or delegates that to the subscribers of a channel.</summary>
public abstract class LevelIncrementState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer? _levelIncrementRequest;

    /// <summary>Raised after every handled request, even if no counter changed.</summary>
    [Serialized]
    private EventSignalContainer? _levelIncrementCompletedEvent;

    /// <summary>If set, raised instead of incrementing; a subscriber then changes the level.</summary>
    [Serialized]
    private EventSignalContainer? _levelChangeDelegate;

    [Serialized]
    private VarField<ILevelListConfigCVK, ILevelListConfig> _levelListConfig = new();

    [Serialized]
    private VarField<intCVK, int> _currentAttemptCount = new();

    [Serialized]
    private VarField<intCVK, int> _latestCompletedLevelAttemptCount = new();

    [Serialized]
    private VarField<intCVK, int> _latestCompletedLevelIndex = new();

    /// <summary>Index in the level list of the level to load next.</summary>
    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    /// <summary>Zero-based level index that keeps increasing past the end of the list.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentLevelIndex = new();

    /// <summary>One-based level number.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentLevelCount = new();

    private readonly ChannelSubscriptions _signals = new();

    public bool HasLevelChangeDelegate => Alive(_levelChangeDelegate);

    private LevelCounters Counters =>
        new(
            _loadedLevelIndex,
            _currentLevelIndex,
            _currentLevelCount,
            _latestCompletedLevelIndex,
            _latestCompletedLevelAttemptCount,
            _currentAttemptCount
        );

    public virtual void HandleIncrement() => Counters.MoveOn(_levelListConfig.Value);

    protected void OnLevelIncrementRequest()
    {
        if (HasLevelChangeDelegate)
            _levelChangeDelegate!.Raise();
        else
            HandleIncrement();
        if (Alive(_levelIncrementCompletedEvent))
            _levelIncrementCompletedEvent.Raise();
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _levelListConfig.Get(VariableBlackboard);
        Counters.Find(VariableBlackboard);
        _signals.Subscribe(_levelIncrementRequest, OnLevelIncrementRequest);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _signals.UnsubscribeAll();
    }
}
