/*
 * Plays the boss levels and checks the attacks, escapes, announcements and framing of the bosses.
 * Open must come first: it runs the level until it has started, and only then do Boss and Mind
 * refer to people in it. Most tests then call FaceBoss, which switches off the boss's own
 * abilities so that shelling or blinking can be observed alone. They set health directly to reach
 * a phase of the fight, let time run, and read the scene.
 */
using Game;

namespace Tests;

/// <summary>The boss fights as they ship.</summary>
public sealed class BossCourseTests : FightTest
{
    /// <summary>
    /// Looked up anew at each use, so it follows the level that is loaded at that moment.
    /// </summary>
    private static IMainBehaviour Boss => RQMainGroups.Boss!;

    private static int RingCount => Scenes.FindComponents<LineRenderer>().Count(IsRing);

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.6f, 0)]
    [InlineData(0.4f, 8)]
    [InlineData(0.2f, 3)]
    [InlineData(0, 0)]
    public void Shelling_follows_the_health_of_the_boss_and_ends_when_he_kneels(float healthFraction, int rings)
    {
        Open("Levels/05BigRed");
        FaceBoss();
        Health(Boss).Current *= healthFraction;

        // Rings come and go, so the highest count of 30 samples is kept; a single reading could
        // fall between two volleys.
        var most = 0;
        for (var seconds = 0f; seconds < 3; seconds += 0.1f)
        {
            Run(0.1f);
            most = Math.Max(most, RingCount);
        }

        Assert.Equal(rings, most);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(2.4f, false)]
    public void Shell_hits_only_inside_its_ring(float sidestep, bool isHit)
    {
        Open("Levels/05BigRed");
        FaceBoss();
        Health(Boss).Current *= 0.8f;
        RunUntil(() => RingCount == 1);
        var health = Health(Mind).Current;

        // The step is taken after the ring has appeared. A ring keeps its place, so 2.4 units are
        // enough to leave it, while 0 stays inside.
        Mind.MovementTransform.Position += new Vector3(sidestep, 0, 0);
        var shell = Scenes.FindComponents<Transform>().Single(part => part.SceneObject.Name == "Shell");
        RunUntil(() => RingCount == 0);
        // The ring must vanish as the shell lands, not while it is still high in the air. The hit
        // itself gets another 0.3 seconds to show.
        Assert.InRange(shell.Position.Y, 0, 1.2f);
        Run(0.3f);

        Assert.Equal(isHit, Health(Mind).Current < health);
    }

    [Fact]
    public void Crater_is_safe_while_the_rest_of_the_carpet_still_falls()
    {
        Open("Levels/05BigRed");
        FaceBoss();
        Health(Boss).Current *= 0.4f;
        // Catches the first ring of the carpet while it is alone, since Single would throw if
        // there were two.
        RunUntil(() => RingCount == 1);
        var first = Scenes.FindComponents<LineRenderer>().Single(IsRing);
        Run(2);

        Mind.MovementTransform.Position = first.Transform.Position with { Y = 0.3f };
        Run(0.3f);

        // Both checks give the health check its meaning: this ring's shell has already fallen,
        // while others are still on their way.
        Assert.False(first.IsActiveAndEnabled);
        Assert.NotEqual(0, RingCount);
        Assert.Equal(100, Health(Mind).Current);
    }

    [Fact]
    public void Stomp_cannot_be_staggered_but_ends_when_he_is_beaten()
    {
        Open("Levels/05BigRed");
        // At 0.6 no shells fall. FaceBoss is not called, because it would switch off the abilities
        // that the stomp needs; the mind is put closer instead, at 3.8 units.
        Health(Boss).Current *= 0.6f;
        Mind.MovementTransform.Position = Position(Boss) + new Vector3(0, 0.3f, -3.8f);
        RunUntil(() => Boss.ContainsTag("Unstoppable"));
        var disables = Boss.GetDataSet<OrdynDisableReceiverDataSet>();

        // A stagger placed on him during the stomp must not count as a disable.
        disables.ActiveDisablePrefab = Resources.Load<SceneObject>("Disables/Stagger");
        Assert.False(disables.IsDisabled);

        Health(Boss).Current = 0;
        Run(0.2f);
        Assert.True(Boss.ContainsTag("Kneeling"));
        Assert.False(Boss.ContainsTag("Unstoppable"));
    }

    [Fact]
    public void Each_wizard_escape_opens_one_courtyard_and_provides_a_host()
    {
        Open("Levels/20TheWizard");
        Assert.Equal("Boss", MusicName());
        // Slightly more than a third, so that two losses take him just below two thirds and one
        // third of his health: 1 to 0.66 to 0.32.
        var third = Health(Boss).CurrentMax * 0.34f;

        foreach (var (host, next, court) in new[] { ("Guard", "Freezer", 52), ("Freezer", "Monk", 106) })
        {
            Take(host);
            Health(Boss).Current -= third;
            // Waits until he has passed into the next courtyard and can be targeted again, which
            // marks the end of the escape.
            RunUntil(() => Position(Boss).Z > court && Boss.GetDataSet<AgentTargetableDataSet>().IsTargetable, 12);

            Assert.False(Player.InsideHost);
            Assert.Equal([Find(next)], RQMainGroups.NonOccupiedAliveNormalEnemyGroup!.MainList);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Wizard_blinks_unless_he_kneels(bool isBeaten)
    {
        Open("Levels/20TheWizard");
        FaceBoss();
        var start = Position(Boss);
        if (isBeaten)
            Health(Boss).Current = 1;
        // In the real level, the boss has already finished escaping at this point.
        Boss.GetDataSet<EscapingBossDataSet>().ShouldEscapeTrigger = false;

        Run(5);

        // Works in both directions: a beaten wizard stays within 1 unit and is announced, an
        // unbeaten one has moved at least that far without the call.
        Assert.Equal(isBeaten, GroundPlane.Distance(start, Position(Boss)) < 1);
        Assert.Equal(isBeaten, Level.AnnouncerText!.Value == "NOW TAKE HIM!");
    }

    [Theory]
    [InlineData("Levels/05BigRed", 0, -9)]
    [InlineData("Levels/20TheWizard", 2, -11.4f)]
    [InlineData("Levels/20TheWizard", 6, -8)]
    public void Boss_responds_where_rockets_can_reach_him(string scene, float x, float z)
    {
        const int Rockets = 34;
        Open(scene);
        RQAttributes.GetBaseBodyAbilityUsage(Boss).CanUseAbilities = false;
        var host = Take("Guard");
        host.GetDataSet<AbilityTypeDataSet>("Skill").CurrentSkillIndex = Rockets;
        var usage = RQAttributes.GetBaseBodyAbilityUsage(host);
        // The host still records its wish to fire but may not act on it, so the boss has to
        // respond to its position and not to a hit.
        usage.CanUseAbilities = false;

        host.MovementTransform.Position = Position(Boss) + new Vector3(x, 0.1f, z);
        Run(0.5f);

        Assert.True(usage.IsDesireUseAbility);
        Assert.True(Alive(Boss.GetDataSet<AgentTargetingDataSet>().CurrentTarget));
    }

    [Fact]
    public void Occupied_boss_faces_the_camera_and_drops_its_coins_before_the_win()
    {
        Open("Levels/05BigRed");
        FaceBoss();
        Health(Boss).Current = 0;
        Mind.MovementTransform.Position = Position(Boss) + new Vector3(0, 0.3f, 2.5f);
        RunUntil(() => Player.HostMain == Boss);
        Run(2);

        // The camera looks along positive z, so facing it means a forward z of about -1. The lower
        // bound leaves room for rounding.
        Assert.InRange(Boss.MovementTransform.Forward.Z, -1.01f, -0.95f);
        Assert.Equal((16, 3), (Level.CollectedCoinThisLevel, Level.CollectedGemThisLevel));
        string[] hidden = ["Gameplay", "BossBar", "Health"];
        // Canvas names can end in digits, which are trimmed before comparing: "Health12" counts as
        // "Health".
        Assert.DoesNotContain(Canvas.All, canvas => hidden.Contains(canvas.Name.TrimEnd([.. "0123456789"])));
    }

    [Fact]
    public void Call_to_take_the_boss_stays_for_its_full_time_if_it_replaces_another_announcement()
    {
        Open("Levels/05BigRed");
        FaceBoss();
        Health(Boss).Current *= 0.2f;
        RunUntil(() => Level.AnnouncerText!.Value == "FINISH HIM OFF!");
        Run(1.5f);
        Health(Boss).Current = 0;
        // Three seconds have now passed since the first announcement but only 1.5 since the
        // second. The end of the first must not hide its replacement.
        Run(1.5f);

        Assert.Equal((true, "NOW TAKE HIM!"), (Level.AnnouncerText!.IsActiveAndEnabled, Level.AnnouncerText.Value));
    }

    [Theory]
    [InlineData("Levels/05BigRed", 1280, 720)]
    [InlineData("Levels/05BigRed", 1920, 800)]
    [InlineData("Levels/05BigRed", 540, 960)]
    [InlineData("Levels/09OpenDay", 1280, 720)]
    [InlineData("Levels/09OpenDay", 540, 960)]
    public void Giant_stands_below_his_health_bar_when_the_player_arrives(string scene, int width, int height)
    {
        Open(scene, width, height);
        RQAttributes.GetBaseBodyAbilityUsage(Boss).CanUseAbilities = false;
        Run(4.5f);
        Mind.MovementTransform.Position = Position(Boss) + new Vector3(0, 0.3f, -15);
        Run(1);

        var bar = (RectTransform)Scenes.FindComponent<BossHealthBar>()!.Transform.Find("Bar/Back")!;
        var head = Boss.GetDataSet<CharacterDataSet>().Collider!.Bounds.Max;
        // Screen y grows upwards. The top of his head must lie between the middle of the screen
        // and the lower edge of the bar; at a height of 720 the lower limit is 360.
        Assert.InRange(
            Camera.Main!.WorldToScreenPoint(Position(Boss) with { Y = head.Y }).Y,
            height / 2,
            bar.TransformPoint(new Vector3(bar.Rect.Min, 0)).Y
        );
    }

    private static bool IsRing(LineRenderer line) => line.IsActiveAndEnabled && line.SceneObject.Name == "Ring";

    private static string? MusicName() =>
        GameRun.Variable<AudioSourceCVK, AudioSource>("Sounds/MusicSource", "Application/Blackboard").Value.Clip?.Name;

    private static void Open(string scene, int width = 1280, int height = 720)
    {
        var run = new GameRun();
        Screen.SetSize(width, height);
        GameRun.List(scene);
        // On greeting, the level's ability choice event is replaced with a fresh one that has no
        // listeners. The hook must be registered before Start, since the greeting comes on the way
        // to "Started".
        GameRun
            .Channel("GameMode/Greeted")
            .Register(() => Authored.With(Level, "_chooseAbilityEvent", new EventSignalContainer()));
        run.Start().RunUntil("Started");
        Run(0.1f);
    }

    /// <summary>Puts the mind, without a host, in sight of a boss whose own attacks are disabled.</summary>
    private static void FaceBoss()
    {
        RQAttributes.GetBaseBodyAbilityUsage(Boss).CanUseAbilities = false;
        Mind.MovementTransform.Position = Position(Boss) + new Vector3(0, 0.3f, -6.5f);
        Run(0.5f);
    }
}
