namespace Vantor;

/// <summary>Advances the level indexes when a level is completed. Past the end of the list the first level comes again.</summary>
public sealed class Main_DefaultLevelIncrementState : MonoStateComponent
{
    [Serialized]
    private OrdynEventField _notifyCompleteLevelDecision = new();

    [Serialized]
    private EventSignalContainer? _levelIncrementRequest;

    /// <summary>Raised after every handled decision or request, also when no index changed.</summary>
    [Serialized]
    private EventSignalContainer _levelIncrementCompletedEvent;

    /// <summary>Raised in place of the increment; whoever listens changes the level.</summary>
    [Serialized]
    private EventSignalContainer? _levelChangeDelegate;

    [Serialized]
    private bool _onlyOnWins = true;

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcome = new();

    [Serialized]
    private GenericKey? _winKey;

    /// <summary>The next decision is a restart and advances nothing.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _isDesireRestart = new();

    [Serialized]
    private VarField<ILevelListConfigCVK, ILevelListConfig> _levelListConfig = new();

    [Serialized]
    private VarField<intCVK, int> _currentAttemptCount = new();

    [Serialized]
    private VarField<intCVK, int> _latestCompletedLevelAttemptCount = new();

    [Serialized]
    private VarField<intCVK, int> _latestCompletedLevelIndex = new();

    /// <summary>Index in the list of the level to load next.</summary>
    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    /// <summary>Grows for ever.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentLevelIndex = new();

    /// <summary>The level's number, counted from 1.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentLevelCount = new();

    private readonly Action<OrdynSenderArgs> _onDecision;
    private readonly Action _onRequest;

    public Main_DefaultLevelIncrementState() =>
        (_onDecision, _onRequest) = (OnNotifyCompleteLevelDecision, OnLevelIncrementRequest);

    public bool HasLevelChangeDelegate => Alive(_levelChangeDelegate);

    public void HandleIncrement()
    {
        if (_onlyOnWins && _outcome.Value != _winKey)
            return;
        if (_levelListConfig.Value is not { TotalLevelCount: > 0 } levels)
        {
            Log.Error("The level list is empty: there is no next level", this);
            return;
        }
        var completed = _currentLevelIndex.Value;
        _loadedLevelIndex.Value = (completed + 1) % levels.TotalLevelCount;
        _currentLevelIndex.Value = completed + 1;
        _currentLevelCount.Value = completed + 2;
        _latestCompletedLevelIndex.Value = completed;
        _latestCompletedLevelAttemptCount.Value = _currentAttemptCount.Value;
        _currentAttemptCount.Value = 0;
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = VariableBlackboard;
        _outcome.Get(blackboard);
        _levelListConfig.Get(blackboard);
        _currentAttemptCount.Get(blackboard);
        _latestCompletedLevelAttemptCount.Get(blackboard);
        _latestCompletedLevelIndex.Get(blackboard);
        _isDesireRestart.Get(blackboard);
        _loadedLevelIndex.Get(blackboard);
        _currentLevelCount.Get(blackboard);
        _currentLevelIndex.Get(blackboard);
        _notifyCompleteLevelDecision.Register(Main, _onDecision);
        if (Alive(_levelIncrementRequest))
            _levelIncrementRequest.Register(_onRequest);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _notifyCompleteLevelDecision.Unregister(Main, _onDecision);
        if (Alive(_levelIncrementRequest))
            _levelIncrementRequest.Unregister(_onRequest);
    }

    private void OnNotifyCompleteLevelDecision(OrdynSenderArgs sender)
    {
        if (_isDesireRestart.Value)
            _isDesireRestart.Value = false;
        else
            OnLevelIncrementRequest();
    }

    private void OnLevelIncrementRequest()
    {
        if (HasLevelChangeDelegate)
            _levelChangeDelegate!.Raise();
        else
            HandleIncrement();
        _levelIncrementCompletedEvent.Raise();
    }
}
