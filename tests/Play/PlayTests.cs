/*
 * Plays levels frame by frame with a bot and checks how they end, what they leave behind and
 * whether they repeat. A test calls Session.Prepare or Session.Start, which resets the runtime,
 * and then advances frames through Session.PlayAttempt, Win, Hold or a loop of its own. Listeners
 * that must hear the launch are registered between Prepare and the opening of the game. Tests that
 * steer by hand switch the bot off before they write Input.LeftStick.
 */
using System.Diagnostics;
using System.IO;
using Game;

namespace Tests.Play;

/// <summary>The game as it ships, played by the bot.</summary>
[Trait("Speed", "Slow")]
public sealed class PlayTests : EngineTest
{
    private const int Seed = 1;
    private const int MostAttempts = 5;

    [Fact]
    public void The_game_is_won_from_the_first_launch_to_the_rocket_without_a_video()
    {
        var session = Session.Prepare(Skill.Good, Seed);
        session.GuardsCourse = true;
        var (isLaunched, videos) = (false, 0);
        GameRun.Channel("Cave/LaunchCompleted").Register(() => isLaunched = true);
        Resources.Load<AdEventSignalContainer>("Ads/RewardedDisplayed")!.Register(_ => videos++);
        var (played, mostCards) = (new HashSet<string>(), 0);
        GameRun.Channel("LevelLoop/Won").Register(NoteDeck);
        var levels = Resources.Load<LevelListConfig>("Levels/List")!.LevelScenes;
        // The region is static state, so the finally block resets it even when a level fails;
        // otherwise later tests would run with consent applying.
        Services.Region = ConsentStatus.Applies;
        try
        {
            RuntimeInitializer.Initialize();
            Scenes.Load("Intro");
            foreach (var level in levels)
                Win(session, level);
            for (var end = Time.UnscaledNow + 90; !isLaunched && Time.UnscaledNow < end; )
                Runtime.Frame(Session.Frame);
        }
        finally
        {
            Services.Region = ConsentStatus.DoesNotApply;
        }
        Assert.True(isLaunched, "The rocket was not launched.");
        Assert.True(levels.Count >= 40, $"The list has only {levels.Count} levels.");
        Assert.Equal(0, videos);
        string[] bought =
        [
            "Cards/Gun",
            "Cards/Spike",
            "Cards/Sniper",
            "Cards/FourthSlot",
            "Store/Hats/Cap",
            "Store/Hats/Sprout",
            "Store/Hats/TopHat",
            "Cave/Engine",
            "Cave/Nose",
        ];
        Assert.All(bought, item => Assert.True(DefaultPlayerInventory.Data.HasItem(Shortcut.Item(item))));
        Assert.Superset(new HashSet<string> { "Flame", "Gun", "Tentacle", "Laser", "Sniper" }, played);
        Assert.Equal(DeckManager.MaxSlots, mostCards);
        // One more attempt is played here, to show that the list starts over after its last level;
        // it counts in the total below.
        Assert.Equal(levels[0], session.PlayAttempt().Scene);
        Console.WriteLine($"{session.Attempts.Count} attempts in {Time.UnscaledNow / 60:0} minutes of play");

        void NoteDeck()
        {
            var deck = GameRun.Variable<ListstringCVK, List<string>>("PlayerChoices/Deck", "PlayerChoices/Blackboard");
            // Takes the text between the first two separators: a key like a=Gun,b=1 splits into a,
            // Gun, b and 1, and index 1 gives Gun. A key without a separator would throw.
            played.UnionWith(deck.Value.Select(key => key.Split(',', '=')[1]));
            mostCards = Math.Max(mostCards, deck.Value.Count);
        }
    }

    [Theory]
    [InlineData("Levels/06Strike", 18)] // Straight after the bowling ball.
    [InlineData("Levels/21FirstSteps", 25)] // Past the flower beds.
    public void A_player_who_only_holds_forward_on_the_last_meters_reaches_the_door(string scene, float meters)
    {
        var session = Session.Start(Skill.Good, Seed, scene);
        // Seconds falls back to 0 when an attempt ends, so the count of attempts has to end the
        // loop; 80 seconds of play without an end leaves the list empty and fails Assert.Single.
        while (session.Attempts.Count == 0 && session.Seconds < 80)
        {
            if (
                Bot.CanSteer
                && Vector3.Distance(
                    Bot.Level!.EndAreaTrigger!.Transform.Position,
                    RQMainGroups.Player.MovementTransform.Position
                ) < meters
            )
                session.Bot.Enabled = false;
            // The bot stays off once it is off, so the stick is held forward every frame, even if
            // the player moves out of range again.
            if (!session.Bot.Enabled)
                Input.LeftStick = Vector2.UnitY;
            Runtime.Frame(Session.Frame);
        }
        Assert.Equal(Outcome.Won, Assert.Single(session.Attempts).Outcome);
    }

