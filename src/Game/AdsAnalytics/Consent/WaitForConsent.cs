/*
 * Holds up a delegation until the consent dialog has closed. A begin reports ready at once if no
 * dialog is active; otherwise it reports not ready, and OnClosed reports ready later.
 */
namespace Game;

/// <summary>Blocks a delegation while the consent dialog is open.</summary>
public sealed class WaitForConsent : Component, IEventDelegator
{
    [Serialized]
    private EventDelegationContainer _delegation;

    public void OnDelegationBegin()
    {
        if (Services.Consent.IsActive)
            Services.Consent.Closed += OnClosed;
        _delegation.UpdateDelegation(this, !Services.Consent.IsActive);
    }

    public void OnDelegationCompleted() { }

    public void OnDelegationCancelled() => Services.Consent.Closed -= OnClosed;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _delegation.Register(this);
    }

    protected override void WhenDestroyed()
    {
        Services.Consent.Closed -= OnClosed;
        _delegation.Unregister(this);
        base.WhenDestroyed();
    }

    private void OnClosed()
    {
        // The handler removes itself on its first call, so a later dialog does not complete a
        // delegation that did not wait for it.
        Services.Consent.Closed -= OnClosed;
        _delegation.UpdateDelegation(this, true);
    }
}
