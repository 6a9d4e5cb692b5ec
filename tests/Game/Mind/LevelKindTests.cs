/*
 * Plays whole levels of different kinds and checks how each one is won, how the mind changes
 * hosts, and how doors, allies and bosses behave. BeginKind selects the kind, starts the level and
 * listens for the win, which the tests then await through _isWon. Most of the action comes from
 * steering the mind and setting health to 0, with RunUntil waiting for the reaction. The few tests
 * that call Begin directly do not look at the win.
 */
using Game;

namespace Tests;

public sealed class LevelKindTests : FightTest
{
    /// <summary>
    /// Set by the handler that BeginKind registers and not reset; xUnit creates a new instance for
    /// each test, so a win cannot leak into the next.
    /// </summary>
    private bool _isWon;

    [Fact]
    public void Beaten_boss_kneels_and_the_mind_drops_its_host_to_take_him_and_win()
    {
        BeginKind("Boss", Person("Boss", 0, 20), Person("Golden", 0, 16));
        var boss = Find("Boss");
        // The mind cannot move at the very start, so the takeover waits for that to end.
        RunUntil(() => Mind.GetDataSet<OrdynMovementDataSet>().CanMove);
        var host = Take("Golden");
        Run(1);
        Assert.Same(host, Player.HostMain);

        // Zero health does not kill a boss here: he becomes the new host within two seconds, the
        // old host dies, and the boss is still alive after the win.
        Health(boss).Current = 0;
        RunUntil(() => Player.HostMain == boss, 2);

        Assert.True(IsDead(host));
        RunUntil(() => _isWon);
        Assert.False(IsDead(boss));
    }

    [Fact]
    public void Kneeling_enemy_is_not_taken_over_if_the_mind_has_found_another_host_meanwhile()
    {
        Begin(Person("SpecialFreezer", 0, 20), Person("Golden", 0, 16), Person("Civilian", 9, 40));
        Take("Golden");
        Health(Find("SpecialFreezer")).Current = 0;
        // The beaten freezer has made the mind drop its host, but is not taken yet. Taking the
        // civilian in this gap must cancel the pending takeover, and the freezer must not stay
        // marked as occupied.
        RunUntil(() => !Player.InsideHost);
        Run(0.1f);

        var other = Take("Civilian");
        Run(2);

        Assert.Same(other, Player.HostMain);
        Assert.False(Find("SpecialFreezer").ContainsTag("Occupied"));
    }

    [Fact]
    public void Group_boss_level_makes_allies_who_follow_the_mind_and_is_won_by_the_boss_death()
    {
        BeginKind(
            "GroupBoss",
            Person("Civilian", -1, 8, "First"),
            Person("Civilian", 1, 16, "Second"),
            Person("GroupBoss", 0, 55)
        );
        // Half stick past both civilians, then six seconds at rest for the allies to gather around
        // the mind.
        Steer(0, 0.5f);
        RunUntil(() => Position(Mind).Z > 24);
        Steer(0, 0);
        Run(6);

        Assert.False(Player.InsideHost);
        // The list keeps the order of conversion, so the ally from z 8 comes before the one from z
        // 16.
        Assert.Equal([Find("First"), Find("Second")], Player.MindControlledList.Elements);
        Assert.All(
            Player.MindControlledList.Elements,
            ally => Assert.InRange(Vector3.Distance(Position(ally), Position(Mind)), 1, 2.5f)
        );

        // The death of an ally only shortens the list; the win has to wait for the boss.
        Health(Find("First")).Current = 0;
        RunUntil(() => Player.MindControlledList.Elements.Count == 1);
        Health(Find("GroupBoss")).Current = 0;
        RunUntil(() => _isWon);
    }

    [Fact]
    public void Door_behind_a_group_boss_is_solid_and_unlit_until_it_opens_at_his_death()
    {
        BeginKind("GroupBoss", Person("Civilian", 1, 6), Person("GroupBoss", 18, 10));
        // The mind must survive 14 seconds near the boss, so that the closed door and not death
        // stops it between z 58 and 60.
        Health(Mind).SetAll(10000, 0);
        var door = Scenes.FindComponent<LevelDoor>()!.Transform;
        var arrows = door.Find("Arrows")!.SceneObject;
        Steer(0, 1);
        Run(14);

        Assert.Empty(Level.NotPlayerControlledOrKilledLevelTargets.Elements);
        Assert.Equal("NOW THE BOSS!", Level.AnnouncerText!.Value);
        Assert.InRange(Position(Mind).Z, 58, 60);
        Assert.False(arrows.ActiveSelf);

        Health(Find("GroupBoss")).Current = 0;
        RunUntil(() => arrows.ActiveSelf);
        // This is a quaternion component, the sine of half the angle: for a turn about the
        // vertical axis, 0.7 is about 89 degrees. The absolute value accepts either direction of
        // swing.
        RunUntil(() => MathF.Abs(door.Find("LeftWing")!.LocalRotation.Y) > 0.7f, 0.3f);
        RunUntil(() => _isWon);
    }

