/*
 * Checks ability cards: the choice that opens when the player enters a host, the deck it draws
 * from, and the builder in which that deck is put together. Choose takes a guard and waits for the
 * choice, Pick clicks owned cards in the builder, and raising Cards/OpenBuilder opens the builder
 * directly. Both screens pause the game by setting Time.Scale to 0, so many checks ask whether it
 * runs again at the right moment. The saved deck survives Launch, which the scenarios use to tell
 * saved changes from abandoned ones.
 */
using Game;

namespace Tests;

public sealed class DeckTests : ScreenTest
{
    /// <summary>
    /// The default level has three enemies, so two are left once the player has taken one. Tests
    /// that need other enemies replace SceneOf before Launch.
    /// </summary>
    public DeckTests() =>
        SceneOf = _ =>
            Scene($"{Person("Guard", 15, 30)}, {Person("Sniper", -15, 50)}, {Person("Guard", 15, 55, "Last")}");

    private static CreateDeck Builder => CreateDeck.instance!;

    /// <summary>
    /// Skill 4 belongs to the second card and skill 10 to the first, which Enter picks because
    /// nothing has moved the focus.
    /// </summary>
    [Theory]
    [InlineData("number", 4)]
    [InlineData("mouse", 4)]
    [InlineData("enter", 10)]
    [InlineData("pad", 4)]
    public void Game_is_paused_until_a_card_gives_the_host_its_skill(string device, int skill)
    {
        Launch();
        Play();
        var host = Choose();
        Assert.Equal((0, null), (Time.Scale, Joystick.Current));
        if (device == "number")
            Clock.Press(Key.D2);
        else if (device == "enter")
            Clock.Press(Key.Enter);
        else if (device == "mouse")
            Clock.Click(DeckManager.instance!.CurrentDeck[1].Transform.Position);
        else
            Array.ForEach([PadButton.Right, PadButton.Right, PadButton.South], Press);
        Run(0.2f);
        Assert.True(IsRunning);
        // The announcement was held back by the choice and appears only after play has resumed; 3
        // enemies minus the host makes 2.
        Run(1.2f);
        Assert.Equal((true, "2 ENEMIES LEFT!"), (Level.AnnouncerText!.IsActiveAndEnabled, Level.AnnouncerText.Value));
        Assert.Equal(skill, RQAttributes.GetSkillData(host).CurrentSkillIndex);
        Assert.False(host.GetDataSet<OrdynMovementDataSet>().Rigidbody.IsKinematic);
        Clock.Press(Key.E);
        RunUntil(() => !Player.InsideHost, 1);
    }

