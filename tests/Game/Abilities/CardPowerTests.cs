/*
 * Measures how much health each card takes from a passive boss in a fixed time, and requires the
 * average per price to rise with the price. Each card gets a fresh fight, so no damage carries
 * over.
 */
using Game;

namespace Tests;

[Trait("Speed", "Slow")]
public sealed class CardPowerTests : FightTest
{
    /// <summary>On average for each price, since cards of one price differ in reach.</summary>
    [Fact]
    public void Dearer_cards_deal_more_damage_to_a_boss()
    {
        var damageByPrice = new SortedDictionary<int, List<float>>();
        foreach (var card in Resources.LoadAll<AbilityCard>("Cards"))
        {
            if (!damageByPrice.TryGetValue(card.Price, out var damages))
                damageByPrice[card.Price] = damages = [];
            damages.Add(DamageOf(card.Name));
        }

        var averages = damageByPrice.Values.Select(damages => damages.Average()).ToList();
        // With very few prices the order check would prove little.
        Assert.True(averages.Count > 3);
        Assert.Equal(averages.Order(), averages);
    }

    private float DamageOf(string card)
    {
        Begin(Person("Guard", 0, 5), Person("Boss", 0, 20));
        var (host, boss) = (Take("Guard"), Find("Boss"));
        RQAttributes.GetBaseBodyAbilityUsage(boss).CanUseAbilities = false;
        Health(boss).SetAll(1e5f, 0);
        Level.PowerSelectedEvent.Raise(Resources.Load<AbilityCard>("Cards/" + card)!);
        // The range belongs to the selected ability, so it is read after the card is raised. A
        // range of 10 puts the host 6 away.
        var range = RQAttributes.GetSkillData(host).SelectedAbilityData.AbilityRange;
        host.MovementTransform.Position = Position(boss).AddZ(-0.6f * range);

        Run(12);

        return 1e5f - Health(boss).Current;
    }
}
