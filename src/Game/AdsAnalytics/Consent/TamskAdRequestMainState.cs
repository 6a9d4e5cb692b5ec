/*
 * Decides when the nested ad state may run. Entry either starts it at once, starts it because the
 * consent flow is already done, or leaves it to the subscription on the done flag. _stateIsRunning
 * pairs each entry with one exit.
 */
namespace Game;

/// <summary>Enters the ad states once the consent flow is done.</summary>
public sealed class TamskAdRequestMainState : InitializedMonoStateComponent
{
    /// <summary>Enter the ad states only if ad consent was granted.</summary>
    [Serialized]
    private bool _consentBasedRunning;

    [Serialized]
    private VarField<boolCVK, bool> _isGDPRDone = new();

    /// <summary>When false, the ad states are entered without waiting for the consent flow.</summary>
    [Serialized]
    private bool _checkForGDPRAdConsent = true;

    [Serialized]
    private StateField _adRunningState = new();

    private bool _stateIsRunning;

    /// <summary>
    /// A refusal leaves _stateIsRunning false, so a later call checks the consent again.
    /// </summary>
    public void TryStartIfNotRunning()
    {
        if (_stateIsRunning)
            return;
        if (_consentBasedRunning && !Services.Consent.IsAdConsentGranted)
        {
            AdLog.Info("Consent was not granted, ad request states won't be running!");
            return;
        }
        var reason = _consentBasedRunning ? "Consent was GRANTED!" : "Consent was not important";
        AdLog.Info(reason + ", AD REQUEST STATES WILL BE RUNNING!");
        EnterAdStates();
    }

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        _adRunningState.InitializeIfNeedsInitialize(pool);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        // The subscription covers a flow that finishes later, the check below one that has already
        // finished. If both fire, the running flag stops the second start.
        this.Subscribe(_isGDPRDone.Get(VariableBlackboard), (s, isDone) => s.OnIsGDPRDoneChanged(isDone));
        // This path skips TryStartIfNotRunning, so _consentBasedRunning is not consulted.
        if (!_checkForGDPRAdConsent)
            EnterAdStates();
        else if (_isGDPRDone.Value)
            TryStartIfNotRunning();
        else
            AdLog.Info("Waiting for GDPR to resolve");
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        // The nested state may never have been entered, and then must not be exited.
        if (!_stateIsRunning)
            return;
        _stateIsRunning = false;
        _adRunningState.State.CheckoutExit();
    }

    private void OnIsGDPRDoneChanged(bool isDone)
    {
        if (isDone)
            TryStartIfNotRunning();
    }

    private void EnterAdStates()
    {
        // Set before entering, so a start request raised during the entry is ignored.
        _stateIsRunning = true;
        _adRunningState.State.CheckoutEnter(Main);
    }
}
