/*
 * Plays short fights and checks what the level's interface shows: announcements, key icons and the
 * leave button. Each test starts a level with Begin, changes the fight or raises a level signal,
 * and reads the widgets. Announce and Kill wrap the two repeated steps.
 */
using Game;

namespace Tests;

public sealed class AnnouncementTests : FightTest
{
    [Fact]
    public void Start_text_shows_once_and_the_count_of_enemies_follows_takeovers_and_deaths()
    {
        // Has to be set before Begin, which builds the level with these texts.
        FrameChanges =
            """ "Flow": { "components": { "LevelSetup": { "levelStartAnnounce": "GO", "killedAllEnemiesAnnounce": ["DONE"] } } } """;
        Begin(Person("Golden", 0, 20, "A"), Person("Golden", 9, 20, "B"), Person("Golden", -9, 20, "C"));
        Assert.Equal("GO", Announce("AnnounceStart"));

        // Taking over A leaves B and C, so a possessed enemy no longer counts.
        Take("A");
        Assert.Equal("2 ENEMIES LEFT!", Announce("AnnounceEnemiesLeft"));
        // Raising the start signal again leaves the count on screen, because "GO" is shown only
        // once.
        Assert.Equal("2 ENEMIES LEFT!", Announce("AnnounceStart"));
        Kill("B");
        Assert.Equal("1 ENEMY LEFT!", Announce("AnnounceEnemiesLeft"));
        Kill("C");
        // No signal is raised here; the last death alone brings up the closing text.
        Assert.Equal("DONE", Level.AnnouncerText!.Value);
    }

    [Fact]
    public void Announcement_waits_while_a_menu_pauses_the_game()
    {
        Begin(Person("Guard", 15, 55));
        Announce("AnnounceEnemiesLeft");
        var menu = new SceneObject("Menu").AddComponent<TimeHold>();
        // Longer than the text normally stays: once the hold ends, 2 seconds are enough to hide
        // it.
        Run(5);
        Assert.True(Level.AnnouncerText!.IsActiveAndEnabled);

        menu.Enabled = false;
        Run(2);
        Assert.False(Level.AnnouncerText.IsActiveAndEnabled);
    }

    [Fact]
    public void Each_collected_key_gets_an_icon_and_a_used_key_removes_the_oldest()
    {
        Begin();
        var collected = RQMainGroups.LevelFlow.GetDataSet<CollectedDataSet>();
        var icons = Scenes
            .FindComponents<RectTransform>(includeInactive: true)
            .Single(rect => rect.Name == "KeySpot")
            .Parent!.Find("Keys")!;
        for (var i = 0; i < 3; i++)
            collected.KeyCollectedEvent.Raise(new SceneObject("Key"));
        Run(2);
        var newest = icons.Children[2];

        // Two uses remove the two oldest of three icons, leaving the one at index 2.
        Raise("Levels/Signals/KeyUsed");
        Raise("Levels/Signals/KeyUsed");
        Run(0.1f);

        // Using a key removes its icon but not its entry in the collected list.
        Assert.Equal(3, collected.CollectedGateKeys.Count);
        Assert.Same(newest, Assert.Single(icons.Children));
    }

    [Fact]
    public void Leave_button_shows_only_with_a_host_and_its_ring_empties_with_the_timer()
    {
        Begin(Person("Golden", 0, 20), Person("Guard", 15, 55));
        var (button, ring) = (Level.UIManager.KillHostButton!, Level.UIManager.KillHostTimerImage!);
        Assert.False(button.ActiveInHierarchy);
        Take("Golden");
        Assert.True(button.ActiveInHierarchy && !ring.Enabled);

        Player.AutoKillHostTimerEnabled = true;
        Run(4);
        // After 4 seconds 0.6 is left, which fits a ring that empties evenly over 10 seconds.
        Assert.Equal(0.6f, ring.FillAmount, 0.01f);

        RunUntil(() => !Player.InsideHost);
        Assert.False(button.ActiveInHierarchy);
    }

    private static string Announce(string channel)
    {
        Raise("Levels/Signals/" + channel);
        return Level.AnnouncerText!.Value;
    }

    /// <summary>
    /// Death follows some time after health reaches 0, so this runs until it has registered.
    /// </summary>
    private static void Kill(string name)
    {
        Health(Find(name)).Current = 0;
        RunUntil(() => IsDead(Find(name)));
    }
}
