/*
 * Checks people as such, apart from any takeover rule: dying, kneeling, changing weapons, and
 * walking evenly. Each test starts a level with one or two people, changes their health, velocity
 * or style directly, and looks at the outcome. The last test drives single frames itself, because
 * it measures the movement of each one.
 */
using Game;

namespace Tests;

public sealed class PersonTests : FightTest
{
    [Fact]
    public void Person_lives_until_its_health_reaches_zero_and_then_counts_as_killed()
    {
        Begin(Person("Guard", 0, 30));
        var guard = Find("Guard");

        // A guard has 30 health: 29 leaves him standing at his place, and the last point kills
        // him.
        Health(guard).Current -= 29;
        Run(1);
        Assert.False(IsDead(guard));
        Assert.InRange(Vector3.Distance(Position(guard), new Vector3(0, 0, 30)), 0, 0.1f);

        Health(guard).Current -= 1;
        RunUntil(() => IsDead(guard));
        Assert.Equal(1, Level.KilledLevelTargetCount);
        Assert.Empty(RQMainGroups.NonOccupiedAliveNormalEnemyGroup!.MainList);
    }

    [Fact]
    public void Kneeling_person_who_is_bumped_comes_to_rest()
    {
        Begin(Person("SpecialFreezer", 0, 30));
        var freezer = Find("SpecialFreezer");
        Health(freezer).Current = 0;
        RunUntil(() => freezer.ContainsTag("Kneeling"));

        freezer.GetComponent<Rigidbody>()!.Velocity = new Vector3(5, 0, 0);
        Run(2);

        // At an unbraked 5 per second he would be 10 away by now; he must have moved a little but
        // less than 1.
        Assert.InRange(Position(freezer).X, 0.1f, 1);
    }

    [Fact]
    public void Changing_the_style_swaps_weapon_and_upper_body_pose()
    {
        Begin(Person("Archer", 0, 30));
        var archer = Find("Archer");
        var styles = archer.GetDataSet<AgentLocomotionStyleUsageData>("LocomotionStyle");
        var upperBody = archer.GetDataSet<CharacterDataSet>().Clipster.Layers[1];
        // The names come sorted from Weapons, so the order of the parts in the figure does not
        // matter.
        Assert.Equal(["Arrow", "Bow"], Weapons(archer));

        // No frame runs between the change and the asserts, so weapon and pose have to switch at
        // once.
        styles.CurrentLocomotionIndex = 7;
        Assert.Equal(["Shotgun"], Weapons(archer));
        Assert.Equal(1, upperBody.Weight);

        styles.CurrentLocomotionIndex = 2;
        Assert.Empty(Weapons(archer));
        Assert.Equal(0, upperBody.Weight);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void Turning_host_and_chasing_enemy_move_evenly_at_any_frame_rate(int framesPerSecond)
    {
        Begin(Person("Guard", 0, 6, "Host"), Person("Guard", 0, 10, "Hunter"));
        var (host, hunter) = (Take("Host"), Find("Hunter"));
        // Two and a half seconds in all: 150 frames at 60 per second, 360 at 144.
        for (var frame = 0; frame < framesPerSecond * 5 / 2; frame++)
        {
            // The direction swings by up to 0.5 radians to either side, always at full stick, and
            // leads the host away from the hunter behind him.
            var (sin, cos) = MathF.SinCos(0.5f * MathF.Sin(3f * frame / framesPerSecond));
            Steer(sin, -cos);
            var (hostBefore, hunterBefore) = (Position(host), Position(hunter));
            Runtime.Frame(1f / framesPerSecond);
            // The first 1.5 seconds, 90 or 216 frames, are left for getting up to speed.
            if (frame < framesPerSecond * 3 / 2)
                continue;
            // The distance of one frame times the frame rate is the speed, so a single uneven
            // frame fails the test, where an average would hide it.
            Assert.Equal(5, Vector3.Distance(hostBefore, Position(host)) * framesPerSecond, 0.1f);
            Assert.Equal(3.2f, Vector3.Distance(hunterBefore, Position(hunter)) * framesPerSecond, 0.1f);
        }
    }

    private static string[] Weapons(IMainBehaviour person) =>
        [
            .. person
                .SceneObject.GetComponentsInChildren<Transform>()
                .Select(part => part.Name)
                .Where(name => name is "Arrow" or "Bow" or "Shotgun")
                .Order(),
        ];
}
