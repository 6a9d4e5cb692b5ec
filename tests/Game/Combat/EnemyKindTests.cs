/*
 * Plays short fights to check how each kind of enemy behaves. Tests describe a level with Person
 * and Enemy, build it with Begin, and then steer it by moving or hiding Mind, the player's main,
 * by taking over a host with Take, or by changing health. Run and RunUntil advance the game
 * between the checks, and Enemy and Target shorten the level descriptions and target lookups.
 */
using Game;

namespace Tests;

public sealed class EnemyKindTests : FightTest
{
    /// <summary>
    /// The guard starts at Z 30 and walks to a point near Z 24. He must still be there 1.3 seconds
    /// later and then return within the limit of 5.
    /// </summary>
    [Fact]
    public void Patrol_walks_between_its_points_and_waits_at_each()
    {
        Begin(Enemy("Patrol", 10, 30));
        var guard = Find("Patrol");

        RunUntil(() => Position(guard).Z < 24.6f);
        Run(1.3f);
        Assert.InRange(Position(guard).Z, 23.8f, 24.6f);
        RunUntil(() => Position(guard).Z > 29.4f, 5);
    }

    /// <summary>
    /// Interrupts the guard during his wait and draws him beyond Z 30. Once he has lost his target,
    /// he must cover the full way to the far point, with no rest of the old walk or wait cutting it
    /// short.
    /// </summary>
    [Fact]
    public void Patrol_that_was_disturbed_while_waiting_walks_all_the_way_to_the_next_point()
    {
        Begin(Enemy("Patrol", 10, 30));
        var guard = Find("Patrol");
        RunUntil(() => Position(guard).Z < 24.5f);
        Run(0.5f);
        Mind.MovementTransform.Position = new(14, 0, 32);
        // The attack notice is what makes the guard aware of Mind. Turning off IsTargetable later
        // makes him lose that target.
        guard.GetDataSet<HittableDataSet>().NotifyAttack(new(Mind, Vector3.Zero));
        RunUntil(() => Target("Patrol") is not null);
        Mind.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;
        RunUntil(() => Target("Patrol") is null);
        Mind.MovementTransform.Position = Vector3.Zero;

        RunUntil(() => Position(guard).Z > 30);
        RunUntil(() => Position(guard).Z < 24.5f, 4.5f);
    }

    /// <summary>
    /// The fence lies between guard and player and is too wide to walk around, so the path ends
    /// before it. The guard must accept that end as the end of his search and go back, not wait for
    /// a position he cannot reach.
    /// </summary>
    [Fact]
    public void Search_for_an_unreachable_position_ends_at_the_end_of_the_path()
    {
        Begin(
            Person("Guard", 0, 7),
            """ "Fence": { "from": "Levels/Props/Wall", "at": [0, 0.3, 3.5], "scale": [40, 0.6, 0.8] } """
        );
        var guard = Find("Guard");
        var targeting = guard.GetDataSet<AgentTargetingDataSet>();
        guard.GetDataSet<HittableDataSet>().NotifyAttack(new(Mind, Vector3.Zero));
        RunUntil(() => Position(guard).Z < 5.2f);

        Mind.GetDataSet<AgentTargetableDataSet>().IsTargetable = false;

        RunUntil(() => targeting.CurrentTarget is null);
        RunUntil(() => Position(guard).Z > 6.3f, 5);
    }

    [Fact]
    public void Enemy_with_debug_logging_logs_each_change_of_the_reason_why_he_does_not_attack()
    {
        Begin(Person("Archer", 0, 20, changes: """ "components": { "RQMain": { "_canDebug": true } } """));
        Run(1);
        // Brings the player within range, 7 units in front of the archer, after one second without
        // a target. This produces the changes expected below in their order.
        Mind.MovementTransform.Position = Position(Find("Archer")) - 7 * Vector3.UnitZ;
        Run(2);

        // Splitting off the first word leaves the body slot and the reason. Only the first four
        // entries count, since the cycle of casting and cooling down may go on.
        Assert.Equal(
            [
                "BaseBody: the ability uses another body slot",
                "UpperBody: no target",
                "UpperBody: casts its ability",
                "UpperBody: cooling down",
            ],
            Log.Lines.Where(line => line.Text.Contains("Body: ")).Select(line => line.Text.Split(' ', 2)[1]).Take(4)
        );
        Assert.DoesNotContain(Log.Lines, line => line.Text.Contains("Evaluates"));
    }

