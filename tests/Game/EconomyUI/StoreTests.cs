/*
 * Tests the hat shop, and an upgrade shop in a gallery scene, from the purchase to what is stored
 * and worn. The hat tests seed the inventory through Begin, buy by click, key or pad, and then
 * read item counts and the hat on the character. A relaunch in between shows that the result comes
 * from the save and not from memory. The upgrade test starts the game itself and reads a purse of
 * its own.
 */
using System.IO;

namespace Tests;

public sealed class StoreTests : MenuTest
{
    /// <summary>
    /// The hat is the last child of the visual; tests compare only the start of its name.
    /// </summary>
    private static string WornHat => Scenes.FindComponent<DynamicMarketVisual>()!.Transform.Children[^1].Name;

    [Fact]
    public void A_hat_bought_with_the_last_coins_is_saved_at_once_and_worn_after_a_crash()
    {
        Begin(1, ("Inventory/Coin", 40));
        ClickFirst("Page/Shop");
        // No wait before the relaunch, so the purchase itself has to save. The 40 coins are
        // exactly the price, which leaves 0.
        ClickFirst("Foot/Buy", wait: 0);
        Launch();
        Assert.Equal((0, 1), (Coins, Count("Store/Hats/Cap")));

        ClickFirst("Page/Shop");
        Assert.Empty(Reachable("Foot/Buy"));
        ClickFirst("Select/Wear");
        ClickFirst("Sheet/Close");
        Assert.StartsWith("Cap", WornHat);
        Launch();
        Assert.StartsWith("Cap", WornHat);
    }

    /// <summary>
    /// The rows sit on both sides of a limit: 39 coins are one short of the 40 for the first hat,
    /// level 16 unlocks one more than level 15, and at level 26 the 120th coin adds a third offer.
    /// </summary>
    [Theory]
    [InlineData(1, 39, 0)]
    [InlineData(15, 500, 1)]
    [InlineData(16, 500, 2)]
    [InlineData(26, 119, 2)]
    [InlineData(26, 120, 3)]
    public void Only_unlocked_and_affordable_hats_can_be_bought(int level, int coins, int offers)
    {
        Begin(level, ("Inventory/Coin", coins));
        Tap(Key.B);
        Assert.Equal(offers, Reachable("Foot/Buy").Count);
    }

    [Fact]
    public void A_pad_buys_and_wears_a_rare_hat_without_starting_the_level()
    {
        Begin(1, ("Inventory/Coin", 50), ("Inventory/Gem", 12));
        PadButton[] presses =
        [
            PadButton.RightShoulder,
            PadButton.RightShoulder,
            PadButton.Down,
            PadButton.South,
            PadButton.South,
        ];
        foreach (var button in presses)
            Tap(button);
        // Looks at the character shown inside the shop, before East closes it; the one in the
        // level is checked afterwards through WornHat.
        Assert.StartsWith(
            "TopHat",
            Scenes
                .FindComponent<CameraView>()!
                .GetComponentInParent<PanelActor>()!
                .Transform.Find("Stage/Mind/Body/Head")!
                .Children[0]
                .Name
        );
        Tap(PadButton.East);

        Assert.Equal((50, 2), (Coins, Count("Inventory/Gem")));
        Assert.StartsWith("TopHat", WornHat);
        Assert.False(IsPlaying);
        Assert.Null(Scenes.FindComponent<StoreItemDisplayerActor>());
        // The button that bought and wore the hat starts the level once the shop is gone, so its
        // earlier presses did not get through to the start page.
        Tap(PadButton.South);
        Assert.True(IsPlaying);
    }

    [Fact]
    public void A_corrupt_inventory_loses_only_its_invalid_entries()
    {
        Begin(1, ("Inventory/Coin", 77), ("Inventory/Gem", 55), ("Store/Hats/Halo", 66), ("Cave/Engine", 44));
        var file = Path.Combine(Application.DataPath, "Inventory.save");
        // Each replacement breaks one entry differently: a negative count, a count too large for a
        // 32-bit integer, and an item name that does not exist. The coins stay untouched as the
        // control.
        var damaged = File.ReadAllText(file)
            .Replace(",55]", ",-5]")
            .Replace(",66]", ",99999999999]")
            .Replace("name=Engine", "name=Unknown");
        // The selected hat becomes an item of unknown kind. The variable keeps that text as it was
        // stored, while the character falls back to the bare head.
        damaged = damaged.Replace("\"\\\"kind=Hat,name=Bare", "\"\\\"kind=Rocket,name=Unknown");
        File.WriteAllText(file, damaged);
        Launch();

        Assert.Equal((77, 0, 0), (Coins, Count("Inventory/Gem"), Count("Store/Hats/Halo")));
        Assert.Equal(
            "kind=Rocket,name=Unknown",
            GameRun.Variable<stringCVK, string>("Inventory/SelectedHat", "Inventory/Blackboard").Value
        );
        Assert.StartsWith("Bare", WornHat);
        Runtime.Quit();
        // After the quit the damaged text is still found, unchanged, in the first backup, so
        // entries ignored on loading are not lost.
        Assert.Equal(damaged, File.ReadAllText(file + ".backup1"));
    }

    [Fact]
    public void An_upgrade_costs_more_at_each_level_falls_back_to_a_video_and_ends_at_its_maximum()
    {
        Game.RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/Upgrades");
        GameRun.Run(3);
        // This shop pays from the variable its own blackboard key names, so the Coins and Count
        // helpers are not used here.
        var purse = Resources
            .Load<InventoryDataCVK>("Inventory/Data")!
            .GetGlobal(Resources.Load<BlackboardKey>("Galleries/Parts/Upgrades/Purse")!)!
            .Value;
        int LevelOf(string upgrade) => purse.GetItemCount(Item("Galleries/Parts/Upgrades/" + upgrade).Key);

        ClickFirst("Screen/Rebuild");
        Assert.Equal(2, Scenes.FindComponent<InitializeStorePanelPage>()!.GetComponent<ActorGroup>()!.Count);
        for (var i = 0; i < 3; i++)
            ClickFirst("Foot/Buy");
        Assert.Equal("15", Scenes.FindComponent<CoinText>()!.GetComponentInChildren<Text>()!.Value);
        // The 15 coins left buy nothing more, so the only way on is the video, which grants its
        // upgrade once the ad ends as watched.
        Assert.Empty(Reachable("Foot/Buy"));
        ClickFirst("Foot/Video");
        Advertisement.Current!.End(AdEnding.Watched);
        GameRun.Run(1);

        Assert.Equal((3, 1, 15), (LevelOf("Health"), LevelOf("Luck"), purse.GetItemCount(Item("Inventory/Coin").Key)));
        // The log names price, currency and item, which tells the paid upgrade from the one earned
        // by video.
        Assert.Contains(Log.Lines, line => line.Text == "Sending Complete 30 Coin Gallery kind=Upgrade,name=Health");
        Assert.Contains(Log.Lines, line => line.Text == "Sending Complete 1 RV Gallery kind=Upgrade,name=Luck");
    }
}
