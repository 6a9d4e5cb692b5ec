/*
 * Checks when the ad banner is visible and how the cross-promotion dialog answers requests to show
 * and hide. The constructor starts the runtime, loads the ads gallery and runs it for three
 * seconds at 45 fps, so a test begins on a live scene with that frame rate behind it. Tests then
 * raise signals, click gallery buttons or set blackboard variables, and read the outcome from
 * BannerView or from the dialogs in the scene.
 */
using Game;

namespace Tests;

/// <summary>Runs the gallery with the banner rules and the cross-promotion, which the shipped game leaves off.</summary>
public sealed class BannerTests : MenuTest
{
    public BannerTests()
    {
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/Ads");
        Clock.Run(3, 1 / 45f);
    }

    private static bool IsPromotionShown =>
        Scenes.FindComponents<ServiceDialog>().Exists(dialog => dialog.Name.StartsWith("CrossPromotion"));

    [Fact]
    public void Cross_promotion_shows_and_hides_on_request_but_not_over_the_consent_dialog()
    {
        Resources.Load<AdRequestSignalContainer>("Ads/ShowPromotion")!.Raise(default);
        Assert.True(IsPromotionShown);
        Resources.Load<AdRequestSignalContainer>("Ads/HidePromotion")!.Raise(default);
        Clock.Frames(1);
        Assert.False(IsPromotionShown);

        Services.Consent.Show();
        VantorCrossPromo.ShowCrossPromoStatic();
        ExpectError("GDPR is active");
        Assert.False(IsPromotionShown);
    }

    [Fact]
    public void Cross_promotion_created_on_demand_can_be_shown()
    {
        // The reset discards the gallery that the constructor loaded, so the static call has to
        // work without it.
        Runtime.Reset();
        var shows = 0;
        VantorCrossPromo.onShow += () => shows++;
        VantorCrossPromo.ShowCrossPromoStatic();
        Assert.Equal(1, shows);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Banner_is_switched_on_from_the_fourth_level(int level, bool isShown)
    {
        GameRun.Variable<intCVK, int>("Progress/LevelNumber", "Ads/StandBlackboard").Value = level;
        ClickFirst("Actions/Hide");
        Assert.False(BannerView.IsShown);
        ClickFirst("Actions/Banner");
        Assert.Equal(isShown, BannerView.IsShown);
    }

    [Fact]
    public void Banner_follows_the_frame_rate_but_never_overrides_the_remote_switch()
    {
        // The steps depend on each other. The banner is on after 45 fps at the start, but 45 fps
        // does not bring it back once 20 fps has hidden it; 60 fps does. Between the two limits
        // the banner keeps its state.
        Assert.True(BannerView.IsShown);
        Assert.False(IsShownAfterRunningAt(20));
        Assert.False(IsShownAfterRunningAt(45));
        Assert.True(IsShownAfterRunningAt(60));
        GameRun.Variable<boolCVK, bool>("Ads/AreBannersEnabled", "Ads/Blackboard").Value = false;
        Assert.False(IsShownAfterRunningAt(60));

        static bool IsShownAfterRunningAt(float fps)
        {
            Clock.Run(11, 1 / fps);
            return BannerView.IsShown;
        }
    }
}
