/*
 * Plays levels, ads and launches with local services and checks which lines reach the event log.
 * Launch starts a game that is past its consent step, while the consent test walks through the
 * intro itself. Several tests start the game twice, with Runtime.Reset between the runs, to see
 * what is kept from one launch to the next. The rest feed the analytics directly and check the
 * size, the score or the format of what is written.
 */
using System.IO;
using Game;

namespace Tests;

public sealed class AnalyticsTests : ServiceTest
{
    [Fact]
    public void Played_levels_and_ads_are_reported_to_every_service_without_a_full_token()
    {
        Launch();
        // A loss and then a win on the same level, so the completion must be reported as attempt
        // 2.
        FinishLevel("Lost");
        FinishLevel();
        Request("ShowRewarded", "Shop");
        Run(0.1f);
        // Each line only has to occur somewhere; their order and further lines are not checked.
        // Tokens appear as two characters and dots.
        string[] expected =
        [
            "analytics: DE_LevelStart:1",
            "analytics: DE_LevelFail:1",
            "analytics: GameFinish:level_1:outcome_FAIL:ParsedTime:1",
            "social network: level_fail level=1",
            "publisher: level_restart level=1 attempt=2",
            "publisher: level_complete level=1 attempt=2 score=0",
            "analytics: progression status=Complete progression=1",
            "social network: level_completed level=1",
            "attribution: event token=b3...",
            "analytics: AdEvent_RV:Displayed:Shop:2",
            "backend: RewardedDisplayed level=2",
            "backend: watch_rewarded_3",
            "publisher: rewarded_video_show placement=Shop",
            "attribution: event token=y6...",
        ];
        Assert.All(expected, line => Assert.Contains(line, Events));
        // The log is searched together with the events, because a full token or the device ID must
        // show up in neither.
        var everything = Events + string.Concat(Log.Lines.Select(line => line.Text));
        Assert.All(
            ["b3wz7n", "y6fx4d", "local-app-token", "local-sdk-key", Application.DeviceId],
            secret => Assert.DoesNotContain(secret, everything)
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Consent_is_requested_once_without_a_timeout_and_controls_analytics(bool allowsStatistics)
    {
        Services.Region = ConsentStatus.Applies;
        var game = new GameRun("");
        RuntimeInitializer.Initialize();
        Scenes.Load("Intro");
        GameRun.Run(40);
        // After 40 seconds with the dialog open no stage of the launch may have passed, so nothing
        // but an answer lets the game go on.
        Assert.Empty(game.Passed);
        var dialog = Services.Consent.Dialog!.GetComponent<ConsentDialog>()!;
        dialog.Statistics.IsOn = allowsStatistics;
        dialog.End(0);
        game.RunUntil("Started");
        Run(1);
        Assert.True(AdStatusProvider.IsRewardedReady);
        // Refusing statistics must leave the event log empty, while rewarded videos load either
        // way.
        Assert.Equal(allowsStatistics, Events.Length > 0);

        // A second launch must remember the answer: no dialog, and the greeting is reached within
        // 1.5 seconds.
        Runtime.Reset();
        RuntimeInitializer.Initialize();
        Scenes.Load("Intro");
        Run(1.5f);
        Assert.False(Services.Consent.IsActive);
        Assert.True(GameModeStatusProvider.IsGameModeGreet);
    }

    [Fact]
    public void Retention_day_is_reported_once_and_ad_counts_when_they_are_reached()
    {
        Launch();
        var retention = Scenes.FindComponent<AttriboRetentionEventSender>()!;
        // Kept before the first exit, because entering the state again needs it.
        var main = retention.Main;
        GameRun.Variable<Vantor.intCVK, int>("Progress/DaysSinceFirstLaunch", "Progress/Blackboard").Value = 1;
        // Four entries on day 1 and four watched videos must still give one line for the day and
        // one for the ad count.
        for (var i = 0; i < 4; i++)
        {
            retention.CheckoutExit();
            retention.CheckoutEnter(main);
            Request("ShowRewarded");
            Run(0.1f);
            Advertisement.Current!.End(AdEnding.Watched);
            Run(1);
        }
        Assert.Single(EventLog.Lines, "attribution: event token=da...");
        Assert.Single(EventLog.Lines, "attribution: event token=ad...");
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.5f)]
    public void Retention_day_is_reported_at_launch_at_any_frame_rate(float frame)
    {
        Launch();
        // Moves the first launch back a day and restarts, so the new run has to work out day 1
        // from the stored date.
        GameRun.Variable<DateTimeCVK, DateTime>("Progress/FirstLaunch", "Progress/Blackboard").Value =
            DateTime.Now.AddDays(-1);
        Runtime.Quit();
        Runtime.Reset();

        GameRun.Open();
        // Ten seconds are 500 steps at 0.02 but only 20 at 0.5, and the report must come once in
        // both.
        Clock.Run(10, frame);

        Assert.Single(EventLog.Lines, "attribution: event token=da...");
    }

    [Fact]
    public void Event_log_stays_bounded()
    {
        Launch();
        var text = new string('x', 10_000);
        // Sends 5,000,000 characters in all, well over twice what the files may hold together.
        for (var i = 0; i < 500; i++)
            Services.Analytics.Send(text);
        Assert.InRange(
            new DirectoryInfo(Application.DataPath).GetFiles("events*").Sum(file => file.Length),
            1,
            2_200_000
        );
    }

    [Fact]
    public void A_level_is_reported_with_the_score_that_the_game_supplies()
    {
        Launch();
        // Both fields are set, since the flag says that a score exists. With no handler, a level
        // is reported with score 0, as in the first test.
        TamskAnalyticsEventUtility.onLevelScoreRequestEvent += score =>
            (score.HasLevelScore, score.LevelScoreCount) = (true, 70);
        FinishLevel();
        Assert.Contains("publisher: level_complete level=1 attempt=1 score=70", Events);
    }

    [Fact]
    public void Framework_events_reach_the_analytics_with_their_parameters_in_order()
    {
        Launch();
        // With a single format in the list, each event below gives one line, so the last two lines
        // are exactly these two events.
        var handler = Authored.With(
            AnalyticEventHandler.instance!,
            "_formats",
            new List<AnalyticEventFormat> { Authored.Make<MetriconEventFormat>() }
        );
        handler.SendLevelFail();
        handler.SendSpecialEvent("buy", "a", "b", "c");
        Assert.Equal(
            ["analytics: progression status=Fail progression=level", "analytics: buy:a:b:c"],
            EventLog.Lines.TakeLast(2)
        );
    }
}
