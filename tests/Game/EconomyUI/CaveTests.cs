/*
 * Checks the cave, the screen where the player buys rocket pieces with coins or videos and finally
 * launches the rocket. Begin sets the level and the inventory, R or a won level opens the cave,
 * Enter or Foot/Buy buys the next piece, and Escape closes it. The checks compare coins and Cave/
 * item counts, and look at which buttons can be reached on the start page afterwards. Several
 * cases sit on the exact coin limits, so they depend on the prices of the pieces.
 */
using Game;

namespace Tests;

public sealed class CaveTests : MenuTest
{
    private static readonly (string, int)[] AllButTheNose =
    [
        ("Cave/Engine", 1),
        ("Cave/Tank", 1),
        ("Cave/Fins", 1),
        ("Cave/Cabin", 1),
    ];

    /// <summary>
    /// The launch button exists until the cave is really gone, so this is still true while the cave
    /// closes.
    /// </summary>
    private static bool IsInCave => Scenes.FindComponent<RocketLaunchButton>() is not null;

    [Fact]
    public void A_piece_costs_its_price_once_and_the_exit_restores_the_start_page()
    {
        Begin(7, ("Inventory/Coin", 400));
        Tap(Key.R, 2);
        ClickFirst("Foot/Buy");
        // The engine costs 150 (400 to 250) and the tank 250 (250 to 0).
        Assert.Equal((250, 1), (Coins, Count("Cave/Engine")));
        Tap(Key.Enter);
        Assert.Equal((0, 1), (Coins, Count("Cave/Tank")));

        // The next piece is for a video only, which Enter must not start.
        Tap(Key.Enter);
        Assert.Null(Advertisement.Current);
        Tap(Key.Escape, 3);
        Assert.False(IsInCave || IsPlaying);
        Assert.All(["Page/Play", "Page/Rocket", "Corner/Gear"], button => Assert.Single(Reachable(button)));

        // Entering a second time shows that the first exit left the cave usable.
        Tap(Key.R, 2);
        Assert.Single(Reachable("Screen/Exit"));
    }