    [Fact]
    public void Only_the_card_that_the_south_button_picks_has_a_badge()
    {
        Launch();
        Play();
        // Switches to the gamepad beforehand, so the choice opens with a badge on the first card.
        Press(PadButton.Select);
        var host = Choose();
        Assert.Equal([true, false], HaveBadges());
        Press(PadButton.Right);
        Assert.Equal([false, true], HaveBadges());
        Press(PadButton.South);
        Assert.Equal(4, RQAttributes.GetSkillData(host).CurrentSkillIndex);

        static IEnumerable<bool> HaveBadges() =>
            DeckManager.instance!.CurrentDeck.Select(card => card.Transform.Find("Key")!.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_host_that_keeps_its_ability_opens_no_choice_and_a_choice_closed_immediately_does_not_pause()
    {
        Launch();
        Play();
        Take("Sniper");
        Run(1);
        Assert.True(IsRunning);
        // Opening and closing within the same frame must not leave a pause behind that takes
        // effect later, hence the short run before the check.
        Level.UIManager.OpenPowerUpPanel();
        Level.UIManager.ClosePowerUpPanel();
        Run(0.2f);
        Assert.True(IsRunning);
    }

    [Fact]
    public void A_host_that_is_left_at_once_opens_no_choice_and_the_next_one_does()
    {
        SceneOf = _ =>
            Scene($"{Person("Guard", 0, 3)}, {Person("Guard", 0, 16, "Next")}, {Person("Guard", 15, 55, "Last")}");
        Launch();
        Play();
        Steer(0, 1);
        RunUntil(() => Player.InsideHost);
        Clock.Press(Key.E);
        // The wait goes past the delay after which the choice would have opened, so a choice still
        // pending for the abandoned host would show up as a pause.
        Run(Player.AbilitySelectDelay + 0.2f);
        Assert.Equal((false, true), (Player.InsideHost, IsRunning));

        // The steering is still forward, so the mind walks on into the next guard without further
        // input.
        RunUntil(() => Player.InsideHost);
        RunUntil(() => Level.IsChoosingAbility, 0.5f);
    }

    [Fact]
    public void An_announcement_waits_until_the_choice_is_made()
    {
        // Setting the component to null removes it from the level, so the enemy count cannot
        // switch the announcer on or off.
        const string noEnemyCount =
            """ "Flow/Running": { "components": { "RQLevelFlowRemainingEnemiesAnnouncement": null } }, """;
        SceneOf = _ => Scene($"{Person("Guard", 15, 30)}, {Person("Guard", 15, 55, "Last")}", changes: noEnemyCount);
        Launch();
        Play();
        Level.AnnouncerText!.SceneObject.SetActive(true);
        Choose();
        Assert.False(Level.AnnouncerText.IsActiveAndEnabled);
        Clock.Press(Key.D1);
        Run(0.1f);
        Assert.True(Level.AnnouncerText.IsActiveAndEnabled);
    }

    /// <summary>
    /// Entries that are unknown, repeated or not owned are left out, so the first case shows one
    /// Punch and the second drops the Gun. With no valid entry left, the deck falls back to Arrow
    /// and Punch.
    /// </summary>
    [Theory]
    [InlineData(new[] { "name=Gone,id=99", "name=Punch,id=2", "name=Punch,id=2" }, new[] { "Punch" })]
    [InlineData(new[] { "name=Gun,id=4", "name=Punch,id=2" }, new[] { "Punch" })]
    [InlineData(new[] { "Empty" }, new[] { "Arrow", "Punch" })]
    [InlineData(new string[0], new[] { "Arrow", "Punch" })]
    public void A_deck_shows_only_its_valid_entries_keeps_the_others_saved_and_is_never_empty(
        string[] saved,
        string[] shown
    )
    {
        Launch();
        SavedDeck.AddRange(saved);
        Play();
        Assert.Equal(
            shown,
            DeckManager.instance!.CurrentDeck.Select(card => card.GetComponent<CardFace>()!.Card!.Title)
        );
        // Only the start of the list is compared, because further entries may follow the ones that
        // were saved.
        Assert.Equal(saved, SavedDeck.Take(saved.Length));
    }

    [Fact]
    public void The_builder_fills_the_first_empty_slot_and_saves_only_a_complete_deck()
    {
        Launch();
        Give("Cards/Blade");
        CreateDeckEventArg? completed = null;
        Builder.onCreateDeckCompleted += deck => completed = deck;
        Raise("Cards/OpenBuilder");
        // The second click on Punch adds nothing, so one of the three slots is still empty. That
        // is why Escape neither closes the builder nor completes the deck.
        Pick("Blade", "Punch", "Punch");
        Clock.Press(Key.Escape);
        Assert.Equal((0, null), (Time.Scale, completed));
        // Taking Blade out of the first slot leaves Punch where it is. Arrow then fills the first
        // slot and Blade the third, giving Arrow, Punch, Blade; the event reports the same cards
        // sorted by ID.
        Click("First/Owned(Clone)");
        Pick("Arrow", "Blade");
        Click("Done");
        Assert.Equal(["Blade_1", "Punch_2", "Arrow_5"], completed!.Value.SortedChangedDeckAbilityIDs.Values);

        Raise("Cards/OpenBuilder");
        Run(1);
        Assert.False(Shows("Done"));
        // The builder was opened again but not completed, so the deck from before must still be
        // the saved one.
        Launch();
        Assert.Equal(["Arrow", "Punch", "Blade"], Deck);
    }

    [Fact]
    public void A_player_with_fewer_cards_than_slots_can_complete_the_builder_with_Enter_alone()
    {
        Launch();
        Raise("Cards/OpenBuilder");
        Run(1);
        // The first two presses pick Arrow and Punch, the only cards owned, and the third confirms
        // a deck with one slot left empty.
        for (var i = 0; i < 3; i++)
        {
            Clock.Press(Key.Enter);
            Run(0.5f);
        }
        Assert.Equal(["Arrow", "Punch"], Deck);
        Play();
    }

    [Fact]
    public void The_focus_is_on_what_the_next_press_picks_after_a_card_was_taken_out_or_bought()
    {
        Launch(6);
        Give("Inventory/Gem", 21);
        Give("Cards/Gun");
        // A count of 0 makes a card available for purchase without owning it, which puts a price
        // in the builder.
        Give("Cards/Flame", 0);
        Raise("Cards/OpenBuilder");
        Pick("Arrow", "Punch");
        Array.ForEach([PadButton.Down, PadButton.Left, PadButton.Up], Press);
        Assert.Equal("Owned(Clone)", Focus.Current!.Name);
        // South takes one of the two picked cards out, leaving 1, and the focus must be on that
        // same card so that the next South puts it back: 1 + 1 = 2.
        PressAndFollow(1);

        Array.ForEach([PadButton.Right, PadButton.Right], Press);
        Assert.Equal("Price", Focus.Current!.Name);
        // Here the first South buys the card and the second puts it in the deck as the third
        // entry: 2 + 1 = 3.
        PressAndFollow(2);

        static void PressAndFollow(int count)
        {
            Press(PadButton.South);
            Run(0.5f);
            var card = Focus.Current!.GetComponent<CreateDeckAbilityCard>()!.AbilityKey.Key;
            Assert.DoesNotContain(card, Builder.CreateDeckList);
            Press(PadButton.South);
            Assert.Contains(card, Builder.CreateDeckList);
            Assert.Equal(count + 1, Builder.CreateDeckList.Count(entry => entry != CreateDeck.Empty));
        }
    }

    [Fact]
    public void Achieved_cards_and_the_fourth_slot_can_be_bought_in_the_builder()
    {
        Launch(6);
        Give("Inventory/Gem", 21);
        Give("Cards/Gun", 0);
        Give("Cards/Spike", 0);
        Raise("Cards/OpenBuilder");
        Click("Gun/Card/Videos/Allowed/Watch");
        EndVideo();
        Click("Spike/Card/Price");
        // Laser was never given, not even with a count of 0, so it offers neither a price nor a
        // video.
        Assert.False(Shows("Laser/Card/Price") || Shows("Laser/Card/Videos/Allowed/Watch"));
        Pick("Spike", "Gun", "Arrow");
        Assert.True(Shows("Done"));
        Click("Offer/Price");
        // The three cards made a complete deck until the fourth slot was bought; now one more card
        // is needed before Done returns.
        Assert.False(Shows("Done"));
        Pick("Punch");
        Click("Done");
        Launch();
        Assert.Equal(["Spike", "Gun", "Arrow", "Punch"], Deck);
        // Gun came from a video, so the 21 gems paid for exactly Spike and the fourth slot.
        Assert.Equal(0, Gems);
    }

    [Fact]
    public void Changing_cards_during_a_choice_returns_to_it_and_a_later_builder_unpauses_the_game()
    {
        Launch(6);
        Give("Cards/Gun");
        Give("Cards/Blade");
        Play();
        var host = Choose();
        Click("Change");
        EndVideo();
        Pick("Gun", "Blade", "Punch");
        // The choice is still waiting behind the builder, and this key must not pick a card from
        // it.
        Clock.Press(Key.D1);
        Click("Done");
        Assert.Equal((0, true), (Time.Scale, Level.IsChoosingAbility));
        Run(0.5f);
        Clock.Press(Key.D1);
        // The first card of the changed deck is Gun with skill 8, so the choice offers the new
        // cards and not the old ones.
        Assert.Equal(8, RQAttributes.GetSkillData(host).CurrentSkillIndex);

        // The builder is opened from normal play this time, so closing it must resume the game and
        // not go back to the earlier choice.
        Raise("Cards/OpenBuilder");
        Pick("Gun", "Blade", "Punch");
        Click("Done");
        Run(0.5f);
        Assert.True(IsRunning);
    }

    [Fact]
    public void A_builder_that_opens_by_itself_does_so_once_and_only_for_three_cards()
    {
        SceneOf = _ =>
            Scene(changes: """ "Hud/Builder": { "components": { "CreateDeck": { "ShowAtLevelStart": true } } },""");
        // The order matters because the rounds share one save. At first only two cards are owned,
        // then Gun makes three and the builder opens; in the last round there are still three, but
        // it has already opened once.
        foreach (var (gift, opens) in new[] { (0, false), (1, true), (0, false) })
        {
            Launch();
            Give("Cards/Gun", gift);
            Click("Play");
            Run(1);
            Assert.Equal(opens, !IsRunning);
            if (!opens)
                continue;
            Pick("Gun", "Arrow", "Punch");
            Click("Done");
            RunUntil(() => IsRunning && Mind.GetDataSet<OrdynMovementDataSet>().CanMove, 1);
        }
    }

    [Theory]
    [InlineData(AdEnding.Watched, 1)]
    [InlineData(AdEnding.ClosedEarly, 0)]
    public void The_fourth_slot_is_granted_only_for_a_fully_watched_video(AdEnding ending, int slots)
    {
        Launch(6);
        Give("Cards/Gun");
        Give("Cards/Spike");
        Raise("Cards/OpenBuilder");
        Click("Offer/Videos/Allowed/Watch");
        EndVideo(ending);
        Run(3);
        // A video that is closed early grants nothing and must leave the offer in place for
        // another try.
        Assert.Equal((slots, slots == 0), (Count("Cards/FourthSlot"), Shows("Offer/Videos/Allowed/Watch")));
    }

    private static IMainBehaviour Choose()
    {
        var host = Take("Guard");
        // The choice opens some time after the host is entered; the extra half second lets it
        // settle before a test presses anything.
        RunUntil(() => Level.IsChoosingAbility);
        Run(0.5f);
        return host;
    }

    private static void Pick(params string[] cards)
    {
        // A card must be owned and visible in the builder, and the order of the names decides
        // which slots are filled.
        foreach (var card in cards)
            Click($"{card}/Card/Owned");
    }
}
