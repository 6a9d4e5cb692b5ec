/*
 * Drives rewarded videos, interstitials, banners and the offline guard through a launched game
 * with local services. Launch takes remote settings as text, so each test shortens or switches on
 * just what it needs. Ads are requested by event, given a moment to open and then ended by hand
 * through Advertisement.Current with a chosen ending. Results are read from status flags, the
 * event log, the banner and the time scale.
 */
using Game;

namespace Tests;

public sealed class AdTests : ServiceTest
{
    private const string ShortTimers = """
        interstitialStartLevel = 3
        interstitialStartTimer = 1
        interstitialTimer = 20
        rvInterstitialTimer = 30
        """;

    [Theory]
    [InlineData(AdEnding.Watched, "Displayed ReceivedReward Dismissed")]
    [InlineData(AdEnding.ClosedEarly, "Displayed Dismissed")]
    [InlineData(AdEnding.Failed, "Displayed FailedToDisplay")]
    public void Rewarded_video_reports_its_ending_and_the_next_one_loads(AdEnding ending, string expected)
    {
        Launch();
        Request("ShowRewarded", "RVRevive");
        Run(0.1f);
        Assert.True(AdStatusProvider.IsRewardedPlaying);
        Assert.False(AdStatusProvider.IsRewardedReady);
        Advertisement.Current!.End(ending);
        // Time for the next video to load, which must happen even after a failed one.
        Run(3);
        Assert.False(AdStatusProvider.IsRewardedPlaying);
        Assert.True(AdStatusProvider.IsRewardedReady);
        // Splitting "analytics: AdEvent_RV:Displayed:Shop:2" at the colons puts "Displayed" at
        // index 2. The filter keeps only this placement at level 1, and the order of the steps
        // counts.
        Assert.Equal(
            ["Attempt", .. expected.Split(' ')],
            Events.Split('\n').Where(line => line.EndsWith(":RVRevive:1")).Select(line => line.Split(':')[2])
        );
    }

    [Fact]
    public void Interstitials_wait_for_the_level_both_timers_and_a_win()
    {
        Launch(ShortTimers);
        // The start level is 3, so finishing level 1 shows nothing and finishing level 2 does. The
        // third finish falls within the 20 seconds after that ad.
        Assert.False(FinishLevel());
        Assert.True(FinishLevel());
        Assert.False(FinishLevel());
        Run(21);
        // The 20 seconds have passed, so only the loss holds the ad back.
        Assert.False(FinishLevel("Lost"));

        Request("ShowRewarded");
        Run(0.1f);
        Advertisement.Current!.End(AdEnding.Watched);
        // The watched video starts a wait of 30 seconds of its own, which blocks this win although
        // the other timer has run out.
        Assert.False(FinishLevel());
        Run(31);
        Assert.True(FinishLevel());
    }

    [Fact]
    public void First_launch_period_elapses_although_it_blocks_the_other_timers()
    {
        // Start level 1 removes the level condition and leaves only the 5 seconds.
        Launch("interstitialStartLevel = 1\ninterstitialStartTimer = 5");
        Assert.False(Flag("CanShowInterstitial").Value);
        Run(5);
        Assert.True(Flag("CanShowInterstitial").Value);
    }

    [Theory]
    [InlineData(AdEnding.Watched)]
    [InlineData(AdEnding.Failed)]
    public void Level_start_waits_for_an_interstitial_however_it_ends(AdEnding ending)
    {
        Launch();
        var delegation = Resources.Load<EventDelegationContainer>("GameMode/WaitForStart")!;
        // Set directly, so the test needs neither a won level nor elapsed timers.
        Flag("ShouldShowInterstitial").Value = true;
        Request("ShowInterstitial");
        Run(0.1f);
        delegation.Start();
        Run(1);
        Assert.True(delegation.IsDelegating);
        Advertisement.Current!.End(ending);
        Run(1);
        Assert.False(delegation.IsDelegating);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("bannersDisabled = false", true)]
    public void Banner_shows_only_when_the_remote_value_allows_it(string remote, bool isShown)
    {
        Launch(remote);
        Request("ShowBanner");
        Run(6);
        Assert.Equal(isShown, BannerView.IsShown);
        Services.Consent.Show();
        Run(0.1f);
        Assert.False(BannerView.IsShown);
        Services.Consent.Dialog!.GetComponent<ConsentDialog>()!.End(0);
        // No time runs after the dialog ends, so the banner must return within that call, and only
        // if it was showing before.
        Assert.Equal(isShown, BannerView.IsShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Offline_guard_restores_the_time_scale_it_found(bool isSwitchedOff)
    {
        Launch("blockGameplayWhenNoInternet = 1");
        var network = (LocalNetwork)Services.Network;
        // Half speed tells a restored scale apart from one simply set to 1.
        Time.Scale = 0.5f;
        network.Reach = NetworkReach.None;
        Run(1.1f);
        Assert.Equal(0, Time.Scale);
        // The guard can let go in two ways: its setting is turned off while the network is still
        // away, or the network returns.
        if (isSwitchedOff)
            GameRun.Variable<intCVK, int>("Ads/BlockWhenOffline", "Ads/Blackboard").Value = 0;
        else
            network.Reach = NetworkReach.Local;
        Run(1.1f);
        Assert.Equal(0.5f, Time.Scale);
        Assert.DoesNotContain(Canvas.All, canvas => canvas.Name == "Offline");
    }

    /// <summary>A rewarded video that ends meanwhile, for example, lets time go on, and the deck builder stops it.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void Offline_guard_keeps_time_frozen_and_restores_the_latest_time_scale(float before, float latest)
    {
        Launch("blockGameplayWhenNoInternet = 1");
        var network = (LocalNetwork)Services.Network;
        Time.Scale = before;
        network.Reach = NetworkReach.None;
        Run(1.1f);

        var now = Time.Now;
        Time.Scale = latest;
        Run(0.1f);
        // The new scale must not take effect while offline, so time stands still. It is only
        // remembered, and comes into force once the network is back.
        Assert.Equal((0, now), (Time.Scale, Time.Now));

        network.Reach = NetworkReach.Local;
        Run(1.1f);
        Assert.Equal(latest, Time.Scale);
    }
}
