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
        this.Subscribe(_notifyCompleteLevelDecision, (s, _) => s.OnNotifyCompleteLevelDecision());
    }

    private void OnNotifyCompleteLevelDecision()
    {
        if (_isDesireRestart.Value)
            _isDesireRestart.Value = false;
        else
            OnLevelIncrementRequest();
    }
}
