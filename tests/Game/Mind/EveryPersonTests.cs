/*
 * Runs the same two fights for each kind of person: as an enemy it must hurt the mind, and as a
 * host it must kill with its own ability. Both tests take their cases from Kinds, so a new name
 * there is covered without further code.
 */
using Game;

namespace Tests;

/// <summary>Each person as placed in a level, with nothing set by the test.</summary>
[Trait("Speed", "Slow")]
public sealed class EveryPersonTests : FightTest
{
    /// <summary>
    /// BrawlTests places its crowd by the index in this list, so changing the order also moves
    /// people there.
    /// </summary>
    public static readonly string[] Kinds =
    [
        "Guard",
        "GuardCaptain",
        "Fighter",
        "Civilian",
        "Gunner",
        "Archer",
        "Grenadier",
        "Shotgunner",
        "Sniper",
        "LaserTrooper",
        "Freezer",
        "FlameThrower",
        "SpikeMonk",
        "Tentacled",
        "WaterThrower",
        "Bomber",
        "Scientist",
        "Boss",
        "Wizard",
    ];

    public static TheoryData<string> People => [.. Kinds];

    [Theory, MemberData(nameof(People))]
    public void Provoked_enemy_closes_in_and_damages_the_mind_or_its_host(string kind)
    {
        // The first round attacks the bare mind, the second a mind inside the golden host.
        foreach (var isBare in new[] { true, false })
        {
            Begin(Person(kind, 0, 11), Person("Golden", 4, 0));
            // Without a host, the mind would take over anyone who comes near.
            RQAttributes.GetBaseBodyAbilityUsage(Mind).GlobalCooldown = float.MaxValue;
            var victim = isBare ? Mind : Take("Golden");
            Find(kind).GetDataSet<HittableDataSet>().NotifyAttack(new(victim, Position(victim)));

            RunUntil(() => Health(Mind).Current < 100, 20, $"{kind} hits, bare: {isBare}");
        }
    }

    [Theory, MemberData(nameof(People))]
    public void Host_kills_a_person_in_range_with_its_own_ability(string kind)
    {
        Begin(Person(kind, 0, 30), Person("Golden", 0, 28.3f), Person("Guard", 15, 55, "Bystander"));
        // The tag is set before the takeover, so it is already there when the person becomes a
        // host.
        Find(kind).AddTag("KeepsAbility");
        Take(kind);

        RunUntil(() => IsDead(Find("Golden")));
    }
}
