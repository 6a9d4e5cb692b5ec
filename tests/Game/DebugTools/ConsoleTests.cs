/*
 * Drives the developer console with simulated keys and clicks: unlocking it, editing the inventory
 * and jumping between levels. Apart from the unlock scenarios, a game is started with Begin or
 * Launch, the Open helper brings up the console, and ClickFirst, Type or Invoke then uses its
 * options. Jumps are tried at different moments around a win, because a pending win must not carry
 * over into the level that follows.
 */
using Game;

namespace Tests;

public sealed class ConsoleTests : MenuTest
{
    /// <summary>
    /// The sequence is not matched as a plain suffix. The third case ends in [[[]]] but stays
    /// closed, because its fourth opening bracket breaks the run. The last case breaks the run too,
    /// but a closing bracket out of turn then clears it, and the complete sequence after that opens
    /// the console.
    /// </summary>
    [Theory]
    [InlineData("[[[]]]", true)]
    [InlineData("[[]]]]", false)]
    [InlineData("[[[[]]]", false)]
    [InlineData("[[[[][[[]]]", true)]
    public void Console_opens_only_for_the_exact_sequence(string presses, bool opens)
    {
        Begin(level: 1);
        Tap(Key.Escape);
        foreach (var press in presses)
            Tap(press == '[' ? Key.LeftBracket : Key.RightBracket, 0.1f);
        Assert.Equal(opens, DebugConsole.IsOpen);
    }

    [Fact]
    public void Hovering_does_not_count_and_the_unlock_is_remembered()
    {
        Begin(level: 1);
        Tap(Key.Escape);
        var targets = Scenes.FindComponents<PointerEnterExitBehaviour>().ToDictionary(target => target.Name);
        // Three clicks on Name and three on Text stand for the three opening and three closing
        // brackets. Moving the mouse away first makes it enter the target anew before each click;
        // if entering counted as well, the sequence would be broken.
        foreach (var name in (string[])["Name", "Text"])
            for (var i = 0; i < 3; i++)
            {
                Input.MoveMouse(Vector2.Zero);
                GameRun.Run(0.2f);
                Clock.Click(targets[name].Transform.Position);
            }
        Assert.True(DebugConsole.IsOpen);

        // After a new launch the console is opened by its button, without repeating the sequence.
        Launch();
        Tap(Key.Escape);
        ClickFirst("Sheet/Console");
        Assert.True(DebugConsole.IsOpen);
    }

    [Fact]
    public void Typed_options_edit_the_inventory_and_invalid_numbers_change_nothing()
    {
        Begin(level: 1);
        Open();
        // No item is chosen yet, so this click must not add anything to the counts checked at the
        // end.
        ClickFirst("Items/AddItem");
        Type("ItemFastID", "gem");
        Type("ItemCount", "7");
        // NaN is rejected and the count stays 7; the More button then raises it to 8, which is the
        // number of gems added.
        Type("ItemCount", "NaN");
        ClickFirst("ItemCount/Field/More");
        ClickFirst("Items/AddItem");
        ClickFirst("AddMillionOfMainCurrency");
        Assert.Equal((8, 1_000_000), (Gems, Coins));
        Assert.True(DebugConsole.IsOpen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Level_jump_lands_on_that_level_after_an_earlier_win(bool isPlaying)
    {
        Begin(level: 1);
        Play();
        Win();
        GameRun.Raise("LevelLoop/NextLevel");
        GameRun.Run(3);
        if (isPlaying)
            Play();
        Tap(Key.Escape);
        Open();
        Type("Level/Level", "11");
        ClickFirst("SetLevel", wait: 5);
        // The typed number is one below the resulting LevelNumber: 11 leads to 12.
        Assert.Equal(12, LevelNumber);
        Play();
        Assert.True(IsRunning);
        Tap(Key.Escape);
        Assert.NotEmpty(Reachable("Sound/Toggle"));
    }

    [Theory]
    [InlineData(6, "Kinds/Bonus", "Multiplier1/View/Sheet/Buttons/No")]
    [InlineData(6, "Frame", "RocketIntroduction/Sheet/Okay")]
    [InlineData(2, "Frame", "CardsIntroduction/Sheet/Okay")]
    public void Level_jump_closes_the_panel_that_follows_a_win(int level, string frame, string button)
    {
        SceneOf = number => Scene(number == 2 ? Offer("Gift", "Flame") : "", frame);
        Launch(level);
        Play();
        Win();
        if (level == 2)
            Click("Get");
        // The jump has to come while the panel that follows the win is on screen. There is no
        // assert; the scenario fails if a step, such as the last Play, cannot be carried out.
        RunUntil(() => Shows(button));
        Open();
        ClickFirst("SetLevel", wait: 5);
        Play();
    }

    [Fact]
    public void Level_jump_while_the_mind_enters_the_door_leaves_the_win_behind()
    {
        SceneOf = _ => Scene(frame: "Kinds/Bonus");
        Launch(6);
        Play();
        // Putting the mind on the end area starts the ending without waiting for a walk, and the
        // jump happens before that ending is over. The level field is left untouched, which leads
        // to level 1.
        Mind.MovementTransform.Position = Level.EndAreaTrigger!.Transform.Position;
        RunUntil(() => Level.IsEnding);
        Tap(Key.Escape);
        Open();
        ClickFirst("SetLevel", wait: 5);
        Play();
        Assert.Equal(1, LevelNumber);
    }

    [Fact]
    public void Options_add_and_remove_all_items_hide_the_UI_and_request_a_video()
    {
        Begin(level: 1);
        Open();
        foreach (var (option, count) in new[] { ("AddAllItems", 1), ("RemoveAllItems", 0) })
        {
            Invoke(option);
            Assert.Equal(count, Count("Store/Hats/Cap"));
        }
        Invoke("GetAllAbilityCards");
        Assert.Equal(1, Count("Cards/Rocket"));
        foreach (var (option, isHidden) in new[] { ("HideUI", true), ("ShowUI", false) })
        {
            Invoke(option);
            // Hiding the UI is recognised by a canvas named NoUI, which has to be gone again after
            // ShowUI.
            Assert.Equal(isHidden, Scenes.FindComponents<Canvas>().Exists(canvas => canvas.Name == "NoUI"));
        }
        Invoke("ShowRewarded");
        Assert.NotNull(Advertisement.Current);

        // Most options are scrolled out of view.
        static void Invoke(string option)
        {
            Scenes.FindComponents<Button>().Single(button => button.Name == option).Click();
            GameRun.Run(0.3f);
        }
    }

    private static void Open()
    {
        DebugConsole.Open();
        GameRun.Run(0.3f);
    }

    /// <summary>
    /// Enter commits the text, so an option sees the value only after the Tap.
    /// </summary>
    private static void Type(string option, string text)
    {
        ClickFirst(option + "/Field");
        Input.Type(text);
        Tap(Key.Enter);
    }
}
