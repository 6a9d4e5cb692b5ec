/*
 * Fills the hooks of two progression handler bases with empty bodies. The states can still be
 * entered and the bases still subscribe and track the level, but nothing is sent.
 */
namespace Game;

// The second analytics service receives no events on this platform.

public sealed class TallyoProgressionAnalyticsEventHandlerState : ProgressionAnalyticsEventHandlerState
{
    protected override void OnSendLevelStart(int startedLevelIndex) { }

    protected override void OnSendLevelComplete(int finishedLevelIndex) { }

    protected override void OnSendLevelFail(int failedLevelIndex) { }
}

/// <summary>
/// The overrides cannot be left out, because the base declares the hooks abstract.
/// </summary>
public sealed class TallyoCustomProgressionAnalyticsEventSenderState : CustomProgressionAnalyticsEventHandlerState
{
    protected override void OnProgressionStart(OrdynSenderArgs sender, CustomAnalyticEventArgs args) { }

    protected override void OnProgressionComplete(OrdynSenderArgs sender, CustomAnalyticEventArgs args) { }

    protected override void OnProgressionFailed(OrdynSenderArgs sender, CustomAnalyticEventArgs args) { }
}
