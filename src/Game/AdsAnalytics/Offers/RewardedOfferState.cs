/*
 * Ties a button to a rewarded video. A click raises a request with the subclass's placement, and a
 * reward event with the same placement calls the subclass's Grant, which can use ClosePanel to
 * finish.
 */
namespace Game;

/// <summary>
/// Requests a rewarded video when a button is clicked, and handles the reward that carries its own placement.
/// </summary>
public abstract class RewardedOfferState : MonoStateComponent
{
    [Serialized]
    private AdRequestSignalContainer _rvRequest;

    [Serialized]
    private AdEventSignalContainer _rvRewardEvent;

    [Serialized]
    private PanelRequestSignalContainer _panelCloseRequest;

    [Serialized]
    private UIPanelKey _closedPanelKey;

    protected abstract Button Button { get; }

    protected abstract string Placement { get; }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        this.OnClick(Button, s => s._rvRequest.Raise(new() { Placement = s.Placement, RequestTag = "" }));
        this.Subscribe(_rvRewardEvent, (s, args) => s.OnRewardedRVCompleted(args));
    }

    protected abstract void Grant();

    protected void ClosePanel() =>
        _panelCloseRequest.Raise(new(_closedPanelKey, WaitForOtherPanelDisappear: true, OtherClosesImmediately: false));

    private void OnRewardedRVCompleted(AdEventArgs args)
    {
        // Offers can listen to the same reward channel, so this check keeps a video watched for
        // RVSkip from also granting RVRevive.
        if (args.Placement == Placement)
            Grant();
    }
}
