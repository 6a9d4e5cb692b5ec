/*
 * Covers what happens after a level ends: card offers and gifts, the coin multiplier, visits to
 * the cave, and reviving, skipping or retrying after a knock-out. Tests drive the screens by
 * button name or key, and EndVideo decides how a requested video finishes. Calling Launch without
 * a level starts the game again from its saved state, so checks after it prove that progress, gems
 * and cards had been stored by then. WinOffer prepares the common case of a won level with an
 * offer on screen.
 */
using Game;

namespace Tests;

public sealed class LevelEndTests : ScreenTest
{
    /// <summary>
    /// The price is 5 gems: 7 leaves 2, a video costs none, and declining keeps all 7. The column
    /// owned counts copies of the card, and first is the card that leads the deck afterwards.
    /// </summary>
    [Theory]
    [InlineData("Get", 7, 1, 2, "Arrow")]
    [InlineData("Video", 0, 1, 0, "Gun")]
    [InlineData("No", 7, 0, 7, "Arrow")]
    public void An_offered_card_is_charged_once_and_saved_immediately(
        string button,
        int gems,
        int owned,
        int left,
        string first
    )
    {
        WinOffer("Card", "Gun", 7, gems);
        Click(button);
        if (button == "Video")
            EndVideo();
        // A key pressed right after buying must neither buy a second time nor undo the purchase.
        if (button == "Get")
            Clock.Press(Key.Enter);
        // Starts again without leaving the screens properly, so only what was saved at once
        // survives.
        Launch();
        Assert.Equal((owned, left, first, 8), (Count("Cards/Gun"), Gems, Deck[0], LevelNumber));
        // Holds for the declined case too, where the count is 0: having the item in the inventory
        // is not the same as owning a copy.
        Assert.True(InventoryWrapper.Instance.HasItem(Item("Cards/Gun")));
    }

    [Fact]
    public void The_key_that_goes_on_declines_an_offer()
    {
        WinOffer("Card", "Gun", 7, gems: 7);
        RunUntil(() => Shows("Get"));
        Run(0.5f);
        // Enter must move on without buying, although 7 gems would cover the price of 5.
        Clock.Press(Key.Enter);
        RunUntil(() => Shows("Next"));
        Assert.Equal((0, 7), (Count("Cards/Gun"), Gems));
    }

    [Fact]
    public void An_offer_that_is_too_expensive_or_whose_video_is_closed_early_stays_open()
    {
        // One gem short of the price. That Video can still be clicked after Get shows that the
        // failed purchase left the offer open.
        WinOffer("Card", "Gun", 7, gems: 4);
        Click("Get");
        Click("Video");
        EndVideo(AdEnding.ClosedEarly);
        Assert.Equal((0, 4), (Count("Cards/Gun"), Gems));
        Clock.Press(Key.Escape);
        Click("Next");
        RunUntil(() => Shows("Play"));
    }

    [Fact]
    public void An_offer_for_both_gems_and_a_video_charges_once_however_often_the_video_is_tried()
    {
        SceneOf = _ =>
            Scene(
                """
                "Offer": { "from": "Offers/Priced", "components": { "CardBinding": { "_card": "Cards/Gun" }, "UnlockAbilityRV": { "_showRV": true } } }
                """
            );
        Launch(7);
        Give("Inventory/Gem", 12);
        Play();
        Win();
        // The first video is closed early and the second watched. From 12 gems one charge of 5
        // leaves 7, while charging each try would leave 2.
        foreach (var ending in (AdEnding[])[AdEnding.ClosedEarly, AdEnding.Watched])
        {
            Click("Get");
            EndVideo(ending);
        }
        Assert.Equal((7, "Gun"), (Gems, Deck[0]));
    }

    [Fact]
    public void An_offer_declined_at_once_leaves_nothing_running_for_the_bonus_level_after_it()
    {
        SceneOf = number => number == 9 ? Scene(Offer("Card", "Gun")) : Scene(frame: "Kinds/Bonus");
        Launch(9);
        Play();
        Win();
        // Presses the key again and again so that the offer is declined at the first possible
        // moment, perhaps while it is still appearing.
        while (!Shows("Play"))
            Clock.Press(Key.Escape);
        // Gives anything left over from the offer time to act; the start page must still be there
        // afterwards.
        Run(4);
        Assert.True(Shows("Play"));
    }

