/*
 * Takes a level to its win or its loss with a player who does not walk by himself: the tests place
 * his rigidbody or mark him as dead. The constructor lists the same level twice and runs to the
 * first Started phase, so a test has another level to go on to. Tests wait for phases through
 * _game and read the level's data from RQMainGroups.
 */
using Game;

namespace Tests;

/// <summary>Plays levels with a stationary player.</summary>
public sealed class LevelFlowTests : EngineTest
{
    /// <summary>
    /// The paths lead to children of End, so the flow depends on that object being in the same
    /// scene under this name.
    /// </summary>
    private const string Level = $$"""
        "Flow": { "from": "Levels/Flow", "components": { "RQLevelFlowManifest": { "_levelFlowData": {
            "_levelEndPoint": { "options": "Direct", "default": "/End/Point" },
            "_doorEndTrigger": { "options": "Direct", "default": "/End/Threshold" },
            "_endAreaTrigger": { "options": "Direct", "default": "/End/Area" }
        } } } },
        "End": { "from": "Levels/Props/End", "at": [0, 0, 40] },
        {{ProbePlayerManifest.Player}}
        """;

    private readonly GameRun _game;

    public LevelFlowTests() => _game = new GameRun(Level, Level).Start().RunUntil("Started");

    [Fact]
    public void Reaching_the_end_opens_the_door_and_wins()
    {
        GameRun.Run(seconds: 0.5f);
        var data = RQMainGroups.LevelFlowData;
        var player = RQMainGroups.Player.GetDataSet<OrdynMovementDataSet>();
        List<string> recorded = [];
        data.OpenLevelEndDoorEvent.Register(() => recorded.Add("open"));
        data.CloseLevelEndDoorEvent.Register(() => recorded.Add("close"));
        data.WinEvent.Register(() => recorded.Add("win"));
        Assert.True(data.IsPlaying);

        player.Rigidbody.Position = new Vector3(0, 0.3f, 21);
        GameRun.Run(seconds: 0.1f);
        // The course is 42 long. Stepping back from 21 to 10.5 lowers the present progress to 10.5
        // / 42 = 0.25, while the highest stays at 21 / 42 = 0.5.
        player.Rigidbody.Position = new Vector3(0, 0.3f, 10.5f);
        GameRun.Run(seconds: 0.1f);
        Assert.Equal(10.5f / 42, data.PlayerTravelledCoursePercentage, 0.01f);
        Assert.Equal(0.5f, data.HighestPlayerTravelledCoursePercentage, 0.01f);

        player.Rigidbody.Position = new Vector3(0, 0.3f, 38.5f);
        _game.RunUntil("Ended");
        Assert.Equal(["open", "close", "win"], recorded);
        // He was put at 38.5, so the ending itself has to take him the remaining 3.5 to the end
        // point.
        Assert.Equal(42, player.MoveTransform.Position.Z, 0.01f);
        Assert.True(GameModeStatusProvider.IsOutcomeWin);
        _game.RunUntil("Started");
        Assert.Equal(2, GameRun.Progress("LevelNumber"));
    }

    [Fact]
    public void Player_death_loses_and_attempts_are_saved_until_a_win()
    {
        for (var attempt = 1; attempt < 3; attempt++)
        {
            GameRun.Run(seconds: 0.5f);
            RQMainGroups.Player.GetDataSet<OrdynLivingDataSet>().IsDead = true;
            _game.RunUntil("Ended");
            GameRun.Run(seconds: 0.5f);
            Assert.True(RQMainGroups.LevelFlowData.IsEnded);
            Assert.Equal(attempt, Attempts.Value);
            _game.RunUntil("Started");
        }
        // Two losses have reloaded the level without raising its number. The win below then sets
        // the attempts back to 0.
        Assert.Equal(1, GameRun.Progress("LevelNumber"));
        RQMainGroups.LevelFlowData.ShouldEndTrigger = true;
        _game.RunUntil("Started");
        Assert.Equal(0, Attempts.Value);
    }

    private static IVariable<int> Attempts =>
        GameRun.Variable<intCVK, int>("PlayerChoices/LevelAttempts", "PlayerChoices/Blackboard");
}
