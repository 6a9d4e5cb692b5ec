/*
 * Plays through obstacles as a player would, in levels put together from JSON fragments. Place and
 * Person write the fragments, Begin starts the level with them, and the tests then act through the
 * stick, key presses, raised channels or bodies moved by hand. WalkTo and RunUntil poll while the
 * game runs and have a time limit, so in several tests arriving in time is itself the check.
 * Purchases go through the Coins property, which reads and writes the default player inventory and
 * must be set before a key is pressed.
 */
using System.Globalization;
using Game;

namespace Tests;

public sealed class ObstacleTests : FightTest
{
    private static ItemKeyProvider Coin => Resources.Load<ItemKeyProvider>("Inventory/Coin")!;

    private static int Coins
    {
        get => DefaultPlayerInventory.GetItemCount(Coin);
        set => DefaultPlayerInventory.SetItemCount(Coin, value);
    }

    /// <summary>Hidden from all characters; without another level target, a host would die immediately.</summary>
    private static string LastTarget => Person("Civilian", 15, 55, "Last");

    [Fact]
    public void Gate_prompts_for_the_missing_key_and_opens_once_both_are_collected()
    {
        Begin(Place("TwoKeyGate", 0, 12));
        WalkTo(-3, 4);
        WalkTo(0, 11);
        // Pushing on for a second shows that the gate at z = 12 holds the player back with one
        // key, rather than the walk merely ending short of it.
        Steer(0, 1);
        Run(1);
        Assert.True(Position(Mind).Z < 12);
        Assert.True(Named("NeedKey").ActiveSelf);
        // The second key lies behind the camera, to the right.
        var arrow = Named("NeedKey").Transform.Find("Marker/View/Arrow")!;
        Assert.True(arrow.SceneObject.ActiveInHierarchy && arrow.Position.X > Screen.Width / 2);
        Assert.Equal(1, Named("Keys").Transform.ChildCount);

        WalkTo(3, 4);
        Run(0.1f);
        Assert.False(Named("NeedKey").ActiveSelf);
        WalkTo(0, 16);
        Assert.Equal(0, Named("Keys").Transform.ChildCount);
    }

    /// <summary>
    /// The walls are centred 5.8 to either side of the bridge. Hosts starting at 6 or -6 steer
    /// diagonally inwards, those at 2.4 or -2.4 straight ahead, and each must get past z = 10
    /// within 5 s.
    /// </summary>
    [Theory]
    [InlineData(6, -1)]
    [InlineData(-6, 1)]
    [InlineData(2.4f, 0)] // Straight into the post.
    [InlineData(-2.4f, 0)]
    public void Host_that_runs_into_the_low_wall_beside_a_bridge_gets_onto_it(float x, int steering)
    {
        Begin(
            """ "LeftWall": { "from": "Levels/Props/Roofs/LowWall", "at": [-5.8, 0, 8] } """,
            """ "RightWall": { "from": "Levels/Props/Roofs/LowWall", "at": [5.8, 0, 8] } """,
            """ "Bridge": { "from": "Levels/Props/Roofs/Footbridge", "at": [0, 0, 10] } """,
            Person("Civilian", x, 5),
            LastTarget
        );
        var host = Take("Civilian");
        Steer(steering, 1);
        RunUntil(() => Position(host).Z > 10, 5);
    }

    [Fact]
    public void Host_collects_a_key_and_passes_the_gate()
    {
        Begin(Place("LockedGate", 0, 18), Person("Civilian", 0, 5), LastTarget);
        Take("Civilian");
        // Arriving is the check, since the way to z = 22 leads through the gate at 18.
        WalkTo(0, 22);
    }

    /// <summary>
    /// The price is 10, so 9 coins buy nothing and stay, while 10 are used up and the second press
    /// takes nothing more. The bought speed is 6 * 1.3 = 7.8.
    /// </summary>
    [Theory]
    [InlineData(9, 9, false)]
    [InlineData(10, 0, true)]
    public void Speed_costs_its_price_once_and_is_refused_without_it(int coins, int left, bool isSold)
    {
        Begin(Place("LootBox", 0, 3));
        Coins = coins;
        Press(Key.D1);
        Assert.Equal(!isSold, Named("Refusal").ActiveSelf);
        Press(Key.D1);
        Assert.Equal(left, Coins);
        Steer(1, 0);
        Run(0.5f);
        Assert.Equal(isSold ? 7.8f : 6, Mind.GetComponent<Rigidbody>()!.Velocity.X, 0.1f);
    }