    /// <summary>
    /// Each row creates one obstacle. A ray of 3 is too short for a player 6.5 away, and an X of 0
    /// puts the civilian at Z 5 into the line of fire. An X of 9 keeps him out of it.
    /// </summary>
    [Theory]
    [InlineData("Stun", 20, 9, "disabled by Stun")]
    [InlineData("Freeze", 20, 9, "disabled by Freeze")]
    [InlineData("", 3, 9, "the line of fire hits nothing within _raycastDistance")]
    [InlineData("", 20, 0, "the line of fire is blocked")]
    public void Log_names_what_keeps_an_enemy_from_attacking_a_target_in_range(
        string disable,
        int raycastDistance,
        float otherX,
        string reason
    )
    {
        var changes = $$"""
            "components": { "RQMain": { "_canDebug": true } },
            "children": { "Enemy": { "components": { "AgentMindAbilityCasting@Base": { "_raycastDistance": {{raycastDistance}} } } } }
            """;
        Begin(Person("Gunner", 0, 6.5f, changes: changes), Person("Civilian", otherX, 5));
        Find("Gunner").GetDataSet<OrdynDisableReceiverDataSet>().ActiveDisablePrefab = Resources.Load<SceneObject>(
            "Disables/" + disable
        );
        Run(1.5f);

        Assert.Contains(
            reason,
            Log.Lines.Where(line => line.Text.Contains(" BaseBody: ")).Select(line => line.Text.Split(": ")[1])
        );
    }

    /// <summary>
    /// The Stroller is found under the name Civilian. After the takeover he may drift at most 0.1
    /// in a second, so the spline must have let go of him.
    /// </summary>
    [Fact]
    public void Spline_walker_follows_its_spline_until_taken_over()
    {
        Begin(Enemy("Stroller", 10, 30));
        RunUntil(() => Position(Find("Civilian")).Z < 25.8f);

        var host = Take("Civilian");
        var position = Position(host);
        Run(1);

        Assert.InRange(Vector3.Distance(position, Position(host)), 0, 0.1f);
    }