    [Theory]
    [InlineData(-2.8f, 82)] // Between a gate of the slalom and the edge of the lane.
    [InlineData(3.2f, 124)] // Behind the funnel of the pins.
    [InlineData(-3.2f, 169.4f)] // Behind the funnel of the queue.
    [InlineData(6.3f, 173.5f)] // Between the hedge and the stall.
    public void A_bowling_ball_that_was_pushed_back_into_a_corner_rolls_out_again(float x, float z)
    {
        var session = Session.Start(Skill.Good, Seed, "Levels/06Strike");
        while (!Bot.CanSteer || !RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().InsideHost)
            Runtime.Frame(Session.Frame);
        session.Bot.Enabled = false;
        var ball = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain!.MovementTransform;
        ball.Position = new Vector3(x, ball.Position.Y, z);
        // Presses back and a little to the side given by the sign of x: -2.8 gives the stick
        // (-0.4, -1), and the way out below is (1, 1).
        Hold(new Vector2(MathF.Sign(x) * 0.4f, -1), 3);
        var corner = ball.Position;
        Hold(new Vector2(-MathF.Sign(x), 1), 3);
        Assert.InRange(GroundPlane.Distance(ball.Position, corner), 2, float.PositiveInfinity);
    }

    [Theory]
    [InlineData("Levels/11WrongNumber")] // A phone booth.
    [InlineData("Levels/13Greenhouse")] // A cactus.
    [InlineData("Levels/18RushHour")] // A vending machine.
    public void A_player_who_leaves_a_rooted_machine_and_walks_straight_on_gets_past_it(string scene)
    {
        var session = Session.Start(Skill.Good, Seed, scene);
        IMainBehaviour? machine = null;
        // The bot may pass through other hosts first; the loop ends at one that is rooted. The
        // reference is kept after the exit, as the mark to get past.
        while (machine is null || !Machines.IsRooted(machine))
        {
            Runtime.Frame(Session.Frame);
            machine = Bot.CanSteer ? RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain : null;
        }
        session.Bot.Enabled = false;
        Hold(Vector2.Zero, 2);
        Bot.Press(Key.E);
        Hold(Vector2.UnitY, 3);
        var ahead = RQMainGroups.Player.MovementTransform.Position.Z - machine.MovementTransform.Position.Z;
        Assert.InRange(ahead, 3, float.PositiveInfinity);
    }

    [Fact]
    public void A_player_who_only_holds_forward_goes_from_the_flytrap_to_the_cactus()
    {
        var session = Session.Start(Skill.Good, Seed, "Levels/13Greenhouse");
        while (!Bot.CanSteer)
            Runtime.Frame(Session.Frame);
        session.Bot.Enabled = false;
        Hold(Vector2.UnitY, 16);
        Assert.StartsWith("Cactus", RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().HostMain?.Name);
    }

    [Fact]
    public void A_player_who_watches_every_video_and_is_knocked_out_in_each_level_wins_all_of_them()
    {
        const int First = 6;
        const int Last = 45;
        var session = Session.Prepare(Skill.Good, Seed, knockOut: Moment.Random);
        // Level 6 starts with the cards offered in levels 1 to 5. The hook must be in place before
        // the game opens.
        GameRun.Channel("Application/DataLoaded").Register(() => Shortcut.StartAt(First, Skill.Good));
        var levels = Resources.Load<LevelListConfig>("Levels/List")!.LevelScenes;
        GameRun.Open();

        // Numbers beyond the list wrap round: with 40 levels, 45 gives index 44 % 40 = 4, the
        // fifth scene.
        for (var number = First; number <= Last; number++)
            Win(session, levels[(number - 1) % levels.Count]);

        // Every other level has somebody or something that hurts.
        string[] harmless =
        [
            "Levels/10SpringCleaning",
            "Levels/30SpringCleaning",
            "Levels/19Jackpot",
            "Levels/39Jackpot",
        ];
        var knockedOutIn = session
            .Attempts.Where(attempt => attempt.KnockOut is not null)
            .Select(attempt => attempt.Scene);
        // Works by scene, so one knock-out among several attempts is enough for a level. A name
        // left over is a level where the knock-out never happened.
        Assert.Empty(session.Attempts.Select(attempt => attempt.Scene).Except([.. knockedOutIn, .. harmless]));
        Assert.InRange(session.Attempts.Sum(attempt => attempt.Revives), 20, int.MaxValue);
    }