    [Fact]
    public void Speed_from_one_box_is_not_sold_by_the_next()
    {
        Begin(Place("LootBox", 0, 3), Place("LootBox", 0, 14, "Next"));
        // Enough for two purchases, so the 10 coins left over show that the second box took
        // nothing.
        Coins = 20;
        Press(Key.D1);
        WalkTo(2, 13);
        Press(Key.D1);
        Assert.Equal(10, Coins);
    }

    [Fact]
    public void Bought_health_goes_to_the_host_and_survives_its_next_hit()
    {
        Begin(Place("LootBox", 0, 8), Person("Civilian", 0, 6), LastTarget);
        var host = Take("Civilian");
        (Health(host).Current, Coins) = (20, 15);
        Press(Key.D2);
        // The purchase lifts 20 to 70 and uses up all 15 coins; the hit then leaves 65. Damage is
        // dealt through the host but read through Mind, so both must lead to the same health.
        Health(host).Current -= 5;
        Assert.Equal((65f, 0), (Health(Mind).Current, Coins));
    }

    [Fact]
    public void Bought_speed_ends_with_the_level()
    {
        Begin(Place("LootBox", 0, 3));
        Coins = 10;
        Press(Key.D1);
        var multiplier = GameRun.Variable<floatCVK, float>("GameMode/MovementSpeedMultiplier", "GameMode/Blackboard");
        Assert.Equal(1.3f, multiplier.Value);
        Raise("LevelLoop/Restart");
        // Polled because the reset need not happen in the same frame as the signal.
        RunUntil(() => multiplier.Value == 1);
    }

    [Fact]
    public void Loot_box_sells_nothing_once_the_player_has_left()
    {
        Begin(Place("LootBox", 0, 3));
        // Far more than the price, so an unchanged count can't be due to a lack of money.
        Coins = 100;
        WalkTo(6, 0);
        Press(Key.D1);
        Assert.Equal(100, Coins);
    }

    [Fact]
    public void Laser_hits_once_per_cooldown_for_both_beams_and_only_while_on()
    {
        Begin(Place("Laser", 0, 30), Person("Civilian", 0, 10), LastTarget);
        var (host, laser) = (Take("Civilian"), Scenes.FindComponents<LaserObstacleCasting>().Single());
        // Waiting for the off phase first lets the next second show that a body standing in the
        // beam's place takes no damage while the line is practically invisible.
        RunUntil(() => !laser.CanCastLaser);
        host.GetComponent<Rigidbody>()!.Position = new Vector3(1, 0, 30);
        Run(1);
        Assert.Equal(100, Health(Mind).Current);
        Assert.All(
            laser.Main.SceneObject.GetComponentsInChildren<LineRenderer>(),
            line => Assert.True(line.WidthMultiplier < 0.01f)
        );

        Raise("Obstacles/Signals/LasersOn");
        Run(0.3f);
        // One hit costs 20. If both beams hit separately, 60 would be left.
        Assert.Equal(80, Health(Mind).Current);
        Assert.True(host.GetDataSet<OrdynDisableReceiverDataSet>().IsDisabled);

        // The shock ends before the next hit, and the old cycle does not cut the new one short.
        Steer(0, 1);
        Run(1.1f);
        Assert.Equal(80, Health(Mind).Current);
        Assert.True(laser.CanCastLaser);
    }