    /// <summary>
    /// A stay of 0.2 seconds is too short for an alarm and 0.6 is long enough. Two visits must
    /// still raise one alarm, and it reaches the enemy at Z 14 but not the one at Z 30.
    /// </summary>
    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(0.6f, true)]
    public void Camera_alerts_normal_enemies_in_range_once_when_the_player_stays_in_its_light(
        float seconds,
        bool alerts
    )
    {
        Begin(Enemy("SecurityCamera", 0, 10), Person("Civilian", 9, 14, "Near"), Person("Civilian", 9, 30, "Far"));
        var alarms = 0;
        Resources.Load<EventSignalContainer>("Enemies/Alarm/Raised")!.Register(() => alarms++);
        var camera = Find("SecurityCamera").GetDataSet<SecurityCameraDataSet>();

        for (var visit = 0; visit < 2; visit++)
        {
            // Keeps the player's own height, since the detector supplies just the place on the
            // ground.
            Mind.MovementTransform.Position = camera.DetectorGO.Transform.Position with { Y = Position(Mind).Y };
            Run(seconds);
            Assert.Same(camera.CameraLightGroundMaterialDetected, camera.CameraLightGround.SharedMaterial);
            Assert.False(camera.SplineController.IsPlaying);
            Mind.MovementTransform.Position = Position(Mind) with { X = 0, Z = 0 };
            Run(0.2f);
            Assert.Same(camera.CameraLightGroundMaterial, camera.CameraLightGround.SharedMaterial);
        }

        Assert.Equal(alerts ? 1 : 0, alarms);
        Assert.Equal(alerts ? Mind : null, Target("Near"));
        Assert.Null(Target("Far"));
    }

    [Fact]
    public void Chicken_flees_when_approached_and_drops_three_flasks_at_first_and_one_later()
    {
        Begin(Enemy("Chicken", 0, 9));
        var chicken = Find("Chicken");
        var uses = 0;
        // Counts changes to true, so each wish to use the ability is counted once and its end is
        // not.
        RQAttributes.GetBaseBodyAbilityUsage(chicken).onIsDesireUseAbilityChanged += (_, _, wants) =>
            uses += wants ? 1 : 0;
        Run(1);
        Assert.Equal((Mind, 0), (Target("Chicken"), uses));

        // The counter is not reset between approaches: 3 flasks in the first flight and 1 in the
        // second make totals of 3 and 4.
        foreach (var expected in (int[])[3, 4])
        {
            var start = Position(chicken);
            Mind.MovementTransform.Position = Position(Mind) with { Z = start.Z - 5 };
            Run(4.5f);
            Assert.InRange(Position(chicken).Z - start.Z, 6, 25);
            Assert.Equal(expected, uses);
        }
    }

    [Fact]
    public void Bomber_explodes_next_to_the_host()
    {
        Begin(Person("Civilian", 0, 10), Person("Bomber", 0, 17));
        // The host must not attack, or it could kill the bomber before he gets close enough to
        // explode.
        RQAttributes.GetBaseBodyAbilityUsage(Take("Civilian")).CanUseAbilities = false;
        var health = Health(Mind).Current;

        RunUntil(() => IsDead(Find("Bomber")), 6);

        Assert.Equal(health - 35, Health(Mind).Current);
    }

    /// <summary>
    /// Each escape takes a loss of 80 health: 79 leaves the wizard targetable and 1 more sends him
    /// off. He reappears near Z 36 and then near Z 52. By then the player's host is dead, and the
    /// next one must come from the spawner.
    /// </summary>
    [Fact]
    public void Wizard_escapes_to_each_point_in_order_and_the_spawner_replaces_the_hosts_it_kills()
    {
        Kind = "Levels/Kinds/Boss";
        Begin(Person("Guard", 0, 0.5f), Person("Wizard", 0, 20), Enemy("BossSpawner", 0, 0));
        var wizard = Find("Wizard");
        var targetable = wizard.GetDataSet<AgentTargetableDataSet>();
        RunUntil(() => Player.HostMain is not null);

        foreach (var refuge in (float[])[36, 52])
        {
            // Keeps the current host, because Player.HostMain will point to another main after the
            // escape.
            var host = Player.HostMain!;
            Health(wizard).Current -= 79;
            Run(0.2f);
            Assert.True(targetable.IsTargetable);
            Health(wizard).Current -= 1;
            RunUntil(() => !targetable.IsTargetable, 0.2f);
            RunUntil(() => targetable.IsTargetable, 6);
            Assert.InRange(Position(wizard).Z, refuge - 1.2f, refuge);
            Assert.True(IsDead(host));
            RunUntil(() => Player.HostMain is not null);
            Assert.StartsWith("Reinforcement", Player.HostMain!.Name);
        }
    }

    /// <summary>
    /// The loss of 80 starts the escape. A further 5 during it must not disturb the state that
    /// hides him.
    /// </summary>
    [Fact]
    public void Wizard_stays_untargetable_when_a_late_shot_hits_him_during_his_escape()
    {
        Kind = "Levels/Kinds/Boss";
        Begin(Person("Wizard", 0, 20));
        var wizard = Find("Wizard");
        var targetable = wizard.GetDataSet<AgentTargetableDataSet>();
        Health(wizard).Current -= 80;
        RunUntil(() => !targetable.IsTargetable, 0.2f);

        Health(wizard).Current -= 5;
        Run(0.1f);

        Assert.False(targetable.IsTargetable);
        RunUntil(() => targetable.IsTargetable, 6);
    }

    /// <summary>
    /// With room behind him, the enemy appears 4.2 units behind the player. A wall at Z -3 brings
    /// it forward to Z -2, whatever the player's height. With a wall at Z -0.8 it appears at
    /// (-3.64, 2.1), which is again 4.2 units away but turned by 120 degrees.
    /// </summary>
    [Theory]
    [InlineData(-10, 0.3f, 0, -4.2f)]
    [InlineData(-3, 0.3f, 0, -2)]
    [InlineData(-3, 2, 0, -2)]
    [InlineData(-0.8f, 0.3f, -3.64f, 2.1f)]
    public void Spawned_enemy_appears_behind_the_player_unless_a_wall_is_there(
        float wall,
        float playerHeight,
        float x,
        float z
    )
    {
        Kind = "Levels/Kinds/Boss";
        Begin(
            Person("Guard", 15, 40, "First"),
            Person("Guard", -15, 40, "Last"),
            Person("Boss", 0, 40),
            Enemy("BossSpawner", 0, 0),
            $$""" "Wall": { "from": "Levels/Props/Wall", "at": [15, 0.5, {{wall}}], "scale": [40, 1, 0.8] } """
        );
        // This list is read again later without a new lookup, so it must reflect deaths and
        // spawns. The boss is not part of it.
        var hosts = RQMainGroups.NonOccupiedAliveNormalEnemyGroup!.MainList;
        Health(Find("First")).Current = 0;
        RunUntil(() => IsDead(Find("First")));
        Assert.Equal([Find("Last")], hosts);

        Health(Find("Last")).Current = 0;
        RunUntil(() =>
        {
            // Sets the position at each check, so that the player is held in place and at the
            // tested height until the enemy dies.
            Mind.MovementTransform.Position = new Vector3(0, playerHeight, 0);
            return IsDead(Find("Last"));
        });
        Clock.Frames(3, Frame);

        var spawned = Position(Assert.Single(hosts));
        Assert.InRange(Vector3.Distance(new(x, 0, z), spawned), 0, 0.1f);
    }

    [Fact]
    public void Washing_machine_runs_one_program_at_a_time_attacks_only_while_the_player_is_near_and_stops_when_it_dies()
    {
        Begin(Person("Civilian", 0, 5), Enemy("WashingMachine", 0, 20));
        var (host, washer) = (Take("Civilian"), Find("WashingMachine"));
        RQAttributes.GetBaseBodyAbilityUsage(host).CanUseAbilities = false;
        var running = washer.GetDataSet<OrdynDelegatedMainRunnerDataSet>().RunningDictionary.Dictionary;
        // Each call also asserts that exactly one program runs, so the waits below check that rule
        // again and again.
        bool IsWashing() => Assert.Single(Assert.Single(running).Value).Name.StartsWith("Wash");
        Run(3);
        Assert.True(IsWashing());

        // Puts the host 2.4 units from the machine, close enough for an attack that costs 12.
        // Moving away later must bring back washing within 0.2 seconds.
        host.MovementTransform.Position = new(0, 0, 17.6f);
        var health = Health(Mind).Current;
        RunUntil(() => Health(Mind).Current == health - 12, 2.5f);
        RunUntil(IsWashing);
        RunUntil(() => !IsWashing());
        host.MovementTransform.Position = Vector3.Zero;
        RunUntil(IsWashing, 0.2f);

        // Lures the machine into another attack so that it dies in the middle of a program, which
        // must not stay in the dictionary.
        host.MovementTransform.Position = Position(washer) - Vector3.UnitZ * 4;
        RunUntil(() => !IsWashing());
        Health(washer).Current = 0;
        RunUntil(() => IsDead(washer));
        Assert.Empty(running);
    }

    /// <summary>
    /// The host is already 2.2 units away when it is taken, so the machine must notice it without
    /// seeing it approach.
    /// </summary>
    [Fact]
    public void Washing_machine_attacks_a_host_that_was_taken_next_to_it()
    {
        Begin(Person("Civilian", 0, 17.8f), Enemy("WashingMachine", 0, 20));
        Run(0.5f);
        RQAttributes.GetBaseBodyAbilityUsage(Take("Civilian")).CanUseAbilities = false;
        var health = Health(Mind).Current;
        RunUntil(() => Health(Mind).Current < health, 3);
    }

    [Fact]
    public void Washing_machine_as_a_host_attacks_enemies_until_they_are_dead()
    {
        Begin(Enemy("WashingMachine", 0, 20), Person("Civilian", 0, 17.8f));
        var runner = Take("WashingMachine").GetDataSet<OrdynDelegatedMainRunnerDataSet>();

        RunUntil(() => IsDead(Find("Civilian")));
        // Leaves time for the last attack to finish; after that, any program that starts fails the
        // test.
        Run(1.5f);

        runner.onStartMainConfirmed += started => Assert.Fail($"{started.MainID} started with nobody near");
        Run(2);
    }

    /// <summary>
    /// Reuses the level entry made by Person and changes just its folder, so both kinds take the
    /// same placement.
    /// </summary>
    private static string Enemy(string kind, float x, float z) => Person(kind, x, z).Replace("People/", "Enemies/");

    private static IMainBehaviour? Target(string name) => Find(name).GetDataSet<AgentTargetingDataSet>().CurrentTarget;
}
