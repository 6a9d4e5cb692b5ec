/*
 * Plays through the objects that the mind can occupy: getting in, using them, and getting out by
 * key, signal, death or level end. A typical test builds a level with Begin, enters the object
 * with WalkIn, drives it through Steer, Press and Run, and then reads data sets or calls
 * AssertLeft. The level, the player and the input are shared static state, so Begin has to come
 * before anything that looks up an object or moves the mind. Times are simulated and mostly serve
 * as upper limits for RunUntil.
 */
using Game;

namespace Tests;

public sealed class ThingTests : FightTest
{
    /// <summary>
    /// Interruptions enumerates these values, so a new one adds a case for each host. In the test
    /// it would take the same path as LevelEnds, because that is the final else branch.
    /// </summary>
    public enum Ending
    {
        Leave,
        Die,
        LevelEnds,
    }

    /// <summary>
    /// Depth at which Thing places its object and towards which WalkIn steers. Other positions
    /// depend on it, for example a cannon's landing point at local z 15 lies at world z 23.
    /// </summary>
    private const int ThingZ = 8;

    private static readonly string[] Hosts =
    [
        "Cannon",
        "BowlingBall",
        "Vacuum",
        "VendingMachine",
        "PhoneBooth",
        "Cactus",
        "Flytrap",
        "Plants/BitingFlytrap",
        "LabTubes",
    ];

    /// <summary>
    /// Default level kind for the tests here. A test that needs another one assigns Kind before it
    /// calls Begin.
    /// </summary>
    public ThingTests() => Kind = "Levels/Kinds/Bonus";

    /// <summary>
    /// Crosses the nine hosts with the three endings, which gives 27 cases.
    /// </summary>
    public static TheoryData<string, Ending> Interruptions =>
        [.. from host in Hosts from ending in Enum.GetValues<Ending>() select (host, ending)];

    private static OrdynDisableReceiverDataSet MindDisable => Mind.GetDataSet<OrdynDisableReceiverDataSet>();

    [Theory]
    [Trait("Speed", "Slow")]
    [MemberData(nameof(Interruptions))]
    public void Interrupted_occupation_leaves_nothing_behind(string kind, Ending ending)
    {
        Begin(Thing(kind), Person("Guard", 0, 18));
        var thing = WalkIn();
        if (ending == Ending.Leave)
        {
            // Interrupt immediately, while a plant grows, and while the object is in use.
            foreach (var seconds in new[] { 0, 0.3f, 1.4f })
            {
                Run(seconds);
                Raise("Levels/Signals/ForceKillHost");
                Run(0.2f);
                AssertLeft(thing);
                Assert.NotNull(Joystick.Current);
                Assert.True(Vector3.Distance(Position(Mind), Position(thing)) > 1);
                // Puts the mind back in, so that the next round starts occupied. After the last
                // round the object is therefore occupied again, and the key press below has
                // something to leave.
                Take(thing);
            }
            Run(0.1f);
            Press(Key.E);
        }
        else
        {
            Run(1.4f);
            // These two are set off with Space, so that the ending arrives while they are in use.
            if (kind == "VendingMachine" || kind == "PhoneBooth")
                Press(Key.Space);
            if (ending == Ending.Die)
                Health(Mind).Current = 0;
            else
                Level.ShouldEndTrigger = true;
        }
        Run(0.3f);

        AssertLeft(thing);
        // The joystick must be back after a plain exit, but must stay away once the mind is dead
        // or the level is over.
        Assert.Equal(ending == Ending.Leave, Joystick.Current is not null);
        // A living mind is either visible as a blob or inside some host, since the guard may have
        // been taken over in the meantime. A dead one must be neither.
        Assert.Equal(ending != Ending.Die, Player.BlobParticle!.SceneObject.ActiveSelf || Player.InsideHost);
        Run(2);
        Raise("GameMode/RequestFinalize");
        // Finalizing has to end the object's behaviour, either by removing it or by stopping it.
        RunUntil(() => !Alive(thing) || !thing.IsRunning);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(9f)]
    public void Cannon_lands_the_mind_on_its_target_even_above_the_arc(float height)
    {
        // The landing point is a child of the cannon, so its local (3, height, 15) becomes (3,
        // height, 23) in the world.
        Begin(Thing("Cannon", $$""", "children": { "Landing": { "at": [3, {{height}}, 15] } }"""));
        var cannon = WalkIn();
        Assert.Null(Joystick.Current);

        Press(Key.Space);

        // For the low target the stick is held to the left, away from the landing point at x 3.
        // The flight must arrive there all the same.
        Steer(height < 1 ? -1 : 0, 0);
        RunUntil(() => Vector3.Distance(Position(Mind), new(3, height, 23)) < 0.8f, 2.2f);
        // Arrival comes before control returns, so the end of the disabling is awaited separately
        // before the state is checked.
        RunUntil(() => !MindDisable.IsDisabled, 1);
        AssertLeft(cannon);
    }