    [Fact]
    public void Laser_hits_a_body_whose_collider_is_on_a_child()
    {
        Begin(Place("Laser", 0, 30), Person("Civilian", 0, 10), LastTarget);
        var host = Take("Civilian");
        // With the host's own collider off, the beam can meet just the sphere on the child and has
        // to find its way from there to the character. The child takes over the host's layer so
        // that the beam treats it alike.
        host.GetDataSet<CharacterDataSet>().Collider!.Enabled = false;
        var belly = new SceneObject("Belly") { Layer = host.SceneObject.Layer };
        // Without keepWorld the child moves to the host's position instead of staying at the world
        // origin.
        belly.Transform.SetParent(host.Transform, keepWorld: false);
        belly.AddComponent<SphereCollider>();

        host.GetComponent<Rigidbody>()!.Position = new Vector3(1, 0.5f, 30);
        // Polled because the beam may be in its off phase when the body arrives.
        RunUntil(() => Health(Mind).Current == 80, 4);
    }

    [Fact]
    public void Paired_lasers_keep_alternating()
    {
        Begin(Place("LaserPair", 0, 30));
        var lasers = Scenes.FindComponents<LaserObstacleCasting>().ToList();
        var alternating = 0;
        // In each frame exactly one of the two should be on. The 100 frames of slack cover the
        // start and the switches; lasers that drift out of step would use them up.
        for (var frame = 0; frame < 1200; frame++, Runtime.Frame(Frame))
            alternating += lasers[0].CanCastLaser != lasers[1].CanCastLaser ? 1 : 0;
        Assert.InRange(alternating, 1100, 1200);
    }

    [Fact]
    public void Beam_without_a_hit_is_drawn_200_m_long_and_regains_its_width_after_reentry()
    {
        Begin(Place("SwingingLaser", 0, 20));
        var main = Find("SwingingLaser");
        var line = main.SceneObject.GetComponentInChildren<LineRenderer>()!;
        main.StopIfNot();
        // Shrinking the line while the state is stopped imitates a beam that was left thin, so
        // entering again has to bring the width back to 1.
        line.WidthMultiplier = 0.1f;
        main.BeginIfNot();
        Run(1);
        Assert.Equal(200, Vector3.Distance(line.GetPosition(0), line.GetPosition(1)), 0.01f);
        Assert.Equal(1, line.WidthMultiplier, 0.01f);
        Assert.True(MathF.Abs(line.GetPosition(1).X) > 10);
    }

    /// <summary>
    /// The wall is 1 thick and centred at 247.5, so its near face is at 247, where the cycling beam
    /// must end. The tripwire stops 50 m short of it.
    /// </summary>
    [Theory]
    [InlineData("Laser", 247)]
    [InlineData("Tripwire", 197)]
    public void Only_the_cycling_beam_reaches_a_wall_250_m_away(string kind, float end)
    {
        // Setting Receiver to null takes it out of the obstacle, so that it can't end the beam
        // before the wall does.
        Begin(
            Place(kind, 0, 20, changes: """, "children": { "Receiver": null }"""),
            """ "Wall": { "from": "Levels/Props/Wall", "at": [247.5, 0, 20], "scale": [1, 4, 4] } """
        );
        Raise("Obstacles/Signals/LasersOn");
        Run(0.1f);
        Assert.Equal(end, Find(kind).SceneObject.GetComponentInChildren<LineRenderer>()!.GetPosition(1).X, 0.1f);
    }

    [Fact]
    public void Tripwire_is_triggered_only_by_the_player_and_deals_no_damage()
    {
        var raised = 0;
        Begin(Place("Tripwire", 0, 4), Place("Tripwire", 0, 40, "Far"), Person("Civilian", 0, 40));
        GameRun.Channel("Obstacles/Signals/LasersOn").Register(() => raised++);
        // The civilian stands right in the far tripwire all this time, which must not raise the
        // signal.
        Run(1.5f);
        Assert.Equal(0, raised);
        WalkTo(0, 6);
        Assert.Equal((1, 100f), (raised, Health(Mind).Current));
        var sparks = Find("Tripwire").Transform.Find("Sparks")!;
        // The sparks must appear where the player crossed the wire, at about z = 4 and 1.3 above
        // the floor.
        Assert.InRange(Vector3.Distance(new Vector3(0, 1.3f, 4), sparks.Position), 0, 0.4f);
    }

