/*
 * Checks that coins and gems reach the inventory exactly once, however they were earned and
 * whenever the level or the game ends. Collect hands units to the CoinHolderUI, which sends them
 * off as flying icons, while other scenarios kill an enemy or place pick-ups in the scene. Credit
 * is normally given when an icon arrives, so the scenarios interrupt the flight at chosen times
 * and then compare the balances.
 */
using Game;

namespace Tests;

public sealed class CoinTests : ScreenTest
{
    private static CoinHolderUI Holder => CoinHolderUI.instance!;

    private static int Icons => Scenes.FindComponents<Image>().Count(image => image.Name.StartsWith("Flying"));

    /// <summary>
    /// The first three icons carry one unit each and a fourth takes the rest: 10 gives 1, 1, 1 and
    /// 7.
    /// </summary>
    [Theory]
    [InlineData(3, new[] { 1, 1, 1 })]
    [InlineData(10, new[] { 1, 1, 1, 7 })]
    public void A_batch_flies_as_at_most_four_icons_that_credit_the_full_amount(int count, int[] carried)
    {
        Launch();
        Play();
        var added = new List<int>();
        DefaultPlayerInventory.onItemAdded += (_, amount) => added.Add(amount);
        Collect(count, CoinHolderUI.Coin);
        RunUntil(() => Icons > 0);
        // Icons in the air are not credited yet, so the balance is still 0.
        Assert.Equal((carried.Length, 0), (Icons, Coins));
        RunUntil(() => Icons == 0);
        // The amounts are sorted because the order of arrival does not matter here.
        Assert.Equal(carried, added.Order());
        Assert.Equal(count.ToString(), Scenes.FindComponent<UIManager>()!.CoinText!.Value);
    }

    [Theory]
    [InlineData(0.2f)] // Beside the player.
    [InlineData(1.2f)] // In flight.
    [InlineData(1.55f)] // Partly arrived.
    [InlineData(3)]
    public void Each_unit_is_credited_once_in_its_own_currency_whenever_the_level_ends(float seconds)
    {
        Launch();
        Play();
        Collect(10, CoinHolderUI.Coin);
        Collect(2, CoinHolderUI.Gem);
        Run(seconds);
        Raise("LevelLoop/Won");
        Run(3);
        Assert.Equal((10, 2), (Coins, Gems));
        Launch();
        // The second launch shows that the credit was saved and that icons cut off by the win are
        // not paid out again.
        Assert.Equal((10, 2, 2), (Coins, Gems, LevelNumber));
    }

    [Fact]
    public void Coins_in_flight_when_the_game_is_closed_are_credited_at_the_next_launch()
    {
        Launch();
        Play();
        Collect(10, CoinHolderUI.Coin);
        Run(1.55f);
        Runtime.Quit();
        Launch();
        Assert.Equal(10, Coins);
    }

    [Fact]
    public void An_enemy_drops_coins_once_per_save_and_coins_in_flight_at_the_end_are_credited()
    {
        SceneOf = _ => Scene(Person("Guard", 15, 30));
        // Both rounds share one save. The first death drops 2 coins; in the second the enemy drops
        // none, so the balance stays at 2.
        foreach (var dropped in (int[])[2, 0])
        {
            Launch();
            Play();
            Health(Find("Guard")).Current = 0;
            RunUntil(() => IsDead(Find("Guard")));
            Run(0.3f);
            var coins = Scenes.FindComponents<CoinPickUp>();
            // Coins higher than 0.5 are the ones still in the air. Their effect counts add up to
            // half their number: 1 for two coins, 0 for none.
            Assert.Equal(dropped, coins.Count(coin => coin.Transform.Position.Y > 0.5f));
            Assert.Equal(dropped / 2, coins.Sum(coin => coin.effectCount));
            Raise("LevelLoop/Lost");
            Run(0.2f);
            Assert.Equal(2, Coins);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Coins_of_an_enemy_killed_in_the_last_frames_are_credited_before_the_next_level(int frames)
    {
        SceneOf = _ => Scene(Person("Guard", 15, 30));
        Launch();
        Play();

        Health(Find("Guard")).Current = 0;
        // Winning 0, 1 or 2 frames after the death catches the drop before its coins have had time
        // to fly.
        Clock.Frames(frames, Frame);
        Raise("LevelLoop/Won");
        Run(1);

        Assert.Equal(2, Coins);
    }

    [Fact]
    public void A_placed_pick_up_waits_until_the_player_is_near_and_in_sight()
    {
        SceneOf = _ =>
            Scene(
                """
                "Near": { "from": "Coins/Coin", "at": [-1, 0, 0] },
                "Far": { "from": "Coins/Coin", "at": [0, 0, 9] },
                "Hidden": { "from": "Coins/Gem", "at": [1.6, 0, 0] },
                "Wall": { "from": "Levels/Props/Wall", "at": [0.9, 1, 0], "scale": [0.2, 2, 4] }
                """
            );
        Launch();
        Play();
        Run(2.5f);
        Assert.Equal((1, 0), (Coins, Gems));
        // The gem was near enough before, but the wall stood between it and the player. From x =
        // 2.5 the player is beyond the wall, while the coin at z = 9 stays out of reach.
        Mind.MovementTransform.Position = new Vector3(2.5f, 0.3f, 0);
        Run(2.5f);
        Assert.Equal((1, 1), (Coins, Gems));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_gem_key_works_in_developer_builds_only(bool isDevelopment, int gems)
    {
        Launch();
        Play();
        var before = Application.IsDevelopmentBuild;
        // The flag is static and shared with other tests, so it is set just for the key press and
        // then put back.
        Application.IsDevelopmentBuild = isDevelopment;
        Clock.Press(Key.N);
        Application.IsDevelopmentBuild = before;
        Assert.Equal(gems, Level.CollectedGemThisLevel);
    }

    /// <summary>
    /// Units are reported one by one, so grouping them into icons is left to the holder.
    /// </summary>
    private static void Collect(int count, int currency)
    {
        for (var i = 0; i < count; i++)
            Holder.CurrencyCollected(currency);
    }
}
