using System.Globalization;
using Game;

namespace Tests.Play;

/// <summary>The bot walks in the middle of a course; here the player walks along its edges.</summary>
public sealed class OffCenterTests : EngineTest
{
    private const int Seed = 1;

    /// <summary>Seconds of play.</summary>
    private const float Longest = 45;

    public enum Moment
    {
        MoneyBallBursts,
        ThiefRunsOn,
        BoothIsTaken,
        AlliesCatchUp,
        AmbushOpens,
    }

    private static Vector3 Position => RQMainGroups.Player.MovementTransform.Position;

    private static RQPlayerDataSet Player => RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();

    /// <param name="line">The x and z of the points to walk through. The player starts at the first one.</param>
    [Theory]
    [InlineData("Levels/19Jackpot", Moment.MoneyBallBursts, "0,0 0,36 7.6,51 7.6,86 0,98 0,140 2,148")]
    [InlineData("Levels/39Jackpot", Moment.MoneyBallBursts, "0,0 0,36 -7.6,51 -7.6,86 0,98 0,140 2,148")]
    [InlineData("Levels/14StopThief", Moment.ThiefRunsOn, "0,0 0,37 -1,41 -6.2,45 -6.2,66 8,68 18,68")]
    [InlineData("Levels/11WrongNumber", Moment.BoothIsTaken, "0,2 1,7 1,22")]
    [InlineData("Levels/31WrongNumber", Moment.BoothIsTaken, "0,2 5,7 5,22")]
    // The player sets the captives of the tubes loose, and his allies fight them.
    [InlineData(
        "Levels/09OpenDay",
        Moment.AlliesCatchUp,
        "0,0 -5.4,12 -5.4,17 -11.3,26 -11.3,50 -2,54 -9.2,58 -9.2,74 -4,78 0,82 0,98"
    )]
    [InlineData("Levels/18RushHour", Moment.AmbushOpens, "95.7,178 95.7,194")]
    public void A_player_beside_the_middle_misses_nothing(string scene, Moment moment, string line)
    {
        var points = new Queue<Vector3>(line.Split(' ').Select(Parse));
        var session = Session.Start(Skill.Good, Seed, scene);
        while (!Bot.CanSteer && session.Attempts.Count == 0)
            Runtime.Frame(Session.Frame);
        RQMainGroups.Player.MovementTransform.Position = points.Dequeue();
        while (!HasCome(moment) && session.Attempts.Count == 0 && session.Seconds < Longest)
        {
            // The bot only answers dialogs.
            session.Bot.Enabled = !Bot.CanSteer;
            if (Bot.CanSteer)
                Follow(points);
            Runtime.Frame(Session.Frame);
        }
        Assert.True(HasCome(moment), $"Not until {Session.Format(Position)} after {session.Seconds:0} s");
    }

    private static Vector3 Parse(string point)
    {
        var numbers = Array.ConvertAll(point.Split(','), text => float.Parse(text, CultureInfo.InvariantCulture));
        return new Vector3(numbers[0], 0.3f, numbers[1]);
    }

    private static void Follow(Queue<Vector3> points)
    {
        if (points.TryPeek(out var next) && GroundPlane.Distance(next, Position) < 0.6f)
            points.Dequeue();
        Input.LeftStick = points.TryPeek(out next) ? Bot.StickToward(Legs.Toward(Position, next)) : Vector2.Zero;
    }

    private static bool HasCome(Moment moment) =>
        moment switch
        {
            Moment.MoneyBallBursts => !Find("MoneyBall")
                .GetComponentInChildren<SplineFollower>(true)!
                .SceneObject.ActiveSelf,
            Moment.ThiefRunsOn => Find("Thief").MovementTransform.Position.X > 20,
            Moment.BoothIsTaken => Player.HostMain is { } host
                && host.Name.StartsWith("Booth", StringComparison.Ordinal),
            Moment.AlliesCatchUp => Position.Z > 95
                && Player.MindControlledList.Elements is { Count: > 0 } allies
                && allies.All(ally => GroundPlane.Distance(ally.MovementTransform.Position, Position) < 5),
            _ => Scenes.FindComponents<RQMain>().Exists(main => main.Name.Contains("Reinforcement")),
        };

    private static RQMain Find(string name) =>
        Scenes.FindComponents<RQMain>().Find(main => main.Name.StartsWith(name, StringComparison.Ordinal))!;
}