    /// <summary>
    /// The glass wall stops the bare player but gives way to a host, while the pot and the crate
    /// break for the player too.
    /// </summary>
    [Theory]
    [InlineData("Pot", false, true)]
    [InlineData("Crate", false, true)]
    [InlineData("GlassWall", false, false)]
    [InlineData("GlassWall", true, true)]
    public void Running_into_a_breakable_scatters_it_and_clears_the_way(string kind, bool asHost, bool breaks)
    {
        Begin(Place(kind, 0, 10), Person("Civilian", 0, asHost ? 5 : 40), LastTarget);
        if (asHost)
            Take("Civilian");
        // Collected before the run and including inactive objects, so that pieces which appear on
        // breaking are covered as well.
        var shards = Find(kind).SceneObject.GetComponentsInChildren<Rigidbody>(includeInactive: true);
        Steer(0, 1);
        Run(3.5f);
        Assert.Equal(breaks, Position(Mind).Z > 12);
        Assert.Equal(!breaks, Find(kind).GetDataSet<AgentTargetableDataSet>().IsTargetable);
        // Pieces beyond 11.5 were thrown forward from z = 10. The height check below catches any
        // that sink through the floor or fly off.
        Assert.Equal(breaks, shards.Any(shard => shard.Transform.Position.Z > 11.5f));
        Assert.All(shards, shard => Assert.InRange(shard.Transform.Position.Y, -0.1f, 2));
    }

    [Theory]
    [InlineData("Shotgunner", "GlassWall", 0, 9.5f)]
    [InlineData("Gunner", "GlassWall", 0, 9.5f)]
    [InlineData("Archer", "GlassWall", 0, 9.5f)]
    [InlineData("Boss", "Crate", 1.6f, 7.5f)]
    public void Attacks_break_what_is_in_their_way(string attacker, string kind, float x, float z)
    {
        Begin(Place(kind, x, z), Person(attacker, 0, 11.5f), Person("Civilian", 0, 7), LastTarget);
        // Large health pools keep the attacker and its victim alive until the obstacle has been
        // hit often enough.
        Health(Take("Civilian")).SetAll(1000, 0);
        Health(Find(attacker)).SetAll(1000, 0);
        // Switching off Touch rules out breaking by mere contact, so the attacks must do it.
        Find(kind).Transform.Find("Touch")!.SceneObject.SetActive(false);
        RunUntil(() => Health(Find(kind)).IsMinimum);
    }

    [Fact]
    public void Explosion_breaks_only_the_crates_near_it()
    {
        // One crate stands 2.5 m from the bomber's start and the other 6 m, so the blast has to
        // reach the first but not the second.
        Begin(
            Place("Crate", 2.5f, 10),
            Place("Crate", -6, 10, "Far"),
            Person("Bomber", 0, 10),
            Person("Civilian", 0, 11.5f),
            LastTarget
        );
        Take("Bomber");
        RunUntil(() => Health(Find("Crate")).IsMinimum);
        Assert.False(Health(Find("Far")).IsMinimum);
    }

    [Fact]
    public void Ambush_spawns_one_guard_once()
    {
        // The trigger's offset of (-14, 1, -7) from (14, 0, 10) puts it at (0, 1, 3), on the
        // player's path. The three walks reach it on the way out, on the way back and once more,
        // yet one guard may appear.
        Begin(Place("Ambush", 14, 10, changes: """, "children": { "Trigger": { "at": [-14, 1, -7] } }"""));
        WalkTo(0, 6);
        WalkTo(0, 0);
        WalkTo(0, 3);
        Assert.Single(RQMainGroups.NormalEnemyGroup!.MainList);
    }

    [Fact]
    public void Overlapping_spawns_each_target_a_player_out_of_sight()
    {
        Begin(Place("Hatch", 0, 30));
        var spawner = Scenes.FindComponents<RQSpawner>().Single();
        // Two calls in the same frame must not cancel each other. The guards start 30 m away and
        // still have to target the player.
        spawner.Spawn();
        spawner.Spawn();
        Run(1);
        var guards = RQMainGroups.NormalEnemyGroup!.MainList;
        Assert.Equal(2, guards.Count);
        Assert.All(guards, guard => Assert.Same(Mind, guard.GetDataSet<AgentTargetingDataSet>().CurrentTarget));
    }

