/*
 * Exercises the ad, consent, review, analytics and attribution services and checks what a caller
 * or player would observe. The constructor subscribes to the three ad formats and initializes ads,
 * after which the watched ad events collect as short texts in `_recorded`, in the order they are
 * raised. Tests then advance the engine with `Run`, click named buttons through `Press`, and
 * compare `_recorded`, service state or the event files with what they expect.
 */
using System.IO;

namespace Tests;

public sealed class OutsideServicesTests : EngineTest
{
    private readonly List<string> _recorded = [];

    public OutsideServicesTests()
    {
        TestFiles.Forget();
        // Subscribing before `Initialize` means that an event raised during startup would be
        // recorded too. The rewarded test relies on startup raising none, because its first check
        // expects an empty list.
        foreach (var format in new[] { Services.Ads.Banner, Services.Ads.Interstitial, Services.Ads.Rewarded })
            Watch(format);
        Services.Ads.Initialize(["Revive"]);
        Run(0.5f);
    }

    [Theory]
    [InlineData("Watched", "displayed,reward 1,hidden")]
    [InlineData("Early", "displayed,hidden")]
    [InlineData("Fail", "displayed,failed Broken")]
    public void Rewarded_ad_pauses_game_time_and_ends_as_the_player_chooses(string button, string expected)
    {
        var ads = Services.Ads.Rewarded;
        ads.Show("Revive");
        // Showing an ad that isn't loaded raises nothing inside the call; the failure arrives in a
        // later frame.
        Assert.Empty(_recorded);
        Run(0.1f);
        Assert.Equal(["failed NotLoaded"], _recorded.Drain());

        ads.Load("Revive");
        Run(1);
        Assert.True(ads.IsReady("Revive"));
        Assert.Equal(["loaded"], _recorded.Drain());
        ads.Show("Revive");
        // The first `Show` uses up the loaded ad, so this second one fails with `NotLoaded` while
        // the first stays on screen.
        ads.Show("Revive");
        Run(0.1f);
        // Taken after 0.1 seconds, when the ad is already open, so the second that follows must
        // add nothing to game time.
        var before = Time.Now;
        Run(1);
        Assert.Equal(before, Time.Now);
        Assert.Equal(["displayed", "failed NotLoaded"], _recorded.Drain());
        Press(button);
        Run(0.1f);
        // The earlier `Drain` removed "displayed", so it is put back in front here. For "Watched"
        // the list holds "reward 1" and "hidden", which gives "displayed,reward 1,hidden".
        Assert.Equal(expected, string.Join(',', _recorded.Prepend("displayed")));
        Assert.True(Time.Now > before && Advertisement.Current is null);
        // One load pays for one display, even when the display fails, so the ad must be loaded
        // again.
        Assert.False(ads.IsReady("Revive"));
    }

    [Fact]
    public void Interstitial_survives_a_scene_change_and_can_be_closed_after_its_countdown()
    {
        Resources.AddText("Next", """{ "scene": {} }""");
        Services.Ads.Interstitial.Load("Level");
        Run(1);
        Services.Ads.Interstitial.Show("Level");
        // Changing scene while the ad is open must neither hide it nor raise an event.
        Scenes.Load("Next");
        Run(2);
        Assert.Null(Find("Close"));
        Run(1.5f);
        // Clicking this button leaves the ad open, as the next check shows; the Escape key then
        // produces the only "hidden" entry.
        Press("Early");
        Run(0.1f);
        Assert.NotNull(Advertisement.Current);
        Input.Set(Key.Escape, true);
        Run(0.1f);
        Assert.Equal(["loaded", "displayed", "hidden"], _recorded);
    }

    [Fact]
    public void Ad_fails_to_load_without_a_connection()
    {
        ((LocalNetwork)Services.Network).Reach = NetworkReach.None;
        // The network was made unreachable first, so the load ends in `LoadFailed` rather than
        // `Loaded`.
        Services.Ads.Interstitial.Load("Level");
        Run(1);
        Assert.Equal(["not loaded NoConnection"], _recorded);
    }

    [Fact]
    public void Bottom_anchored_rect_moves_up_while_a_banner_shows()
    {
        var part = SceneObject.WithRectTransform("part", Canvas.Create("canvas").Transform);
        part.AddComponent<AboveBanner>();
        var banner = Services.Ads.Banner;
        banner.Show("Bottom");
        Run(0.1f);
        Assert.Equal(72, ((RectTransform)part.Transform).AnchoredPosition.Y);
        // The strip must be clicked before `Hide`, while the banner is still up. The final list
        // holds only "clicked", so showing and hiding a banner adds no entries of its own.
        Press("Strip");
        banner.Hide("Bottom");
        Run(0.1f);
        Assert.Equal(0, ((RectTransform)part.Transform).AnchoredPosition.Y);
        Assert.Equal(["clicked"], _recorded);
    }

