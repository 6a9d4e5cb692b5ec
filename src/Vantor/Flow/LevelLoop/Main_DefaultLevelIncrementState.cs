namespace Vantor;

/// <summary>Advances the level counters when a level is completed; by default only on a win.</summary>
public sealed class Main_DefaultLevelIncrementState : LevelIncrementState
{
    [Serialized]
    private OrdynEventField _notifyCompleteLevelDecision = new();

    [Serialized]
    private bool _onlyOnWins = true;

    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcome = new();

    [Serialized]
    private GenericKey? _winKey;

    /// <summary>When true, the next decision is a restart and does not advance the counters.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _isDesireRestart = new();

    private readonly Action<OrdynSenderArgs> _onDecision;

    public Main_DefaultLevelIncrementState() => _onDecision = OnNotifyCompleteLevelDecision;

    public override void HandleIncrement()
    {
        if (!_onlyOnWins || _outcome.Value == _winKey)
            base.HandleIncrement();
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _outcome.Get(VariableBlackboard);
        _isDesireRestart.Get(VariableBlackboard);
        _notifyCompleteLevelDecision.Register(Main, _onDecision);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _notifyCompleteLevelDecision.Unregister(Main, _onDecision);
    }

    private void OnNotifyCompleteLevelDecision(OrdynSenderArgs sender)
    {
        if (_isDesireRestart.Value)
            _isDesireRestart.Value = false;
        else
            OnLevelIncrementRequest();
    }
}