    /// <summary>
    /// On the turntable the stick is at rest, so the measured speed comes from the floor alone.
    /// </summary>
    [Theory]
    [InlineData("PushStrip", 0, 1, 8, 11)]
    [InlineData("Puddle", 0, 1, 2, 4)]
    [InlineData("Turntable", -2, 0, 1, 2.5f)]
    public void Floors_change_the_speed_of_a_host(string kind, float x, float stick, float slowest, float fastest)
    {
        Begin(Place(kind, 0, 20), Person("Guard", 0, 10), LastTarget);
        var body = Take("Guard").GetComponent<Rigidbody>()!;
        Steer(0, stick);
        Run(0.5f);
        // Moved onto the floor while already at walking pace, the body gets 0.05 s to feel it. The
        // speed is then averaged over 0.25 s: covering 2 m in that time is 8 m/s, the lowest value
        // allowed for the push strip.
        body.Position = new Vector3(x, 0, 19);
        Run(0.05f);
        var start = body.Position.Z;
        Run(0.25f);
        Assert.InRange((body.Position.Z - start) / 0.25f, slowest, fastest);
    }

    [Theory]
    [InlineData("PushStrip", 9.5f, 20)]
    [InlineData("Puddle", 0, 4)]
    public void Floors_change_the_speed_of_the_bowling_ball(string kind, float slowest, float fastest)
    {
        Begin(Place(kind, 0, 24), """ "Bowling": { "from": "Things/BowlingBall", "at": [0, 0, 20] } """);
        // A forward speed of 9 with a spin of 12 is rolling without slipping for a radius of 0.75.
        // The strip must raise that speed to at least 9.5, the puddle cut it to 4 or less.
        var ball = Find("Ball").GetComponent<Rigidbody>()!;
        (ball.Velocity, ball.AngularVelocity) = (new Vector3(0, 0, 9), new Vector3(12, 0, 0));
        RunUntil(() => ball.Position.Z > 24.5f);
        Assert.InRange(ball.Velocity.Z, slowest, fastest);
    }

    [Fact]
    public void Pin_that_flies_through_the_clone_gate_doubles()
    {
        Begin(Place("CloneGate", 0, 20), Place("ClonePin", 0, 18.5f));
        // At 8 m/s the pin covers the 1.5 m to the gate in about 0.2 s, and the upward 3 keeps it
        // in the air. Exactly two at the end means that neither pin is cloned again.
        Named("ClonePin").GetComponent<Rigidbody>()!.Velocity = new Vector3(0, 3, 8);
        Run(2);
        Assert.Equal(2, Scenes.FindComponents<Drevno.PoolableObject>().Count());
    }

    [Fact]
    public void Chute_swallows_a_pushed_chair_but_not_the_pusher()
    {
        Begin(Place("Chute", 0, 8), Place("Chair", 0, 4));
        var chair = Named("Chair");
        // The way to z = 12 pushes the chair from 4 into the chute at 8, and the player must still
        // come out on the other side.
        WalkTo(0, 12);
        Assert.False(Alive(chair));
    }

    [Fact]
    public void Plate_swings_the_bridge_over_the_gap()
    {
        // The quarter turn lays the bridge along the x axis, the direction of the walk. A final
        // height of 0.3 means standing on it rather than in the gap.
        Begin(Place("PlateBridge", 20, 0, changes: """, "turn": [0, 90, 0]"""));
        WalkTo(26.5f, 0);
        Run(0.5f);
        Assert.Equal(0.3f, Position(Mind).Y, 0.1f);
    }

    [Fact]
    public void Swing_door_opens_before_the_player_reaches_it()
    {
        Begin(Place("SwingDoor", 0, 6));
        // At a speed of 6 the limit allows 10.8 m, which leaves hardly any time to wait at the
        // door.
        WalkTo(0, 9, seconds: 1.8f);
    }

