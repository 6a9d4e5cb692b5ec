/*
 * Drives the settings sheet by key, pad and pointer, and checks its effect on game time, level
 * start, restart, stored options, focus and the banner variable. Tests reach a start page or a
 * running level through the base class helpers and then open the sheet with Escape, the pad's
 * Start button or the gear. Escape both opens and closes it, so the order of the taps decides
 * which state an assertion sees.
 */
namespace Tests;

public sealed class SettingsTests : MenuTest
{
    [Theory]
    [InlineData(1f)]
    [InlineData(0.25f)]
    public void Escape_in_a_level_pauses_the_game_until_the_settings_close(float scale)
    {
        Begin(1);
        Tap(Key.Enter);
        // Set once the level runs, so that closing the sheet has to bring back this very value;
        // the 0.25 case would expose a reset to a fixed 1.
        Time.Scale = scale;
        Tap(Key.Escape);
        var stopped = Time.Now;
        GameRun.Run(2);
        Assert.Equal(stopped, Time.Now);

        Tap(Key.Escape);
        Assert.True(Time.Now > stopped);
        Assert.Equal(scale, Time.Scale);
    }

    [Fact]
    public void Settings_opened_while_a_level_fades_in_become_visible_and_delay_its_start()
    {
        Launch();
        Play();
        var hasLoaded = false;
        // Registered after the first Play, so only a greeting raised from here on sets the flag,
        // and the wait below ends in the restarted level.
        GameRun.Channel("GameMode/Greeted").Register(() => hasLoaded = true);
        Tap(Key.Escape);
        ClickFirst("Rows/Restart", wait: 0);
        RunUntil(() => hasLoaded && Reachable("Corner/Gear").Count > 0);
        Run(0.2f);
        Clock.Press(Key.Escape);

        Run(2);
        var fade = Scenes.FindComponents<CanvasGroup>().Single(group => group.Name == "Fade");
        // Game time stands still, yet the fade has to be fully transparent or it would cover the
        // sheet, and the level must not have begun behind it.
        Assert.Equal((0, 0, false), (Time.Delta, fade.Alpha, IsPlaying));

        Tap(Key.Escape);
        RunUntil(() => IsRunning);
    }

    [Fact]
    public void Changed_settings_apply_and_survive_a_crash()
    {
        Begin(1);
        Tap(PadButton.Start);
        Tap(Key.Enter);
        ClickFirst("Vibration/Toggle", wait: 0);
        // With no wait after the click and no orderly quit, the relaunch finds only what was
        // stored at the moment of the change.
        Launch();

        Assert.Equal(0, Resources.Load<AudioMixerGroup>("Sounds/Mixer/Effects")!.Volume);
        Assert.Equal(1, Resources.Load<AudioMixerGroup>("Sounds/Mixer/Music")!.Volume);
        Assert.False(Services.Haptics.IsEnabled);
        ClickFirst("Corner/Gear");
        // In row order: sound was switched off by Enter on the row focused first, music was left
        // alone, and vibration was clicked off.
        Assert.Equal([false, true, false], Reachable("/Toggle").Select(toggle => ((Toggle)toggle).IsOn));
    }

    [Fact]
    public void A_level_can_be_restarted_from_the_settings_only_while_it_is_played()
    {
        SceneOf = _ => Scene($"{Person("Sniper", 15, 30)}, {Person("Guard", -15, 50)}");
        Begin(3);
        Tap(Key.Escape);
        Assert.Empty(Reachable("Rows/Restart"));
        Tap(Key.Escape);
        Play();
        var first = Level;
        Take("Sniper");

        Tap(Key.Escape);
        ClickFirst("Rows/Restart");

        RunUntil(() => IsRunning && Level != first);
        // Same level number but a new Level object, and the host taken before the restart no
        // longer holds the player.
        Assert.Equal((3, false), (LevelNumber, Player.InsideHost));
        Tap(Key.Escape);
        Assert.Single(Reachable("Rows/Restart"));
        Tap(Key.Escape);

        // The next level waits on its start page as usual.
        Win();
        Click("Next");
        RunUntil(() => Shows("Play"));
        Run(1);
        Assert.True(Shows("Play"));
    }

    [Fact]
    public void The_start_page_ignores_input_under_the_settings()
    {
        Begin(7);
        Tap(Key.Escape);
        foreach (var key in (Key[])[Key.W, Key.B, Key.R, Key.C])
            Tap(key);
        Tap(Key.Escape);
        Assert.False(IsPlaying);
        Assert.Single(Reachable("Page/Play"));
    }

    [Fact]
    public void A_double_click_that_closes_the_settings_does_not_start_the_level()
    {
        Begin(level: 1);
        Tap(Key.Escape);
        // Read while the sheet is open, because the later clicks reuse the spot after the button
        // is gone.
        var close = Reachable("Sheet/Close")[0].Transform.Position;
        Clock.Click(close);
        RunUntil(() => Shows("Play"));
        // This click reaches the start page just as it shows and must be ignored. The same click
        // half a second later starts the level, which proves that the spot does respond.
        Clock.Click(close);
        Run(0.5f);
        Assert.False(IsPlaying);
        Clock.Click(close);
        Assert.True(IsPlaying);
    }

    [Fact]
    public void The_focus_passes_every_row_on_its_way_down_and_up()
    {
        Begin(level: 1);
        Services.Consent.Initialize(ConsentStatus.Applies);
        Services.Consent.Dialog!.GetComponent<ConsentDialog>()!.End(0);
        Tap(PadButton.Start);
        string[] rows = ["Sound", "Music", "Vibration", "Consent", "Links"];

        Assert.Equal(rows[0], FocusedRow());
        // Every compared element presses Down once, so four presses lead from Sound to Links.
        Assert.Equal(rows.Skip(1), rows.Skip(1).Select(_ => RowAfter(PadButton.Down)));
        // Moves sideways on the last row first, so the way up starts from there and still has to
        // reach Consent next.
        Tap(PadButton.Right);
        Assert.Equal(rows.Reverse().Skip(1), rows.Skip(1).Select(_ => RowAfter(PadButton.Up)));

        static string RowAfter(PadButton button)
        {
            Tap(button);
            return FocusedRow();
        }

        // Cuts the row name out of the focused object's path: ".../Rows/Consent/Toggle" gives
        // "Consent".
        static string FocusedRow() => PathOf(Focus.Current!.Transform).Split("/Rows/")[1].Split('/')[0];
    }

    [Fact]
    public void Consent_can_be_changed_in_the_settings_and_the_banner_hides_meanwhile()
    {
        Begin(level: 1);
        Services.Consent.Initialize(ConsentStatus.Applies);
        Services.Consent.Dialog!.GetComponent<ConsentDialog>()!.End(0);
        var isBannerShown = GameRun.Variable<boolCVK, bool>("Ads/IsBannerShown", "Ads/Blackboard");
        Tap(Key.Escape);
        // Set after the sheet has opened, so it is the consent dialog that has to hide the banner.
        isBannerShown.Value = true;

        ClickFirst("Rows/Consent");
        Assert.False(isBannerShown.Value);
        var dialog = Services.Consent.Dialog!.GetComponent<ConsentDialog>()!;
        dialog.Statistics.IsOn = true;
        Tap(Key.Escape);

        // Leaving the dialog by Escape keeps the statistics choice and shows the banner again.
        Assert.True(Services.Consent.IsAnalyticsConsentGranted && isBannerShown.Value);
    }
}