    [Theory]
    [InlineData("Cannon")]
    [InlineData("BowlingBall")]
    [InlineData("Vacuum")]
    [InlineData("VendingMachine")]
    [InlineData("PhoneBooth")]
    [InlineData("Cactus")]
    [InlineData("LabTubes")]
    public void Vacated_object_is_occupied_again_only_when_the_mind_walks_into_it_or_comes_back(string kind)
    {
        Begin(Thing(kind));
        var thing = WalkIn();
        Press(Key.E);
        Run(2.5f);
        // Standing beside the object for 2.5 seconds without steering must not pull the mind back
        // in.
        Assert.Null(Player.HostMain);

        Assert.Same(thing, WalkIn());
        Press(Key.E);
        // Now the mind walks away for a moment and returns, the second way of getting back in.
        Steer(0, -1);
        Run(0.6f);

        Assert.Same(thing, WalkIn());
    }

    [Theory]
    [InlineData("Vacuum")]
    [InlineData("BowlingBall")]
    [InlineData("Flytrap")]
    public void Thing_that_is_driven_out_of_the_level_releases_the_mind_dead(string kind)
    {
        Begin(Thing(kind), """ "Abyss": { "from": "Levels/Props/Abyss", "at": [0, -8, 0], "scale": [99, 2, 99] } """);
        var thing = WalkIn();
        // The object is moved by hand below and then has to drive by itself, so this waits until
        // it is able to move.
        RunUntil(() => thing.GetDataSet<OrdynMovementDataSet>().CanMove);
        thing.MovementTransform.Position = new Vector3(18, 0.2f, ThingZ);

        Steer(1, 0);
        // The abyss must kill the mind along with its vehicle, so the mind's own health is watched
        // and not the object's.
        RunUntil(() => Health(Mind).IsMinimum, 6);
        Steer(0, 0);
        Run(0.3f);

        AssertLeft(thing);
    }