    [Fact]
    public void Consent_is_requested_once_and_stored_for_the_next_run()
    {
        var consent = Services.Consent;
        consent.Closed += () =>
            _recorded.Add($"closed {consent.IsAdConsentGranted} {consent.IsAnalyticsConsentGranted}");
        consent.Initialize(ConsentStatus.Applies);
        Assert.True(consent.IsActive && !consent.IsAdConsentGranted);
        // Only statistics is switched on, so the closing entry reads False for ads and True for
        // analytics.
        consent.Dialog!.GetComponentInChildren<ConsentDialog>()!.Statistics.IsOn = true;
        Press("Done");
        Assert.Equal(["closed False True"], _recorded);
        Assert.False(consent.IsActive);

        Runtime.Reset();
        // After the reset the answer comes from storage: the service is read from `Services`
        // again, and initializing it with the same status opens no dialog.
        Services.Consent.Initialize(ConsentStatus.Applies);
        Assert.False(Services.Consent.IsActive);
        Assert.True(Services.Consent.IsAnalyticsConsentGranted);
    }

    [Fact]
    public void Review_completes_only_when_the_player_answers()
    {
        var request = Services.Review.RequestFlow();
        Assert.False(request.Done);
        Run(0.5f);
        Assert.True(request is { Done: true, Error: ReviewErrorCode.NoError });
        // `LaunchFlow` takes the result of the request, so the request has to be done first. Time
        // alone doesn't complete the launch; only the button click does.
        var launch = Services.Review.LaunchFlow(request.Result);
        Run(1);
        Assert.False(launch.Done);
        Press("No");
        Assert.True(launch is { Done: true, Error: ReviewErrorCode.NoError });
    }

    [Fact]
    public void Events_are_written_to_the_event_file_without_full_tokens()
    {
        Services.Consent.Initialize(ConsentStatus.DoesNotApply);
        Services.Analytics.Send("design", ("text", "Level:1"), ("share", 0.5f));
        Services.Attribution.Track("abc123");
        var lines = File.ReadAllLines(Path.Combine(Application.DataPath, "events.log"));
        // Only the end of the line is compared, so whatever precedes the service name may vary.
        // The first line belongs to the `Send` call and the second to `Track`.
        Assert.EndsWith("analytics: design text=Level:1 share=0.5", lines[0]);
        Assert.DoesNotContain("abc123", lines[1]);
        Assert.Equal(2, lines.Length);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Event_files_are_deleted_when_consent_is_withdrawn_or_was_never_given(bool isWithdrawn)
    {
        Services.Consent.Initialize(ConsentStatus.DoesNotApply);
        Services.Analytics.Send("design");
        // A second file that matches the pattern shows that deletion covers more than the current
        // log.
        File.WriteAllText(Path.Combine(Application.DataPath, "events.old.log"), "");
        Assert.Equal(2, EventFiles().Length);
        if (isWithdrawn)
        {
            Services.Consent.Show();
            Services.Consent.Dialog!.GetComponentInChildren<ConsentDialog>()!.Statistics.IsOn = false;
            Press("Done");
        }
        else
        {
            // `DoesNotApply` allowed the events without an answer from the player. After a restart
            // with `Applies` there is no stored consent, so the existing files must go.
            Runtime.Reset();
            Services.Consent.Initialize(ConsentStatus.Applies);
        }
        // Sending after consent is gone must not create the file again.
        Services.Analytics.Send("design");
        Assert.Empty(EventFiles());

        static string[] EventFiles() => Directory.GetFiles(Application.DataPath, "events.*");
    }

    /// <summary>
    /// Entries don't name the format or the ad, so a test can only tell them apart by using one
    /// format at a time. A failed load reads "not loaded" and a failed display reads "failed".
    /// </summary>
    private void Watch(IAdFormat format)
    {
        format.Loaded += (_, _) => _recorded.Add("loaded");
        format.LoadFailed += (_, error) => _recorded.Add($"not loaded {error.Code}");
        format.Displayed += (_, _) => _recorded.Add("displayed");
        format.Hidden += (_, _) => _recorded.Add("hidden");
        format.Clicked += (_, _) => _recorded.Add("clicked");
        format.DisplayFailed += (_, error, _) => _recorded.Add($"failed {error.Code}");
        format.RewardReceived += (_, reward, _) => _recorded.Add($"reward {reward.Amount}");
    }

    /// <summary>
    /// Returns null when no button has the name. `Press` doesn't check for that, so a missing
    /// button ends the test with an exception.
    /// </summary>
    private static Button? Find(string name) => Scenes.FindComponents<Button>().Find(button => button.Name == name);

    /// <summary>Clicks a button with the mouse at its screen position.</summary>
    private static void Press(string name) => Click(Find(name)!.Transform.Position);
}
