/*
 * Handles the player's choice after a level is completed. Entering the main resolves two
 * blackboard flags and subscribes to the restart and continue requests. Both requests end in
 * ContinueEndingProcess, which sets the auto-start flag, announces the decision, raises the
 * finalize channel and closes the panel; a restart differs only in setting its own flag first.
 */
namespace Vantor;

/// <summary>Continues from a completed level to the next one, or restarts it.</summary>
public sealed class LevelCompletedContinueNextFlowHandlerState : MonoStateComponent
{
    /// <summary>Set when the player chooses to restart.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _isDesireRestart = new();

    /// <summary>Set to start the next level automatically.</summary>
    [Serialized]
    private VarField<boolCVK, bool> _autoStartNextTrigger = new();

    [Serialized]
    private OrdynEventField _restartRequest = new();

    [Serialized]
    private OrdynEventField _continueNextRequest = new();

    [Serialized]
    private OrdynEventField _completeLevelDecision = new();

    [Serialized]
    private EventSignalContainer _continueToFinalizeFlow;

    [Serialized]
    private PanelRequestSignalContainer? _closePanelRequest;

    [Serialized]
    private UIPanelKey? _panelKey;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // The flags are resolved before the subscriptions are made, because both handlers write to
        // them.
        _isDesireRestart.Get(VariableBlackboard);
        _autoStartNextTrigger.Get(VariableBlackboard);
        this.Subscribe(_restartRequest, (s, _) => s.Restart());
        this.Subscribe(_continueNextRequest, (s, _) => s.ContinueEndingProcess());
    }

    private void Restart()
    {
        // Must be set before the shared path runs, so that whatever reacts to its events can
        // already see that a restart was chosen.
        _isDesireRestart.Value = true;
        ContinueEndingProcess();
    }

    private void ContinueEndingProcess()
    {
        // Written before the events are raised, so their subscribers read the new value.
        _autoStartNextTrigger.Value = true;
        _completeLevelDecision.Raise(Main);
        _continueToFinalizeFlow.Raise();
        // The close request is optional and comes last, after the flow has been told to finalize.
        if (Alive(_closePanelRequest))
            _closePanelRequest.Raise(new PanelRequestArg { PanelKey = _panelKey });
    }
}