    [Fact]
    public void A_double_press_buys_one_piece_and_a_click_right_after_it_the_next()
    {
        Begin(7, ("Inventory/Coin", 1000));
        Tap(Key.R, 2);
        Tap(Key.Enter, 0.3f);
        // The second Enter comes 0.3 seconds after the first and must be ignored, so only the
        // engine's 150 is gone. The click straight after it does count: 850 - 250 = 600, and the
        // next piece takes 350.
        Tap(Key.Enter, 0);
        Assert.Equal(850, Coins);
        ClickFirst("Foot/Buy");
        Assert.Equal(600, Coins);
        Tap(Key.Enter);
        Assert.Equal(250, Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_can_be_bought_while_the_cave_closes(bool isAfterLevel)
    {
        Begin(10, ("Inventory/Coin", 1000));
        EnterCave(isAfterLevel);
        // The position is read before Escape, because the button is clicked while the cave is
        // already closing.
        var buy = Reachable("Foot/Buy")[0].Transform.Position;
        Tap(Key.Escape, 0);
        Clock.Click(buy);
        GameRun.Run(0.4f);
        Tap(Key.Enter, 0);
        // Still being in the cave proves that both attempts fell into the closing time and not
        // after it.
        Assert.True(IsInCave);
        Assert.Equal(1000, Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_cave_can_be_left_again_when_it_is_reopened_at_once(bool isAfterLevel)
    {
        Begin(10, ("Inventory/Coin", 1000));
        EnterCave(isAfterLevel);
        Tap(Key.Escape, 0);
        // Pressing R as soon as the rocket button is back leaves no time for the closing to
        // settle.
        RunUntil(() => Reachable("Page/Rocket").Count == 1);
        Tap(Key.R, 5);
        Assert.Single(Reachable("Screen/Exit"));
    }

    [Theory]
    [InlineData(AdEnding.Watched, 1)]
    [InlineData(AdEnding.ClosedEarly, 0)]
    public void A_watched_video_grants_one_piece_for_free(AdEnding ending, int pieces)
    {
        // With 149 coins the player is one short of the engine's 150, so the buy button starts a
        // video. The coins stay untouched whether or not it is watched.
        Begin(7, ("Inventory/Coin", 149));
        Tap(Key.R, 2);
        ClickFirst("Foot/Buy");
        Advertisement.Current!.End(ending);
        GameRun.Run(1);
        Launch();
        Assert.Equal((149, pieces), (Coins, Count("Cave/Engine")));
    }

    /// <summary>
    /// The balance must exceed the price: 150 coins do not show the badge for the engine, 151 do.
    /// At level 39 the nose is still locked, so even 20,000 coins show none when only the nose is
    /// missing.
    /// </summary>
    [Theory]
    [InlineData(7, 150, false, false)]
    [InlineData(7, 151, false, true)]
    [InlineData(39, 20_000, true, false)]
    public void The_badge_shows_only_for_an_unlocked_piece_cheaper_than_the_balance(
        int level,
        int coins,
        bool lacksOnlyTheNose,
        bool isShown
    )
    {
        Begin(level, [("Inventory/Coin", coins), .. lacksOnlyTheNose ? AllButTheNose : []]);
        Assert.Equal(isShown, ShowsBadge());
    }

    [Fact]
    public void The_badge_disappears_when_a_purchase_leaves_only_the_locked_nose()
    {
        // Leaving out the last entry makes the cabin the only piece that can still be bought; once
        // it is, just the locked nose remains.
        Begin(39, [("Inventory/Coin", 20_000), .. AllButTheNose[..^1]]);
        Assert.True(ShowsBadge());
        Tap(Key.R, 2);
        ClickFirst("Foot/Buy");
        Tap(Key.Escape, 3);
        Assert.Equal((1, false), (Count("Cave/Cabin"), ShowsBadge()));
    }

    [Fact]
    public void The_badge_disappears_when_a_hat_leaves_too_few_coins_for_a_piece()
    {
        Begin(7, ("Inventory/Coin", 180));
        Assert.True(ShowsBadge());
        Tap(Key.B);
        ClickFirst("Foot/Buy");
        Tap(Key.Escape);
        // The hat costs 40, and 180 - 40 = 140 is below the 150 for the engine.
        Assert.Equal((140, false), (Coins, ShowsBadge()));
    }

    /// <summary>
    /// At level 41 the exit disappears at exactly 1200 coins; below that, or at level 39 with 5000,
    /// the player must still be able to leave.
    /// </summary>
    [Theory]
    [InlineData(39, 5000, true)]
    [InlineData(41, 1199, true)]
    [InlineData(41, 1200, false)]
    public void The_exit_is_hidden_only_when_the_rocket_can_be_finished(int level, int coins, bool hasExit)
    {
        Begin(level, ("Inventory/Coin", coins));
        Tap(Key.R, 2);
        Assert.True(IsInCave);
        Assert.Equal(hasExit, Reachable("Screen/Exit").Count == 1);
    }

    [Fact]
    public void A_rocket_finished_before_a_crash_can_be_launched_from_the_start_page_once()
    {
        Begin(41, [("Inventory/Coin", 1234), .. AllButTheNose]);
        Tap(Key.R, 2);
        Tap(Key.Enter);
        // The new launch stands for the crash: the last piece is bought but the rocket has not
        // flown, and the purchase must have been saved.
        Launch();
        Assert.Equal(4, Coins);

        Tap(Key.R, 2);
        Tap(Key.Enter, 7);
        Assert.True(ThanksPlayer());
        // Long enough to read it.
        GameRun.Run(3.3f);
        Assert.True(ThanksPlayer());
        GameRun.Run(2.5f);
        Assert.False(IsInCave);
        Assert.Single(Reachable("Page/Play"));
        Assert.Empty(Reachable("Page/Rocket"));
        // Once the rocket has flown its button stays away, also after another launch of the game.
        Launch();
        Assert.Empty(Reachable("Page/Rocket"));
    }

    [Fact]
    public void The_first_missing_piece_comes_into_view_when_the_window_turns_to_portrait()
    {
        Begin(41, AllButTheNose);
        Tap(Key.R, 2);
        Screen.SetSize(720, 1280);
        GameRun.Run(0.1f);
        var nose = (RectTransform)Scenes.FindComponents<ItemUI>()[^1].Transform;
        // The position is the centre of the piece, so half its width is kept free on both sides of
        // the 720 wide window.
        Assert.InRange(nose.Position.X, nose.Size.X / 2, 720 - nose.Size.X / 2);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(40)]
    public void The_cave_after_a_level_leads_to_the_next_start_page(int level)
    {
        Begin(level, AllButTheNose);
        EnterCave(isAfterLevel: true);
        Assert.True(IsInCave);
        // At level 40 Enter carries the player through the rocket's ending, after which the rocket
        // button is gone. At level 10 the cave is just left, and the button is there on the next
        // start page.
        if (level == 40)
        {
            Tap(Key.Enter, 1);
            Tap(Key.Enter, 12);
            Tap(Key.Enter, 1);
        }
        else
            Tap(Key.Escape, 1);
        Advertisement.Current?.End(AdEnding.Watched);
        GameRun.Run(3);

        Assert.False(IsInCave);
        Assert.Equal(level + 1, GameRun.Progress("LevelNumber"));
        Assert.Equal(level < 40 ? 1 : 0, Reachable("Page/Rocket").Count);
        Assert.Single(Reachable("Corner/Gear"));
        ClickFirst("Page/Play");
        Assert.True(IsPlaying);
    }

    private static void EnterCave(bool isAfterLevel)
    {
        if (!isAfterLevel)
        {
            Tap(Key.R, 2);
            return;
        }
        // Enter starts the level, the raised event wins it at once, and the wait covers everything
        // up to the open cave.
        Tap(Key.Enter);
        GameRun.Raise("LevelLoop/Won");
        GameRun.Run(6);
    }

    /// <summary>
    /// Needs a reachable rocket button; without one the index throws instead of giving false.
    /// </summary>
    private static bool ShowsBadge() => Reachable("Page/Rocket")[0].Transform.Find("Badge")!.SceneObject.ActiveSelf;

    private static bool ThanksPlayer() => Scenes.FindComponents<Text>().Exists(text => text.Name == "Thanks");
}