    [Theory]
    [InlineData("Cannon")]
    [InlineData("Vacuum")]
    [InlineData("VendingMachine")]
    [InlineData("PhoneBooth")]
    [InlineData("Cactus")]
    [InlineData("Flytrap")]
    public void A_mind_that_leaves_an_object_walks_on_in_any_direction(string kind)
    {
        Begin(Thing(kind));
        var thing = WalkIn();
        foreach (var (x, z) in new[] { (0, 1), (1, 0), (0, -1), (-1, 0) })
        {
            Take(thing);
            Run(1.5f);
            // The stick is already held when the key is pressed, so the mind steps out walking.
            // Two seconds later it must not have been caught again by the object it left.
            Steer(x, z);
            Press(Key.E);
            Run(2);
            Assert.False(Player.InsideHost, $"{(x, z)}");
        }
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_mind_that_leaves_a_ball_at_a_wall_walks_on_along_it(int side)
    {
        Begin(
            Thing("BowlingBall"),
            $$""" "Side": { "from": "Levels/Props/Wall", "at": [{{side * 3}}, 1, 20], "scale": [1, 2, 40] } """
        );
        WalkIn();
        // Steers diagonally, so that the ball is pressed against the wall while it rolls along it.
        // The stick stays held after the exit.
        Steer(side, 1);
        Run(1.5f);
        Press(Key.E);
        Run(2.5f);
        Assert.False(Player.InsideHost);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_mind_that_leaves_a_ball_near_a_wall_stays_on_its_side(int side)
    {
        // Out of a single wall the mind would be pushed back, but not out of two that overlap.
        Begin(
            Thing("BowlingBall"),
            $$""" "Near": { "from": "Levels/Props/Wall", "at": [{{side * 4.35f}}, 1, -2], "scale": [0.7, 4, 20.2] } """,
            $$""" "Far": { "from": "Levels/Props/Wall", "at": [{{side * 4.35f}}, 1, 18], "scale": [0.7, 4, 20.2] } """
        );
        // Tries exits from x 1.8 to about 3.2. The limit lies half a step higher, so that rounding
        // in the repeated float addition cannot change the number of rounds.
        for (var x = 1.8f; x < 3.25f; x += 0.1f)
        {
            Find("Ball").MovementTransform.Position = new Vector3(side * x, 0.75f, ThingZ);
            Take("Ball");
            Steer(side, 0);
            // Two frames are enough to register the direction but hardly move the ball from the
            // tested position.
            Clock.Frames(2, Frame);
            Press(Key.E);
            Run(0.5f);
            // Multiplying by side mirrors the left case, so one range serves both. The limit of 4
            // is the wall's centre at 4.35 minus half its thickness of 0.7.
            Assert.InRange(Position(Mind).X * side, 0, 4);
        }
    }

    [Fact]
    public void A_mind_that_leaves_the_only_way_on_and_walks_on_is_back_in_it()
    {
        // Uses another prefab than the Thing helper, but the same name and place, so WalkIn still
        // finds its way.
        Begin($$""" "Thing": { "from": "Levels/Props/Sky/Launcher", "at": [0, 0, {{ThingZ}}] } """);
        var cannon = WalkIn();
        Steer(0, 1);
        Press(Key.E);
        Run(0.1f);
        Assert.False(Player.InsideHost);
        // The stick is still held forward, so the mind must be taken back in by the launcher
        // without any further input.
        RunUntil(() => Player.HostMain == cannon, 2.5f);
    }

    [Fact]
    public void Ball_kills_people_until_the_exit_strip_ejects_the_mind()
    {
        Begin(
            Thing("BowlingBall"),
            Person("Civilian", 0, 16),
            """ "Strip": { "from": "Things/ExitStrip", "at": [0, 0, 24] } """
        );
        var ball = WalkIn();

        Steer(0, 1);
        RunUntil(() => !Player.InsideHost, 5);

        Assert.True(IsDead(Find("Civilian")));
        // The strip lies at z 24, so the ball must have given up the mind close to it and stayed
        // there.
        Assert.InRange(Position(ball).Z, 22, 25);
    }

    [Fact]
    public void Vacuum_counts_and_removes_those_ahead_and_survives_a_destroyed_victim()
    {
        const string kneels =
            """ "components": { "AgentManifest": { "_livingData": { "_dyingCheck": "./Kneel" } } } """;
        // The first three stand in front of the vacuum at z 8, while Aside stands level with it
        // and must not be touched.
        Begin(
            Thing("Vacuum"),
            Person("Civilian", 1, 12, "Near"),
            Person("Civilian", -1, 13, "Far", kneels),
            Person("Civilian", 0, 13.3f, "Doomed"),
            Person("Civilian", 4.5f, 8, "Aside")
        );
        var (near, far, doomed) = (Find("Near"), Find("Far"), Find("Doomed"));
        var vacuum = WalkIn();
        // The disabled tag shows that the victim has been seized, so the destruction below hits an
        // object that the vacuum is still working on.
        RunUntil(() => doomed.ContainsTag(OrdynDisableReceiverDataSet.DisabledTag));

        Destroy(doomed.SceneObject);
        RunUntil(() => !near.SceneObject.ActiveSelf && !far.SceneObject.ActiveSelf, 3);
        Run(0.3f);

        Assert.True(IsDead(near) && IsDead(far));
        Assert.False(Find("Aside").ContainsTag(OrdynDisableReceiverDataSet.DisabledTag));
        Assert.Equal(16, vacuum.GetDataSet<RQVacuumCleanerEffectDataSet>().GetFillPercentage(), 0.1);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(12)]
    public void Driving_vacuum_swallows_a_whole_row_at_any_frame_rate(int framesPerSecond)
    {
        string[] names = ["FarLeft", "Left", "Middle", "Right", "FarRight"];
        // The row stands at x -3, -1.5, 0, 1.5 and 3, all at z 18.
        Begin([Thing("Vacuum"), .. names.Select((name, i) => Person("Civilian", (i - 2) * 1.5f, 18, name))]);
        WalkIn();

        Steer(0, 1);
        // Passes the frame length itself, since the outcome must not depend on it: 12 frames per
        // second means steps of about 0.083 s, five times as long as at 60.
        Clock.Run(4, 1f / framesPerSecond);

        Assert.All(names, name => Assert.True(IsDead(Find(name))));
    }

    [Fact]
    public void Victim_falls_and_gets_up_at_full_size_when_the_vacuum_is_left_in_mid_pull()
    {
        Begin(Thing("Vacuum"), Person("Civilian", 0, 13));
        var victim = Find("Civilian");
        var hips = victim.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance!.Rigidbodies[0];
        WalkIn();
        // A seized victim shrinks as it is pulled in. A scale just below 1 therefore marks the
        // middle of the pull.
        RunUntil(() => hips.Transform.LocalScale.X < 0.99f);

        Raise("Levels/Signals/ForceKillHost");
        Run(1.5f);
        Assert.InRange(hips.Position.Y, 0, 0.5f);
        RunUntil(() => !victim.ContainsTag(OrdynDisableReceiverDataSet.DisabledTag), 2);

        Assert.False(IsDead(victim));
        // The scale must be restored exactly and not just nearly, since a leftover would remain on
        // a living character.
        Assert.Equal(Vector3.One, hips.Transform.LocalScale);
    }

    [Fact]
    public void Vending_machine_kills_an_enemy_and_releases_the_player_with_its_last_can()
    {
        Begin(Thing("VendingMachine"), Person("Civilian", 4, 14));
        var machine = WalkIn();
        var data = machine.GetDataSet<VendingMachineDataSet>();
        // The two presses below bring the ammo from 6 to -2. The player must still be inside after
        // the first and is released after the second.
        data.SodaCanAmmo = 6;
        Run(0.7f);

        Press(Key.Space);
        Assert.Same(machine, Player.HostMain);
        Press(Key.Space);
        Run(1);

        Assert.Equal(-2, data.SodaCanAmmo);
        Assert.True(IsDead(Find("Civilian")));
        Assert.False(machine.GetDataSet<AgentTargetableDataSet>().IsTargetable);
        AssertLeft(machine);
    }

    [Fact]
    public void Booth_lures_enemies_and_can_ring_again_after_the_clip()
    {
        Begin(Thing("PhoneBooth"), Person("Civilian", 9, 14, "Near"), Person("Civilian", 0, 30, "Far"));
        var booth = WalkIn();
        var data = booth.GetDataSet<PhoneBoothDataSet>();

        for (var i = 0; i < 2; i++)
        {
            Press(Key.Space);
            // The button disappears with the press and must return within two seconds. The second
            // round proves that the returned button works.
            Assert.False(data.TapButton.IsActiveAndEnabled);
            RunUntil(() => data.TapButton.IsActiveAndEnabled, 2);
        }

        // Near starts about 10.8 away and must come within 3. Far starts 22 away and must stay
        // where it is.
        RunUntil(() => Vector3.Distance(Position(Find("Near")), Position(booth)) < 3, 5);
        Assert.Equal(30, Position(Find("Far")).Z, 0.2);
    }

    [Theory]
    [InlineData("Cactus", true)]
    [InlineData("Flytrap", true)]
    [InlineData("Plants/BitingFlytrap", false)]
    public void Plant_kills_and_wilts_and_only_a_bite_roots_it(string kind, bool canMove)
    {
        Begin(Thing(kind), Person("Civilian", 2.5f, 10));
        var plant = WalkIn();
        var model = plant.GetDataSet<FlytrapDataSet>().FlyTrapModel;

        RunUntil(() => IsDead(Find("Civilian")));
        Run(1);
        // Having killed, a biting plant stays rooted while the other two can move again.
        Assert.Equal(canMove, plant.GetDataSet<OrdynMovementDataSet>().CanMove);

        Press(Key.E);
        // The plant is occupied a second time to show that its model is there again before the
        // exit makes it wilt.
        Take(plant);
        Run(1.5f);
        Assert.True(model.ActiveSelf);
        Press(Key.E);
        RunUntil(() => !model.ActiveSelf, 2);
    }

    [Theory]
    [InlineData("Flytrap")]
    [InlineData("Plants/BitingFlytrap")]
    public void Flytrap_keeps_attacking_when_its_victim_is_destroyed_in_mid_lash(string kind)
    {
        Begin(Thing(kind), Person("Civilian", 2.5f, 10, "First"), Person("Civilian", -3, 11, "Second"));
        var plant = WalkIn();
        RunUntil(() => !plant.GetDataSet<OrdynMovementDataSet>().CanMove);

        Destroy(Find("First").SceneObject);

        // The first target no longer exists, so a second death shows that the attack goes on
        // without it.
        RunUntil(() => IsDead(Find("Second")), 4);
    }

    [Theory]
    [InlineData("Cannon", Key.Space)]
    [InlineData("Cannon", Key.E)]
    [InlineData("VendingMachine", Key.Space, Key.E)]
    public void Thrown_mind_can_use_leave_and_occupy_a_thing_again(string kind, params Key[] keys)
    {
        Kind = "Levels/Kinds/GroupBoss";
        Begin(Thing(kind), Person("GroupBoss", 0, 55), Person("Civilian", 15, 50));
        var thing = Find("Thing");
        // Approaches at half speed and waits for the tag of this particular object.
        Steer(0, 0.5f);
        RunUntil(() => thing.ContainsTag("Occupied"));
        Steer(0, 0);
        Run(0.5f);

        foreach (var key in keys)
        {
            // Checked before each key: while the mind is inside, no joystick may be shown, not
            // even after the first shot of the machine.
            Assert.Null(Joystick.Current);
            Press(key);
        }
        Run(2.5f);
        AssertLeft(thing);
        // A cannon has no such data set, and the resulting null differs from 12, so this line
        // tests the vending machine alone.
        Assert.NotEqual(12, thing.TryGetDataSet<VendingMachineDataSet>()?.SodaCanAmmo);

        // The mind may have come out on either side, so it turns towards the object: from z 20 it
        // walks back, from z 2 forward.
        Steer(0, Position(Mind).Z < ThingZ ? 1 : -1);
        RunUntil(() => thing.ContainsTag("Occupied"));
    }

    [Theory]
    [InlineData("Levels/Kinds/Bonus")]
    [InlineData("Levels/Kinds/GroupBoss")]
    public void Filled_tubes_give_allies_who_follow_and_ignore_the_alarm(string frame)
    {
        Kind = frame;
        Begin(Thing("LabTubes"), Person("GroupBoss", 0, 55), Person("Civilian", 15, 50));
        var tubes = Find("Thing").GetDataSet<LabTubeDataSet>();
        Steer(0, 0.5f);
        RunUntil(() => tubes.Main.ContainsTag("Occupied"));
        Steer(0, 0);
        RunUntil(() => tubes.AllTubesFilled, 3);

        // Raised after the tubes are full, the alarm must no longer matter. The test below raises
        // it earlier and expects no allies.
        tubes.AgroEnemies = true;
        Steer(0, -1);
        Run(1);
        Steer(0, 0);

        Assert.Equal(tubes.Captives, Player.MindControlledList.Elements);
        Assert.DoesNotContain(tubes.Captives, captive => captive.ContainsTag("GroupBoss"));
        // The player has walked back past the tubes at z 8, so captives below z 6 must have
        // followed.
        RunUntil(() => tubes.Captives.All(captive => Position(captive).Z < 6), 5);
    }

    [Fact]
    public void Alarm_during_the_filling_releases_the_player_and_gives_no_allies()
    {
        Begin(Thing("LabTubes"));
        var machine = WalkIn();
        var tubes = machine.GetDataSet<LabTubeDataSet>();

        tubes.AgroEnemies = true;
        Run(0.1f);
        AssertLeft(machine);
        // Waits as long as a complete filling may take in the test above, so that late allies
        // would be noticed.
        Run(3);

        Assert.Empty(Player.MindControlledList.Elements);
    }

    [Fact]
    public void Cannon_barrel_sweeps_to_both_sides_once_started()
    {
        Begin(Thing("Cannon"));
        var cannon = WalkIn();
        var barrel = cannon.GetDataSet<CannonDataSet>().CannonHeadTransform;

        // Starts the sweep directly on the state, without a key press.
        cannon.GetComponentInChildren<CannonOccupiedState>()!.PlayT1();

        // The cast gives the collection expression a type, which foreach needs. Going to 30, -30
        // and 30 again shows that the sweep turns round at both ends.
        foreach (var yaw in (float[])[30, -30, 30])
            RunUntil(() => MathUtil.Near(barrel.LocalRotation, MathUtil.Euler(0, yaw, 0)), 1.1f);
    }

    [Fact]
    public void Passing_the_tubes_without_allies_releases_the_captives()
    {
        // Placed to the side at x 6, so that the mind walks past without getting in.
        Begin(""" "Thing": { "from": "Things/LabTubes", "at": [6, 0, 2] } """);
        var tubes = Find("Thing").GetDataSet<LabTubeDataSet>();
        Run(0.2f);
        Assert.All(tubes.Captives, captive => Assert.True(captive.ContainsTag("Dormant")));

        Steer(0, 1);
        RunUntil(() => tubes.AgroEnemies, 3);
        Run(0.2f);

        // The captives must have changed sides completely: the boss group's tag has come and the
        // dormant one has gone.
        Assert.All(
            tubes.Captives,
            captive => Assert.True(captive.ContainsTag("GroupBoss") && !captive.ContainsTag("Dormant"))
        );
        Assert.DoesNotContain(tubes.GlassTubes, glass => glass.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Rocket_spares_an_occupied_machine_without_health()
    {
        Begin(Thing("LabTubes"), $$""" "Rocket": { "from": "Enemies/Shelling/Rocket", "at": [0, 0, {{ThingZ}}] } """);
        WalkIn();
        var rocket = Scenes.FindComponents<SequencedMultiState>().First(state => state.Name == "Rocket");
        // The rocket state is run by hand here, so it is initialized for the mind before it is
        // entered.
        rocket.InitializeFor(Mind);

        rocket.CheckoutEnter(Mind);
        Run(2);

        Assert.True(rocket.IsFinished);
    }

    [Fact]
    public void Money_ball_waits_for_a_touch_then_drops_coins_along_its_spline()
    {
        Begin(Thing("MoneyBall", """, "components": { "Spline": { "_points": [[-5.5, 0, 2], [5.5, 0, 2]] } }"""));
        Run(0.5f);
        // Nothing may drop before the ball is touched, even though half a second has passed.
        Assert.Empty(Scenes.FindComponents<CoinPickUp>());

        Steer(0, 1);
        RunUntil(() => Find("Thing").GetDataSet<MoneyBallDataSet>().CanMove);
        Steer(0, 0);
        Run(2.5f);

        Assert.Equal(5 + 3, Scenes.FindComponents<CoinPickUp>().Count());
    }

    [Fact]
    public void Roundabout_car_misses_a_mind_that_waits_on_the_island()
    {
        Begin(""" "Thing": { "from": "Levels/Props/Street/Roundabout", "at": [0, 0, 10] } """);
        // This spot is 1.95 from the centre at z 10, where no car may hit. The second one, at z
        // 6.1, is 3.9 away and costs 20 health in the same time.
        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 8.05f);
        Run(5);
        Assert.Equal(100, Health(Mind).Current);

        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 6.1f);
        Run(5);
        Assert.Equal(80, Health(Mind).Current);
    }

    [Fact]
    public void Money_ball_waits_for_a_player_who_falls_behind()
    {
        Begin(Thing("MoneyBall", """, "components": { "Spline": { "_points": [[0, 0, 0], [0, 0, 30]] } }"""));
        var ball = Scenes.FindComponent<SplineFollower>()!.Transform;
        Steer(0, 1);
        RunUntil(() => Find("Thing").GetDataSet<MoneyBallDataSet>().CanMove);
        Steer(0, 0);
        Run(10);
        // After ten idle seconds the ball must have stopped ahead of the player and not have run
        // off along its 30 units of spline.
        Assert.InRange(GroundPlane.Distance(ball.Position, Position(Mind)), 5, 8.1f);

        Steer(0, 1);
        RunUntil(() => !ball.SceneObject.ActiveSelf);
        Assert.InRange(GroundPlane.Distance(ball.Position, Position(Mind)), 0, 8.1f);
    }

    [Fact]
    public void Cloth_binds_to_the_bones_of_the_rig_above_it()
    {
        Begin(Thing("Cloth/Banner"));

        var cloth = Scenes.FindComponent<BoundCloth>()!;

        var bones = cloth.GetComponentInChildren<SkinnedMeshRenderer>()!.Bones;
        // The order matters as well as the names, because the bones are compared as a sequence
        // from top to hem.
        Assert.Equal(["Top", "Upper", "Lower", "Hem"], bones.Select(bone => bone.Name));
        Assert.All(bones, bone => Assert.True(bone.IsChildOf(cloth.Transform.Parent!)));
    }

    /// <summary>
    /// The changes are inserted unparsed right after the position, so they must begin with a comma.
    /// </summary>
    private static string Thing(string kind, string changes = "") =>
        $$""" "Thing": { "from": "Things/{{kind}}", "at": [0, 0, {{ThingZ}}]{{changes}} } """;

    /// <summary>
    /// The direction is taken once from the mind's current position, so this works from any side
    /// with a clear way. It returns whichever host was entered, which is why callers that expect a
    /// certain one compare it.
    /// </summary>
    private static IMainBehaviour WalkIn()
    {
        var way = MathUtil.Normalized(new Vector3(0, 0, ThingZ) - Position(Mind));
        Steer(way.X, way.Z);
        RunUntil(() => Player.InsideHost, 4);
        Steer(0, 0);
        Run(0.1f);
        return Player.HostMain!;
    }

    /// <summary>
    /// Removes trailing digits from the name to get the one that the lookup knows, so that "Ball12"
    /// becomes "Ball".
    /// </summary>
    private static void Take(IMainBehaviour thing) => Take(thing.Name.TrimEnd("0123456789".ToCharArray()));

    /// <summary>
    /// Time runs both while the key is down and after its release, so that both changes are seen. A
    /// press takes about 0.1 s.
    /// </summary>
    private static void Press(Key key)
    {
        Input.Set(key, true);
        Run(0.05f);
        Input.Set(key, false);
        Run(0.05f);
    }

    /// <summary>
    /// Checks for traces on both sides: the tag and canvases of the object, and the mind's
    /// disabling, camera and parent. The mind may already be in another host, just not in this one.
    /// </summary>
    private static void AssertLeft(IMainBehaviour thing)
    {
        Assert.NotSame(thing, Player.HostMain);
        Assert.False(thing.ContainsTag("Occupied"));
        Assert.False(MindDisable.IsDisabled);
        Assert.False(PlayerFollow.instance!.PositionOverrided);
        Assert.Empty(thing.SceneObject.GetComponentsInChildren<Canvas>());
        Assert.False(Mind.Transform.IsChildOf(thing.Transform));
    }
}
