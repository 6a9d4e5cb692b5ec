/*
 * Checks that enemies move until they can hit a target behind an obstacle, and stand still when
 * nothing is in the way. A test builds a scene around PropZ, takes the target as host and usually
 * makes it passive, then reports an attack by it so that the enemy turns on it. Success is a loss
 * of health within a time limit, so it does not matter which way the enemy walks.
 */
using System.Globalization;
using Game;

namespace Tests;

/// <summary>Enemies whose target stands in range, but behind an obstacle.</summary>
public sealed class CoverTests : FightTest
{
    private const float PropZ = 20;

    [Theory]
    [InlineData("Gunner", "Office/Desk")]
    [InlineData("Gunner", "Garden/Bed")]
    [InlineData("Gunner", "Roofs/Skylight")]
    [InlineData("Gunner", "Roofs/Post")]
    [InlineData("Gunner", "Lab/Bench")]
    [InlineData("Gunner", "Street/Bench")]
    [InlineData("Gunner", "Street/PostBox")]
    [InlineData("Sniper", "Office/Wall")]
    [InlineData("Guard", "Street/Planter")]
    [InlineData("Boss", "Roofs/LowChimney")]
    public void Enemy_walks_around_an_obstacle_until_it_hits_its_target(string kind, string prop)
    {
        const int Spots = 5;
        for (var spot = 0; spot < Spots; spot++)
        {
            Begin(
                Person(kind, 0, 40),
                Person("Guard", 0, 5, "Target"),
                Person("Guard", 15, 58, "Bystander"),
                $$""" "Prop": { "from": "Levels/Props/{{prop}}", "at": [0, 0, {{PropZ}}] } """
            );
            var (enemy, target) = (Find(kind), PassiveHost());
            // The spots lie 72 degrees apart on a circle around the prop. Enemy and target get
            // opposite directions, so the prop is between them each time; at spot 0 the enemy is
            // on the far side, at greater z.
            var (sin, cos) = MathF.SinCos(spot * MathF.Tau / Spots);
            PutBehindCover(enemy, new Vector3(sin, 0, cos));
            PutBehindCover(target, new Vector3(-sin, 0, -cos));
            enemy.GetDataSet<HittableDataSet>().NotifyAttack(new(target, Position(target)));
            var health = Health(target).Current;

            RunUntil(() => Health(target).Current < health, 12, $"a hit from spot {spot}");
        }
    }

    [Theory]
    [InlineData("People/Guard")]
    [InlineData("Levels/Props/Street/Booth")]
    public void Enemy_with_a_clear_line_of_fire_stands_still_during_its_cooldown(string host)
    {
        Begin(
            Person("Gunner", 0, 24),
            Person("Guard", 15, 58, "Bystander"),
            $$""" "Target": { "from": "{{host}}", "at": [0, 0, 18] } """
        );
        var gunner = Find("Gunner");
        Take("Target");
        RunUntil(() => RQAttributes.GetBaseBodyAbilityUsage(gunner).IsBusyUsingAbility);
        // Waiting for the first attack proves that the line of fire is clear. The endless cooldown
        // then prevents another attack, and one second lets the gunner settle before his position
        // is noted.
        RQAttributes.GetBaseBodyAbilityUsage(gunner).GlobalCooldown = float.MaxValue;
        Run(1);
        var position = Position(gunner);

        Run(3);

        Assert.InRange(Vector3.Distance(position, Position(gunner)), 0, 0.05f);
    }

    [Theory]
    [InlineData("Guard", 1.8f, "People/Civilian")]
    [InlineData("Shotgunner", 4, "People/Civilian")]
    [InlineData("Archer", 7, "People/Civilian")]
    [InlineData("Guard", 3, "Things/PhoneBooth")]
    [InlineData("Gunner", 5, "Things/PhoneBooth")]
    [InlineData("Guard", 12, "Levels/Props/Lab/Searchbeam")]
    public void Enemy_walks_around_a_bystander_or_machine_until_it_hits_its_target(
        string kind,
        float distance,
        string between
    )
    {
        Begin(
            Person(kind, 0, PropZ + distance),
            Person("Guard", 0, PropZ, "Target"),
            Person("Guard", 15, 58, "Bystander"),
            string.Create(
                CultureInfo.InvariantCulture,
                $$""" "Between": { "from": "{{between}}", "at": [0, 0, {{PropZ + distance / 2}}] } """
            )
        );
        var (enemy, target) = (Find(kind), PassiveHost());
        enemy.GetDataSet<HittableDataSet>().NotifyAttack(new(target, Position(target)));
        var health = Health(target).Current;

        RunUntil(() => Health(target).Current < health, 6, "a hit");
    }

    /// <summary>Takes the person named "Target", who never attacks.</summary>
    private static IMainBehaviour PassiveHost()
    {
        var host = Take("Target");
        // A target that fought back could stop the enemy before it has found its way.
        RQAttributes.GetBaseBodyAbilityUsage(host).CanUseAbilities = false;
        return host;
    }

    /// <summary>Moves the person away from the prop's center in the direction until nothing overlaps.</summary>
    private static void PutBehindCover(IMainBehaviour person, Vector3 direction)
    {
        const float Room = 0.6f;
        var position = new Vector3(0, 0.1f, PropZ);
        // Room for one hit is enough, as only the question whether anything overlaps matters.
        var hits = new Collider[1];
        // Moves outwards in steps of 0.1, at least once, until a sphere of radius 0.6 is free. The
        // direction must not be zero, or the position would never leave the prop.
        do position += direction * 0.1f;
        while (Physics.OverlapSphere(position.WithY(0.7f), Room, hits, LayerMask.Of("Default")) > 0);
        // Adds another 0.6 as clearance: if the sphere is free at 1.5 units from the center, the
        // person stands at 2.1, facing the prop.
        person.MovementTransform.Position = position + direction * Room;
        person.MovementTransform.Rotation = MathUtil.LookRotation(-direction);
    }
}
