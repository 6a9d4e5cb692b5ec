namespace Vantor;

/// <summary>Advances the level counters on request, or leaves that to whoever listens to its delegate channel.</summary>
public abstract class LevelIncrementState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer? _levelIncrementRequest;

    /// <summary>Raised after every handled request, also when no counter changed.</summary>
    [Serialized]
    private EventSignalContainer? _levelIncrementCompletedEvent;

    /// <summary>Raised in place of the increment; whoever listens changes the level.</summary>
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

    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    [Serialized]
    private VarField<intCVK, int> _currentLevelIndex = new();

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
