using System.Collections;

namespace Game;

/// <summary>The panels between a won level and the next one, each as a routine to wait for. All times are scaled.</summary>
public static class KestroviaUIFlows
{
    /// <summary>Seconds that the multiplier panel stays after its video, while the reward flies.</summary>
    private const float RewardTime = 2;

    /// <summary>Leaves the panel open: its own signal closes it.</summary>
    public static IEnumerator OfferAbilityPanelFlow(OfferPanelFlowArgs args)
    {
        if (Alive(args.Panel))
            args.Panel.SetActive(true);
        yield return Yielders.Get(args.WaitSeconds);
    }

    public static IEnumerator OfferCoinMultiplierPanelFlow(CoinMultiplierPanelFlowArgs args)
    {
        var (isDeclined, hasVideoEnded) = (false, false);
        AdRequestProvider.TryHideBanner(default);
        args.Panel.SetActive(true);
        args.PopUpOkayButton.OnClick.AddListener(Decline);
        args.RvEndedEvent.AddListener(OnVideoEnded);
        while (!isDeclined && !hasVideoEnded)
            yield return null;
        if (hasVideoEnded)
            yield return Yielders.Get(RewardTime);
        args.Panel.SetActive(false);
        args.PopUpOkayButton.OnClick.RemoveListener(Decline);
        args.RvEndedEvent.RemoveListener(OnVideoEnded);

        void Decline()
        {
            isDeclined = true;
            args.Panel.SetActive(false);
        }

        void OnVideoEnded() => hasVideoEnded = true;
    }

    public static IEnumerator CaveShopFirstTimePanelFlow(CaveShopFirstTimeFlowArgs args)
    {
        var isConfirmed = false;
        args.PopUpOkayButton.OnClick.AddListener(Confirm);
        args.PopUpPanel.SetActive(true);
        while (!isConfirmed)
            yield return null;
        args.PopUpOkayButton.OnClick.RemoveListener(Confirm);

        var (icon, goal) = (args.PopUpIcon.Transform, args.RealIcon.Transform);
        Tweens.Scale(icon, goal.LocalScale, args.IconMoveTime);
        yield return Tweens.MoveLocal(icon, goal.LocalPosition, args.IconMoveTime).Ease(Ease.InOutQuad);
        args.FakeIconLockedInPlaceEvent?.Raise();
        yield return Yielders.Get(args.AdditionalWaitTimeAfterIconLockIn);

        args.PopUpPanel.SetActive(false);
        args.IsEverShownAnimation?.Value = true;
        GlobalBlackboardKeeper.Get(args.ProgressionBBKey)?.SaveBlackboardToFile();

        void Confirm() => isConfirmed = true;
    }

    public static IEnumerator SkillCardShopFirstTimePanelFlow(CaveShopFirstTimeFlowArgs args) =>
        CaveShopFirstTimePanelFlow(args with { FakeIconLockedInPlaceEvent = null, IsEverShownAnimation = null });

    public static IEnumerator OfferCaveShopPanelFlow(OfferPanelFlowArgs args)
    {
        args.FadeOutEvent?.Raise();
        AdRequestProvider.TryHideBanner(default);
        yield return Yielders.Get(args.WaitSeconds);
        args.FadeInEvent?.Raise();
        args.Panel?.SetActive(true);
        args.LevelLight?.Variable?.Value?.SetActive(false);
        args.OpenMainCanvasEvent?.Raise();
    }
}
