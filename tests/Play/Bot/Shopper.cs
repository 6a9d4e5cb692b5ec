using System.Collections;
using Game;

namespace Tests.Play;

/// <summary>
/// Spends coins and gems on the start page, with keys and clicks: cards first, then the fourth slot, then hats. Each
/// step of a routine is one input.
/// </summary>
internal static class Shopper
{
    public static bool IsBuilderOpen => Find("Owned") is not null;

    public static IEnumerator MakeRounds()
    {
        if (Find("Cards") is not null)
        {
            Bot.Press(Key.C);
            yield return null;
            for (var building = BuildDeck(); building.MoveNext(); )
                yield return null;
        }
        Bot.Press(Key.B);
        yield return null;
        var savesGems = !DefaultPlayerInventory.Data.HasItem(Shortcut.Item("Cards/FourthSlot"));
        foreach (var tab in savesGems ? [Key.Q] : (Key[])[Key.Q, Key.E])
        {
            Bot.Press(tab);
            yield return null;
            while (Bot.Click(Find("Buy")))
                yield return null;
        }
        Bot.Press(Key.Escape);
        yield return null;
        // The badge means that a rocket piece is affordable; the cave is then handled like any other screen.
        if (Find("Rocket")?.Transform.Find("Badge") is { SceneObject.ActiveSelf: true })
            Bot.Press(Key.R);
    }

    /// <summary>In the open builder: buys what it can, and fills the deck with the newest cards.</summary>
    public static IEnumerator BuildDeck()
    {
        // The grid slides in, and the fourth slot may be revealed.
        yield return null;
        yield return null;
        while (Bot.Click(Bot.Pressable().FindLast(IsAffordable)))
            yield return null;
        var newestFirst = DeckManager.instance!.AllSkillsGeneral.Select(skill => skill.AbilityKey).Reverse();
        foreach (var card in newestFirst)
            while (Find("Done") is null && Bot.Click(Bot.Pressable().Find(button => Adds(button, card))))
                yield return null;
        Bot.Press(Key.Enter);
        yield return null;
    }

    private static Button? Find(string name) => Bot.Pressable().Find(button => button.Name == name);

    private static bool IsAffordable(Button button) =>
        button.GetComponent<BuyItemButton>() is { } offer
        && DefaultPlayerInventory.GetItemCount(offer._buyWith) >= offer._price;

    private static bool Adds(Button button, ItemKeyProvider card) =>
        button.GetComponent<CreateDeckAbilityCard>() is { Selected: false } cell
        && cell.AbilityKey == card
        && !CreateDeck.instance!.CreateDeckList.Contains(card.Key);
}