    [Fact]
    public void Host_gate_opens_when_its_keeper_is_taken_over()
    {
        Begin(Place("HostGate", 0, 30), LastTarget);
        Take("Keeper");
        WalkTo(0, 33);
    }

    [Fact]
    public void Group_boss_death_grants_five_gems()
    {
        Kind = "Levels/Kinds/GroupBoss";
        Begin(Person("GroupBoss", 0, 55));
        var collected = 0;
        GameRun.Channel("Coins/Collected").Register(() => collected++);
        // Turning off the boss's own coin drop means that the five gems must come from elsewhere.
        Find("GroupBoss").GetDataSet<CoinDropDataSet>().DropCoin = false;
        Run(1);
        Assert.Equal(0, collected);
        Health(Find("GroupBoss")).SetCurrentMinimum();
        Run(5);
        Assert.Equal(5, collected);
    }

    /// <summary>
    /// The null case kills the player instead of raising a channel.
    /// </summary>
    [Theory]
    [InlineData("LevelLoop/Won")]
    [InlineData("LevelLoop/Lost")]
    [InlineData("LevelLoop/Restart")]
    [InlineData(null)]
    public void Level_end_or_death_amid_busy_obstacles_logs_no_error_and_closes_the_offers(string? channel)
    {
        Begin(
            Place("LootBox", 2, 5),
            Place("Key", 0, 5),
            Place("Laser", 0, 4),
            Place("Pot", 0, 4.5f),
            Place("Ambush", 0, 10)
        );
        // Kept from before the end, because the level may be unloaded or replaced afterwards. That
        // is also why the last check asks whether the canvas is alive before reading its state.
        var offers = Find("LootBox").GetDataSet<LootBoxDataSet>().Canvas;
        Steer(0, 1);
        // At z = 3.6 the player is about to meet the laser, the pot and the key at once, with the
        // loot box in reach.
        RunUntil(() => Position(Mind).Z > 3.6f);
        Steer(0, 0);
        Assert.True(offers.IsActiveAndEnabled);
        if (channel is null)
            Health(Mind).SetCurrentMinimum();
        else
            Raise(channel);
        Run(4);
        Assert.False(Alive(offers) && offers.IsActiveAndEnabled);
    }

    /// <summary>
    /// Writes one JSON entry for an obstacle on the floor. The invariant culture keeps 2.5 from
    /// becoming "2,5", which would add a fourth coordinate. A name is needed when a kind is placed
    /// twice, since it is the key; changes lands inside the object after "at" and so must begin
    /// with a comma.
    /// </summary>
    private static string Place(string kind, float x, float z, string? name = null, string changes = "") =>
        string.Create(
            CultureInfo.InvariantCulture,
            $$""" "{{name ?? kind}}": { "from": "Obstacles/{{kind}}", "at": [{{x}}, 0, {{z}}]{{changes}} } """
        );

    /// <summary>
    /// Inactive objects are included because prompts such as NeedKey are looked up while hidden.
    /// The first match wins, and a missing name throws.
    /// </summary>
    private static SceneObject Named(string name) =>
        Scenes.FindComponents<Transform>(includeInactive: true).First(found => found.Name == name).SceneObject;

    /// <summary>
    /// Walks in a straight line, aiming anew at each poll because obstacles can push the player
    /// aside. Anything within 0.3 m counts as arrived; the stick is then released and 0.1 s passes
    /// for the player to settle.
    /// </summary>
    private static void WalkTo(float x, float z, float seconds = 10)
    {
        RunUntil(
            () =>
            {
                var way = new Vector2(x - Position(Mind).X, z - Position(Mind).Z);
                Input.LeftStick = Vector2.Normalize(way);
                return way.Length() < 0.3f;
            },
            seconds,
            $"reaching {x}, {z}"
        );
        Steer(0, 0);
        Run(0.1f);
    }

    private static void Press(Key key)
    {
        // The fixture starts the level without pressing Play, which leaves the start page over the offers.
        Named("StartPage").SetActive(false);
        Run(0.4f);
        Clock.Press(key);
        // Gives the game time to act on the key before the caller checks the outcome.
        Run(0.1f);
    }
}
