/*
 * Checks the exact analytics lines that play leaves in EventLog. Each test launches a numbered
 * level, where needed with a scene of its own given through SceneOf before Launch, drives the game
 * by steering, clicking and raising signals, and then searches the log. Checkpoint progress is
 * also read from a blackboard counter, which ends up as the last number of the GameFinish line.
 */
namespace Tests;

public sealed class DesignEventTests : ScreenTest
{
    [Fact]
    public void A_lost_level_reports_each_checkpoint_once_whether_passed_with_or_without_a_host()
    {
        SceneOf = _ =>
            Scene(
                $$"""
                {{Person("Sniper", 5, 20)}}, {{Person("Guard", -15, 55)}},
                "Checkpoints": { "from": "Levels/Checkpoints/Counter", "children": {
                    "First": { "from": "Levels/Checkpoints/Line", "at": [0, 0, 2] },
                    "Second": { "from": "Levels/Checkpoints/Line", "at": [0, 0, 22.5] },
                    "Third": { "from": "Levels/Checkpoints/Line", "at": [0, 0, 50] } } }
                """
            );
        Launch(3);
        Play();
        var passed = GameRun.Variable<Vantor.intCVK, int>("Analytics/Checkpoint", "Analytics/Blackboard");
        // Crosses the line at z = 2 forwards and then backwards; the counter must stay at 1,
        // because a checkpoint counts once.
        foreach (var direction in (int[])[1, -1])
        {
            Steer(0, direction);
            Run(0.8f);
        }
        Assert.Equal(1, passed.Value);

        Steer(0, 0);
        // The sniper stands at z = 20, short of the second line at 22.5, so this line is crossed
        // inside a host.
        Take("Sniper");
        Steer(0, 1);
        RunUntil(() => passed.Value == 2, 3);
        Assert.True(Player.InsideHost);
        Raise("LevelLoop/Lost");
        // The repeated signal must not add a second line: Assert.Single fails on two matches as
        // well as on none.
        Raise("LevelLoop/Lost");
        Assert.Single(EventLog.Lines, "analytics: GameFinish:level_3:outcome_FAIL:Waypoint:2");
    }

    [Fact]
    public void A_skipped_level_is_reported_under_its_own_number()
    {
        // A counter without any lines has nothing to pass, hence Waypoint:0 below.
        SceneOf = _ => Scene(""" "Checkpoints": { "from": "Levels/Checkpoints/Counter" } """);
        Launch(7);
        Play();
        KnockOut();
        Click("Skip");
        EndVideo();
        RunUntil(() => Shows("Play"));
        Assert.Single(EventLog.Lines, "analytics: GameFinish:level_7:outcome_FAIL:Waypoint:0");
    }

    [Fact]
    public void Clicks_deck_changes_and_video_purchases_are_reported_with_their_exact_texts()
    {
        Launch(7);
        Give("Cards/Gun", 0);
        Click("Page/Cards");
        Click("Gun/Card/Videos/Allowed/Watch");
        EndVideo();
        foreach (var card in (string[])["Gun", "Punch", "Arrow"])
            Click($"{card}/Card/Owned");
        Click("Done");
        Play();

        const string Deck = "Punch_2-Gun_4-Arrow_5";
        string[] expected =
        [
            "UIClickEvent:Cards:Level_007",
            "AdEvent_RV:Attempt:RV_Gun_Gun_4_AbilityGetInMarket:7",
            "ResourceEvent_PurchaseComplete:Gun:Gun_4:RV:7",
            $"AbilityDeckUpdated:level_7:{Deck}",
            $"AbilityDeckUpdatedReverse:{Deck}:7",
            $"AbilityDeckOnStart:level_7:{Deck}",
            $"AbilityDeckOnStartReverse:{Deck}:7",
        ];
        // Only the presence of each text is checked, so their order and other lines in the log do
        // not matter.
        Assert.All(expected, text => Assert.Contains("analytics: " + text, EventLog.Lines));
    }
}