    [Theory]
    [InlineData("Levels/05BigRed")] // A boss and a spawner.
    [InlineData("Levels/09OpenDay")] // Allies.
    [InlineData("Levels/13Greenhouse")] // Plants and graphs.
    [InlineData("Levels/18RushHour")] // Streaming, a machine and a loot box.
    public void A_level_leaves_no_more_behind_after_its_third_run_than_after_its_second(string scene)
    {
        var session = Session.Start(Skill.Good, Seed, scene);
        Win(session, scene);
        var (second, third) = (PlayAndCount(), PlayAndCount());
        var (before, after) = (second.Except(third).ToList(), third.Except(second).ToList());
        Assert.True(before.Count + after.Count == 0, $"{string.Join(", ", before)} became {string.Join(", ", after)}");

        string[] PlayAndCount()
        {
            Win(session, scene);
            // Waits until the next run of the level can be steered, so that both censuses are
            // taken at the same stage. The check inside ends the wait if a screen in between gets
            // stuck.
            for (var ended = Bot.Level; Bot.Level == ended || !Bot.CanSteer; )
            {
                Assert.NotEqual(Outcome.Stuck, session.Attempts[^1].Outcome);
                Runtime.Frame(Session.Frame);
            }
            return Census.Take();
        }
    }

    [Theory]
    [InlineData("Levels/06Strike")] // Many loose bodies.
    [InlineData("Levels/16HotWire")] // Graphs and beams.
    [InlineData("Levels/18RushHour")] // Streaming and a long fight.
    [InlineData("Levels/20TheWizard")] // A boss, a spawner and missiles.
    public void The_same_seed_gives_the_same_world_in_another_process(string scene)
    {
        // All three processes start before the first is read, so they run side by side. The two
        // with seed 1 must tell the same story; seed 2 shows that the seed has an effect.
        var processes = Array.ConvertAll([1, 1, 2], seed => Launch("--trace", "--seed", $"{seed}", scene));
        var stories = Array.ConvertAll(processes, Read);
        Assert.Contains("world ", stories[0]);
        Assert.Equal(stories[0], stories[1]);
        // Compares only what follows the last world mark, beginning with the digest of positions,
        // so a difference earlier in the trace is not enough.
        Assert.NotEqual(stories[0].Split("world ")[^1], stories[2].Split("world ")[^1]);

        static Process Launch(params string[] arguments) =>
            Process.Start(
                new ProcessStartInfo(
                    "dotnet",
                    [Path.Combine(AppContext.BaseDirectory, "Tests.dll"), "bot", .. arguments]
                )
                {
                    RedirectStandardOutput = true,
                }
            )!;

        static string Read(Process process)
        {
            using (process)
                return process.StandardOutput.ReadToEnd();
        }
    }

    [Fact, Trait("Needs", "Window")]
    public void A_host_is_taken_and_wins_a_fight_in_the_window()
    {
        Session.Prepare(Skill.Careless, Seed, "Galleries/Skirmish");
        var hasWon = false;
        var frame = TestWindow.Run(GameRun.Open, () => hasWon |= IsWinning(), seconds: 120);
        Assert.True(hasWon);
        // Samples a grid of 100 by 100 pixels: i = 250 gives x = 50 * 6 = 300 and y = 2 * 3 = 6.
        // The query is lazy and reads the image only in the assertion, so UnloadImage has to come
        // after it.
        var colors = Enumerable
            .Range(0, 100 * 100)
            .Select(i => Raylib_cs.Raylib.GetImageColor(frame, i % 100 * 6, i / 100 * 3));
        Assert.InRange(colors.Distinct().Count(), 200, int.MaxValue);
        Raylib_cs.Raylib.UnloadImage(frame);

        static bool IsWinning() =>
            Bot.Level is { KilledLevelTargetCount: > 0 }
            && RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().InsideHost;
    }

    /// <summary>
    /// Writes the stick before each frame and leaves it as it was at the end, so it goes on acting
    /// in later frames until something else sets it.
    /// </summary>
    private static void Hold(Vector2 stick, float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end; Runtime.Frame(Session.Frame))
            Input.LeftStick = stick;
    }

    /// <summary>
    /// Expects the scene to be the very next one played. A loss is tried again up to the fifth
    /// attempt, which has to win; Stuck, Escaped or a logged error fails at once.
    /// </summary>
    private static void Win(Session session, string scene)
    {
        for (var tries = 1; ; tries++)
        {
            var attempt = session.PlayAttempt();
            Assert.Empty(Log.Errors);
            Assert.Equal(scene, attempt.Scene);
            if (attempt.Outcome == Outcome.Won)
                return;
            Assert.True(
                attempt.Outcome == Outcome.Lost && tries < MostAttempts,
                $"{scene}, attempt {tries}: {attempt}"
            );
        }
    }
}