    /// <summary>
    /// The default option picks the order: 0 keeps the card that CardAchieved names itself, 1
    /// replaces it with the one from the skill order component.
    /// </summary>
    [Theory]
    [InlineData(0, "Gun", "Laser")]
    [InlineData(1, "Laser", "Gun")]
    public void The_second_skill_order_swaps_the_card_that_a_level_puts_up_for_sale(
        int order,
        string achieved,
        string other
    )
    {
        SceneOf = _ =>
            Scene(
                $$"""
                "Prize": { "components": {
                    "CardAchieved": { "AbilityKey": "Cards/Gun", "_winEvent": "LevelLoop/Won" },
                    "RQSkillOrderAbTestSetCardAchievement": {
                        "_activated": true, "_skillOrder": { "options": "Direct", "default": {{order}} }, "CardAchieved": ".", "_abilityKey": "Cards/Laser"
                    }
                } }
                """
            );
        Launch();
        Play();
        Win();
        Assert.True(InventoryWrapper.Instance.HasItem(Item("Cards/" + achieved)));
        Assert.False(InventoryWrapper.Instance.HasItem(Item("Cards/" + other)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_rocket_can_be_launched_after_a_level_and_from_the_start_page(bool isAfterLevel)
    {
        // Winning level 40 leads to 41, so both paths end on the same level and share the final
        // check.
        Launch(isAfterLevel ? 40 : 41);
        foreach (var piece in (string[])["Engine", "Tank", "Fins", "Cabin"])
            Give("Cave/" + piece);
        GameRun.Variable<boolCVK, bool>("Cave/WasEverShown", "Progress/Blackboard").Value = true;
        // Quitting and launching again makes the rocket pieces and the flag come from the save.
        Runtime.Quit();
        Launch();
        if (isAfterLevel)
        {
            Play();
            Win();
        }
        else
        {
            Click("Rocket");
        }
        Run(3);
        for (var presses = 0; presses < 2; presses++)
        {
            Clock.Press(Key.Enter);
            Run(1.5f);
        }
        RunUntil(() => GameRun.Variable<boolCVK, bool>("Cave/WasLaunched", "Progress/Blackboard").Value, 15);
        // Only the path through a won level has a screen to leave before play can start.
        if (isAfterLevel)
            Click("Next");
        Play();
        Assert.Equal(41, LevelNumber);
    }

    [Fact]
    public void The_gift_completes_the_deck_and_introduces_the_cards_button()
    {
        WinOffer("Gift", "Flame", 2);
        Click("Get");
        Click("CardsIntroduction/Sheet/Okay");
        Click("Next");
        Launch();
        // The card joins the deck as its third without having been chosen there, and the relaunch
        // shows that this was saved.
        Assert.Equal(["Arrow", "Punch", "Flame"], Deck);
    }

    [Fact]
    public void The_gift_grants_its_own_price_and_then_its_card()
    {
        WinOffer("GiveAway", "Blade", 3, gems: 1);
        Click("Get");
        // The gift first adds its price of 5 to the 1 gem held. The card comes only with Next,
        // which takes the 5 away again, so the player ends with the original gem.
        RunUntil(() => Gems == 6);
        Assert.Equal(0, Count("Cards/Blade"));
        Click("Next");
        Assert.Equal((1, 1), (Count("Cards/Blade"), Gems));
    }

    [Theory]
    [InlineData(AdEnding.Watched, false)]
    [InlineData(AdEnding.Watched, true)]
    [InlineData(AdEnding.ClosedEarly, false)]
    public void The_multiplier_grants_what_it_showed_even_when_the_game_is_killed_mid_flight(
        AdEnding ending,
        bool isKilled
    )
    {
        SceneOf = _ => Scene(frame: "Kinds/Bonus");
        Launch(19);
        Play();
        for (var i = 0; i < 12; i++)
            CoinHolderUI.instance!.CurrencyCollected(CoinHolderUI.Coin);
        Win();
        Run(0.5f);
        var dial = Scenes.FindComponent<CoinMultiplierRVHandlerState>()!;
        // Waiting for sector 1 and then 2 catches the needle as it enters sector 2, leaving the
        // most time to click before it moves on.
        RunUntil(() => dial.Sector == 1);
        RunUntil(() => dial.Sector == 2);
        // Stopping the needle first must not disable the button.
        if (isKilled)
            dial.ClaimReward();
        Clock.Click(Pressable().Single(button => button.Name == "Video").Transform.Position);
        // Sector 2 multiplies by four: 12 coins show as 48. A watched video pays that on top of
        // the 12 collected, 60 in all; one closed early leaves 12.
        Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value == "48");
        EndVideo(ending);
        var total = ending == AdEnding.Watched ? 60 : 12;
        if (isKilled)
        {
            // Launching here cuts off the flight of the coins, so the total must have been saved
            // before it ends.
            Launch();
        }
        else
        {
            RunUntil(() => Shows("Next"));
            Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value == $"+{total}");
            Click("Next");
        }
        Assert.Equal(total, Coins);
    }

    /// <summary>
    /// Level 5 is a multiple of five but comes before the first visit, and 45 is one beyond the
    /// last, so both go straight on.
    /// </summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(6, true)]
    [InlineData(7, false)]
    [InlineData(10, true)]
    [InlineData(40, true)]
    [InlineData(45, false)]
    public void The_cave_follows_the_sixth_and_every_fifth_level_up_to_the_fortieth(int level, bool visitsCave)
    {
        Launch(level);
        Play();
        Win();
        if (!visitsCave)
        {
            Click("Next");
            return;
        }
        Click("RocketIntroduction/Sheet/Okay");
        RunUntil(() => Shows("Exit"));
        Click("Exit");
        RunUntil(() => Shows("Play"));
        Launch();
        // The visit must leave the rocket button on the start page, even after a relaunch.
        Assert.True(Shows("Rocket"));
    }

    [Fact]
    public void Crash_before_the_cave_is_introduced_keeps_its_button()
    {
        SceneOf = _ => Scene(frame: "Kinds/Bonus");
        Launch(6);
        Play();
        Win();
        // Stops at the bonus screen, before the introduction of the cave, and launches again from
        // there. The win and the button must both be saved already.
        RunUntil(() => Shows("Buttons/No"));
        Launch();
        Assert.Equal((7, true), (LevelNumber, Shows("Rocket")));
    }

    [Fact]
    public void Reviving_resumes_play_once_and_the_countdown_never_ends_the_revived_run()
    {
        SceneOf = _ => Scene($"{Person("Sniper", 15, 30)}, {Person("Guard", -15, 50)}");
        Launch(6);
        Play();
        Take("Sniper");
        KnockOut();
        RunUntil(() => Shows("Revive"));
        Clock.Press(Key.D1);
        Run(2);
        EndVideo();
        // Longer than the whole countdown, so a timer still running from the knock-out would end
        // the revived run here.
        Run(5);
        Assert.True(IsRunning);
        // Reviving restores full health and leaves the mind outside any host, even though it was
        // in the sniper before.
        Assert.Equal((100, false), (Health(Mind).Current, Player.InsideHost));
        var fell = Position(Mind);
        Steer(-1, 0);
        Run(0.5f);
        Steer(0, 0);
        // Shows that steering works again: half a second to the left must cover 2 to 4 units.
        Assert.InRange(fell.X - Position(Mind).X, 2, 4);

        KnockOut();
        Run(0.5f);
        // Only one revival is allowed per run, so the second knock-out offers just the skip, and
        // letting it pass keeps level 6.
        Assert.Equal((false, true), (Shows("Revive"), Shows("Skip")));
        RunUntil(() => Shows("Play"));
        Assert.Equal(6, LevelNumber);
    }

    [Fact]
    public void A_video_requested_in_the_last_frame_of_the_countdown_holds_it()
    {
        Launch(6);
        Play();
        KnockOut();
        var button = Pressable().Single(button => button.Name == "Revive").Transform.Position;
        // The ring's time runs from 0 to 1 over 3.5 seconds, so one clock step is Step / 3.5 of
        // it. Waiting until that much is left puts the click at the very end.
        var ring = Scenes.FindComponents<Animator>().Single(animator => animator.Name == "Ring");
        // A click takes two frames.
        RunUntil(() => ring.GetFloat("time") >= 1 - Clock.Step / 3.5f);
        Clock.Click(button);
        EndVideo();
        Run(5);
        Assert.True(IsRunning);
    }

    [Fact]
    public void After_a_video_that_fails_there_is_time_for_a_second_one()
    {
        Launch(6);
        Play();
        KnockOut();
        // Clicking Revive a second time works only if the failed video left the countdown enough
        // time.
        foreach (var ending in (AdEnding[])[AdEnding.Failed, AdEnding.Watched])
        {
            Click("Revive");
            EndVideo(ending);
            Run(0.5f);
        }
        RunUntil(() => IsRunning);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void Restarting_from_the_settings_just_after_a_knock_out_leaves_nothing_of_it(float delay)
    {
        Launch(6);
        Play();
        // Kept so that the wait below ends at the new level and not at the old one.
        var first = Level;
        Health(Mind).Current = 0;
        RunUntil(() => Level.IsEnded);
        Run(delay);
        Clock.Press(Key.Escape);
        Click("Restart");
        RunUntil(() => IsRunning && Level != first);
        // Checks every second and not just at the end, as a leftover of the knock-out might show a
        // screen at any time during the old countdown.
        for (var seconds = 0; seconds < 5; seconds++)
        {
            Run(1);
            Assert.True(IsRunning && !Shows("Again"));
        }
    }

    [Fact]
    public void Trying_again_before_the_countdown_ends_does_not_stop_the_next_attempt()
    {
        Launch();
        Play();
        KnockOut();
        Run(0.3f);
        Assert.False(Shows("Revive") || Shows("Skip"));
        Press(PadButton.East);
        Play();
        // Four seconds outlast the 3.5 second countdown of the first attempt, which must have been
        // cancelled.
        Run(4);
        Assert.True(IsRunning);
    }

    [Fact]
    public void A_skipped_level_counts_and_leaves_its_card_for_sale()
    {
        SceneOf = number => Scene(number == 7 ? Offer("Card", "Gun") : "");
        Launch(7);
        Play();
        KnockOut();
        RunUntil(() => Shows("Skip"));
        Clock.Press(Key.D2);
        EndVideo();
        RunUntil(() => Shows("Play"));
        Launch();
        // Skipping moves on to level 8 and puts the card in the inventory for sale, but with no
        // copy owned.
        Assert.Equal(
            (8, true, 0),
            (LevelNumber, InventoryWrapper.Instance.HasItem(Item("Cards/Gun")), Count("Cards/Gun"))
        );
    }

    [Fact]
    public void A_win_is_saved_in_the_frame_in_which_its_first_screen_shows()
    {
        SceneOf = _ => Scene(frame: "Kinds/Bonus");
        Launch(19);
        Play();
        CoinHolderUI.instance!.CurrencyCollected(CoinHolderUI.Gem);
        // Ends the level through its own trigger and then stops as soon as the dial exists, so the
        // relaunch happens before any later screen could save.
        Mind.MovementTransform.Position = Level.EndAreaTrigger!.Transform.Position;
        RunUntil(() => Scenes.FindComponent<MultiplierDial>() is not null);
        Launch();
        Assert.Equal((20, 1), (LevelNumber, Gems));
    }

    /// <summary>
    /// Wins the given level with an offer in its scene and returns while the end screens are coming
    /// up. Other levels get an empty scene, so a relaunch does not meet the offer again. The gems
    /// are given before the win, because the offer must find them there.
    /// </summary>
    private void WinOffer(string kind, string card, int level, int gems = 0)
    {
        SceneOf = number => Scene(number == level ? Offer(kind, card) : "");
        Launch(level);
        Give("Inventory/Gem", gems);
        Play();
        Win();
    }
}
