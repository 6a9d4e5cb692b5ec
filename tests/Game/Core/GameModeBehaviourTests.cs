/*
 * Checks parts whose state depends on the game mode: a branch with one state per phase, two
 * components that stop an RQMain, and the shop buttons of the start page. The scene tests write
 * their objects as JSON text, start a GameRun and let it run until a named phase. They then raise
 * channels or set variables and read the components back from the loaded scenes. The status test
 * starts no GameRun, since it needs the time before anything is injected.
 */
using Game;

namespace Tests;

/// <summary>Small behaviors that follow the game mode.</summary>
public sealed class GameModeBehaviourTests : EngineTest
{
    [Fact]
    public void Branch_state_follows_the_game_mode_status()
    {
        var game = new GameRun(
            """
            "Branch": {
                "components": {
                    "GameModeStatusStateMachine": { "_branchingInitial": "./Before", "_greet": "./Greet", "_running": "./Running", "_ended": "./Ended" },
                    "RQMain": { "_beginOnStart": true, "_running": "." }
                },
                "children": {
                    "Before": { "components": { "EmptyState": {} } }, "Greet": { "components": { "EmptyState": {} } },
                    "Running": { "components": { "EmptyState": {} } }, "Ended": { "components": { "EmptyState": {} } }
                }
            },
            "Brief": { "components": {
                "RQStopMainAfterTime": { "_timeToStop": 1 }, "RQMain": { "_beginOnStart": true, "_running": "." }
            } },
            "Faithful": { "components": {
                "RQStopMainOnGameModeEndState": {}, "RQMain": { "_beginOnStart": true, "_running": "." }
            } }
            """
        ).Start().RunUntil("Started");
        // The next level starts automatically after one frame in the greet phase.
        GameRun.Variable<boolCVK, bool>("GameMode/AutoStart", "GameMode/Blackboard").Value = true;
        // The phases up to Started are already over here, so the win is needed to watch the branch
        // go through them in the next level.
        GameRun.Raise("LevelLoop/Won");
        game.RunUntil("Injected");
        Assert.Equal("Before", RunningState());
        game.RunUntil("Greeted");
        Runtime.Frame(0.1f);
        Assert.Equal("Greet", RunningState());
        game.RunUntil("Started");
        Runtime.Frame(0.1f);
        Assert.Equal("Running", RunningState());
        var (brief, faithful) = (Main("Brief"), Main("Faithful"));
        // Brief has been running since its scene began, so part of its second may be used up.
        // Stopping and beginning it again gives the measurement below a known start.
        brief.StopIfNot();
        brief.BeginIfNot();
        // Two seconds at time scale 0 must not use up the one second of _timeToStop, because it
        // counts scaled time. At scale 1, 1.2 s pass the limit with 0.2 s to spare.
        Time.Scale = 0;
        GameRun.Run(seconds: 2);
        Assert.True(brief.IsRunning);
        Time.Scale = 1;
        GameRun.Run(seconds: 1.2f);
        Assert.False(brief.IsRunning);
        Assert.True(faithful.IsRunning);
        GameRun.Raise("LevelLoop/Won");
        // No frame lies between the raise and this check, so the stop has to happen within the
        // raise itself. The branch gets one frame to follow.
        Assert.False(faithful.IsRunning);
        Runtime.Frame(0.1f);
        Assert.Equal("Ended", RunningState());
        Assert.Empty(Log.Errors);

        // Single throws unless exactly one state is running, so each call also checks that the
        // four branches exclude each other.
        static string RunningState() => Scenes.FindComponents<EmptyState>().Single(state => state.IsRunning).Name;

        static RQMain Main(string name) => Scenes.FindComponents<RQMain>().Single(main => main.Name.StartsWith(name));
    }

    /// <summary>
    /// Rows three and four are the edge for the cave button: present at index 38, gone at 39. The
    /// card button is missing in the rows with level 1 or with test 0.
    /// </summary>
    [Theory]
    [InlineData(1, false, 1, false, false)]
    [InlineData(2, true, 1, true, true)]
    [InlineData(38, true, 0, true, false)]
    [InlineData(39, true, 1, false, true)]
    public void Shop_buttons_unlock_with_level_progress(
        int levelIndex,
        bool wasShopShown,
        int test,
        bool hasCaveShop,
        bool hasSkillCards
    )
    {
        var game = new GameRun(
            $$"""
            "Page": { "components": { "RQStartPageHandler": {
                "_levelIndex": { "options": "Direct", "default": {{levelIndex}} },
                "_isEverShownRocketShop": { "options": "Direct", "default": {{(wasShopShown ? "true" : "false")}} },
                "_skillShopButtonABTest": { "options": "Direct", "default": {{test}} },
                "_rocketShopButton": "/Cave", "_skillCardShopButton": "/Cards",
                "_rocketShopOpened": "LevelLoop/OfferAbility", "_rocketShopClosed": "LevelLoop/FadePanels"
            } } },
            "Cave": {}, "Cards": {}
            """
        ).Start().RunUntil("Started");
        var cave = Scenes.Active.Roots.Single(root => root.Name == "Cave");
        var cards = Scenes.Active.Roots.Single(root => root.Name == "Cards");
        Assert.Equal((hasCaveShop, hasSkillCards), (cave.ActiveSelf, cards.ActiveSelf));
        GameRun.Raise("LevelLoop/OfferAbility");
        Assert.False(cave.ActiveSelf);
        // Closing the shop may only bring back a button that was due before. In the first and last
        // row the cave button has to stay hidden.
        GameRun.Raise("LevelLoop/FadePanels");
        Assert.Equal(hasCaveShop, cave.ActiveSelf);
    }

    [Fact]
    public void Status_reads_false_before_the_application_is_injected()
    {
        // The first read gives false, so the second is evaluated too. Two reads before injection
        // still log just one error.
        Assert.False(GameModeStatusProvider.IsGameModeRunning || HypercasualStatusProvider.IsGameModeRunning);
        Assert.Equal(["Invalid info may be sent!"], ExpectedErrors());
    }
}