    /// <summary>An ally lacks a host's cooldown multiplier, so a weapon timed for hosts may never fire.</summary>
    [Theory]
    [InlineData("Gun")]
    [InlineData("Shotgun")]
    [InlineData("Sniper")]
    [InlineData("Laser")]
    [InlineData("Flame")]
    [InlineData("Freeze")]
    [InlineData("Grenade")]
    [InlineData("Spike")]
    [InlineData("SmartArrow")]
    [InlineData("Rocket")]
    public void Ally_damages_the_group_boss_with_the_chosen_card(string card)
    {
        // Has to be set before the level starts, since the choice comes up during play and is
        // awaited below.
        OffersChoice = true;
        BeginKind("GroupBoss", Person("Civilian", 1, 4), Person("GroupBoss", 0, 22));
        RunUntil(() => Level.IsChoosingAbility);
        Level.PowerSelectedEvent.Raise(Resources.Load<AbilityCard>("Cards/" + card)!);

        Steer(0, 1);
        // Stopping just past z 17 leaves the boss at 22 ahead of the ally, who then has six
        // seconds to do any damage.
        RunUntil(() => Position(Mind).Z > 17);
        Steer(0, 0);

        RunUntil(() => Health(Find("GroupBoss")).Current < Health(Find("GroupBoss")).CurrentMax, 6);
    }

    [Fact]
    public void Mind_moves_from_host_to_host_automatically_in_a_golden_level()
    {
        string[] row = ["A", "B", "C", "D"];
        // The four stand at z 5, 8, 11 and 14.
        BeginKind("Golden", [.. row.Select((name, i) => Person("Golden", 0, 5 + 3 * i, name))]);
        Steer(0, 1);
        RunUntil(() => Player.InsideHost);
        // With the stick released after the first takeover, the remaining three moves must happen
        // by themselves. Each host who is left dies, the last one lives, and the mind loses no
        // health.
        Steer(0, 0);

        RunUntil(() => Player.HostMain == Find("D"), 3);
        Run(1);

        Assert.Equal([true, true, true, false], row.Select(name => IsDead(Find(name))));
        Assert.Equal(100, Health(Mind).Current);
    }

    [Fact]
    public void Tutorial_door_stays_shut_until_the_last_host_is_left()
    {
        BeginKind("Tutorial", Person("Golden", 0, 50));
        Steer(0, 1);
        // Fourteen seconds of steering bring the host up against the shut door, where he is held
        // between z 59 and 60.
        Run(14);
        Assert.True(Player.InsideHost);
        Assert.InRange(Position(Mind).Z, 59, 60);

        Raise("Levels/Signals/KillHost");

        RunUntil(() => _isWon);
    }

    [Fact]
    public void Mind_that_takes_off_for_a_host_just_as_it_reaches_the_door_stays_inside()
    {
        BeginKind("Bonus", Person("Civilian", 1.5f, 57.5f));
        Mind.MovementTransform.Position = new Vector3(0, 0.3f, 55.5f);
        // A busy ability means that the mind has started its move towards the civilian; only then
        // is the end triggered.
        RunUntil(() => RQAttributes.GetBaseBodyAbilityUsage(Mind).IsBusyUsingAbility, 2);

        Level.ShouldEndTrigger = true;
        var isTaken = false;
        // The |= remembers even a takeover that lasts one frame, and the wait stops at whichever
        // comes first, takeover or win.
        RunUntil(() => (isTaken |= Player.InsideHost) || _isWon, 2);

        Assert.False(isTaken);
        Assert.True(Player.BlobParticle!.SceneObject.ActiveSelf);
        Assert.InRange(Position(Mind).Z, 61, 63);
    }

    [Fact]
    public void Host_who_is_left_at_the_door_does_not_fall_into_the_doorway()
    {
        BeginKind("Tutorial", Person("Guard", 0, 50));
        var host = Take("Guard");
        Steer(0, 1);
        Run(6);
        var bodies = host.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance!.Rigidbodies;

        Raise("Levels/Signals/KillHost");
        Run(0.6f);

        // Every body of the ragdoll is checked, since a single limb beyond z 59.5 would already
        // lie in the doorway.
        Assert.All(bodies, body => Assert.InRange(body.Position.Z, 57, 59.5f));
    }

    /// <summary>
    /// The rule starts between eight and nine people. Only A stands in the mind's way; the others
    /// wait at x 15, named B, C and so on, four units apart.
    /// </summary>
    [Theory]
    [InlineData(8, false)]
    [InlineData(9, true)]
    public void Halfway_through_a_crowded_level_the_host_dies_and_the_next_lasts_ten_seconds(int people, bool applies)
    {
        BeginKind(
            "Halfway",
            [
                .. Enumerable
                    .Range(0, people)
                    .Select(i => Person("Golden", i == 0 ? 0 : 15, 5 + 4 * i, $"{(char)('A' + i)}")),
            ]
        );
        Steer(0, 1);
        RunUntil(() => Position(Mind).Z > 33);
        Steer(0, 0);
        Assert.Equal(applies, IsDead(Find("A")));
        if (!applies)
            return;

        // The second host must still be held after 9.5 seconds and be dead by 10.5, which brackets
        // the ten seconds.
        Take("B");
        Run(9.5f);
        Assert.True(Player.InsideHost);
        RunUntil(() => IsDead(Find("B")), 1);
    }

    [Fact]
    public void Enemy_that_is_passed_unseen_starts_chasing()
    {
        // The civilian stands 6 to the side, so the mind walks by without taking him over.
        Begin(Person("Civilian", 6, 5));
        Steer(0, 1);
        RunUntil(() => Position(Mind).Z > 12);

        Assert.Same(Mind, Find("Civilian").GetDataSet<AgentTargetingDataSet>().CurrentTarget);
    }

    /// <summary>
    /// The kind must be chosen before Begin. The handler is added after it, so it hears only wins
    /// raised once the level has begun.
    /// </summary>
    private void BeginKind(string kind, params string[] objects)
    {
        Kind = "Levels/Kinds/" + kind;
        Begin(objects);
        GameRun.Channel("LevelLoop/Won").Register(() => _isWon = true);
    }
}
