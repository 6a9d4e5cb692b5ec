/*
 * Follows the player's flight into a person, its control of that host and the ways out of it: the
 * kill signal, an interruption, the death of the host and a revive. Each test places people by
 * distance, lets the player get in range, and waits with RunUntil for a state before it acts. A
 * distant Guard is added wherever the host must live on, since a host dies at once when no other
 * target is left.
 */
using Game;

namespace Tests;

public sealed class TakeoverTests : FightTest
{
    private static bool IsFlying => RQAttributes.GetBaseBodyAbilityUsage(Mind).IsBusyUsingAbility;

    [Fact]
    public void Mind_takes_over_a_person_in_range_steers_it_and_takes_no_damage_when_leaving_it()
    {
        Begin(Person("Civilian", 0, 8), Person("Guard", 0, 50));
        var host = Find("Civilian");
        // A value other than full health shows that the host takes over the player's health and,
        // after losing 20, hands 50 back.
        Health(Mind).Current = 70;

        Steer(0, 1);
        RunUntil(() => Player.HostMain == host);
        Run(1);
        Assert.InRange(Position(host).Z, 12, 14);
        Assert.Equal(
            ("Player", 70, 6),
            (host.SceneObject.Tag, Health(host).Current, RQAttributes.GetSkillData(host).CurrentSkillIndex)
        );
        // The controlled Civilian no longer counts as a target, which leaves the Guard.
        Assert.Single(Level.NotPlayerControlledOrKilledLevelTargets.Elements);

        Health(host).Current -= 20;
        Raise("Levels/Signals/KillHost");
        RunUntil(() => IsDead(host));
        Run(1);
        Assert.Equal(50, Health(Mind).Current);
        Assert.Equal(0.3f, Position(Mind).Y, 0.02f);
        Assert.True(Position(Mind).Z > 17 && Player.BlobParticle!.SceneObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData("target dies")]
    [InlineData("target vanishes")]
    [InlineData("cancel")]
    public void Interrupted_flight_leaves_the_mind_without_a_host_and_free_to_move(string interruption)
    {
        Begin(Person("Civilian", 0, 8), Person("Guard", 0, 50));
        var target = Find("Civilian");
        Steer(0, 1);
        RunUntil(() => IsFlying);
        // Lets the flight get under way, so that the interruption comes between start and arrival.
        Run(0.05f);

        if (interruption == "target dies")
            Health(target).Current = 0;
        else if (interruption == "target vanishes")
            target.SceneObject.SetActive(false);
        else
            RQAttributes.GetBaseBodyAbilityUsage(Mind).RequestCancelCurrentAbility();
        // The flight goes along Z, so movement along X can only come from steering after the
        // interruption.
        Steer(-1, 0);
        Run(1);

        Assert.False(Player.InsideHost || target.ContainsTag("Occupied"));
        Assert.True(Position(Mind).X < -4, $"Stuck at {Position(Mind)}");
        Assert.Equal(0.3f, Position(Mind).Y, 0.02f);
        Assert.Equal(Position(Mind), Player.BlobParticle!.Transform.Position);
    }

    [Fact]
    public void Host_taken_when_no_target_is_left_dies_at_once()
    {
        // At 2.5 units the person is in range from the start, so no steering is needed.
        Begin(Person("Civilian", 0, 2.5f));

        RunUntil(() => IsDead(Find("Civilian")));

        Assert.False(Player.InsideHost);
        Assert.Equal(100, Health(Mind).Current);
    }

    [Fact]
    public void Death_of_the_host_by_damage_loses_the_level_and_a_revive_frees_the_mind()
    {
        Begin(Person("Civilian", 0, 2.5f), Person("Guard", 0, 50));
        RunUntil(() => Player.InsideHost);
        Run(0.2f);

        // Unlike the kill signal, health that runs out takes the player down with its host.
        Health(Player.HostMain!).Current = 0;
        RunUntil(() => IsDead(Mind));
        Raise("Characters/MindSignals/ReviveRequest");
        RunUntil(() => !IsDead(Mind));

        Assert.False(Player.InsideHost);
        Assert.Equal(100, Health(Mind).Current);
    }
}
