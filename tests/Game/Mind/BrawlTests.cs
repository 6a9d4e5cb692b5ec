/*
 * Plays a crowded level at random and checks after each frame that the rules of occupation still
 * hold. A seed fixes the random choices of each case, so a failure can be repeated. The run ends
 * after 3600 frames or when the level is over.
 */
namespace Tests;

[Trait("Speed", "Slow")]
public sealed class BrawlTests : FightTest
{
    [Theory]
    [InlineData(1, "Levels/Frame")]
    [InlineData(2, "Levels/Kinds/Golden")]
    [InlineData(3, "Levels/Kinds/GroupBoss")]
    public void Random_play_in_a_crowd_logs_no_error_and_never_leaves_two_hosts_or_a_stuck_mind(int seed, string kind)
    {
        var random = new Random(seed);
        Kind = kind;
        // Rows of five at x -10 to 10, starting at z 16 and 5 apart.
        var people = EveryPersonTests.Kinds.Select((name, i) => Person(name, i % 5 * 5 - 10, 16 + i / 5 * 5));
        Begin([Person("GroupBoss", 0, 40), .. people]);
        Health(Mind).SetAll(1e5f, 0);
        var (hosts, heldFrames) = (new HashSet<IMainBehaviour>(), 0);

        for (var frame = 0; frame < 60 * 60 && Level.IsPlaying; frame++)
        {
            if (frame % 30 == 0)
            {
                var direction = new Vector3(random.Next(-12, 13), 0, random.Next(12, 36)) - Position(Mind);
                Steer(Math.Clamp(direction.X, -1, 1), Math.Clamp(direction.Z, -1, 1));
            }
            if (random.Next(150) == 0)
                Raise("Levels/Signals/KillHost");
            Runtime.Frame(Frame);

            if (Player.HostMain is { } host)
                hosts.Add(host);
            // Former hosts stay in the set, so one that kept its tag is noticed.
            Assert.All(hosts, other => Assert.Equal(other == Player.HostMain, other.ContainsTag("Occupied")));
            var isFree =
                Player.InsideHost
                || (Mind.GetDataSet<OrdynMovementDataSet>().CanMove && Mind.GetComponent<Collider>()!.Enabled);
            // Short holds are normal, so only 90 held frames in a row count as stuck.
            heldFrames = isFree ? 0 : heldFrames + 1;
            Assert.True(
                heldFrames < 90 && Position(Mind).Y > -0.5f,
                $"The mind is stuck at {Position(Mind)} in frame {frame}."
            );
        }

        Assert.True(hosts.Count + Level.KilledLevelTargetCount + Player.MindControlledList.Elements.Count > 3);
    }
}
