/*
 * Interrupts, damages and blocks the saving of the game, launches it again and checks what it
 * still knows. Tests replace SaveStore.Create to watch writes or make them fail, and use TestFiles
 * to take copies of the save files and put them back. A launch after Quit or Reset acts as a new
 * start that has only the files to go by. Warnings reads what the start page tells the player
 * about it.
 */
using System.IO;
using Game;

namespace Tests;

public sealed class SaveTests : ScreenTest
{
    /// <summary>
    /// Evaluated anew at each use, so the same property serves before and after a warning appears.
    /// </summary>
    private static IEnumerable<string> Warnings =>
        Scenes.FindComponents<Text>().Select(text => text.Value).Where(text => text.StartsWith("Nothing is saved"));

    [Theory]
    [InlineData("Gift", "Get")]
    [InlineData("GiveAway", "Get")]
    [InlineData("Card", "Get")]
    [InlineData("Card", "Video")]
    [InlineData("Card", "Skip")]
    [InlineData("Gift", "Get", "Inventory.save")]
    public void Crash_between_any_two_writes_loses_no_prize_and_leaves_only_owned_cards_in_the_deck(
        string offer,
        string button,
        string? unwritableFile = null
    )
    {
        // Only level 7 has the guard and the offer. The levels before and after it are empty.
        SceneOf = number => Scene(number == 7 ? $"{Person("Guard", 15, 30)}, {Offer(offer, "Gun")}" : "");
        Launch(7);
        Give("Inventory/Gem", 5);
        GlobalBlackboardKeeper.Get("Progress")!.SaveBlackboardToFile();
        Play();
        var crashes = new List<Dictionary<string, byte[]>>();
        var create = SaveStore.Create;
        SaveStore.Create = path =>
        {
            // The files are copied before each write, so every copy is what a crash at that point
            // would leave on disk.
            crashes.Add(TestFiles.Read());
            // The variable is read at the time of the write. Setting it to null further down
            // therefore lets the retried write succeed.
            return unwritableFile is not null && path.Contains(unwritableFile)
                ? throw new IOException("No space left")
                : create(path);
        };
        for (var i = 0; i < 3; i++)
            CoinHolderUI.instance!.CurrencyCollected(CoinHolderUI.Coin);
        // His two coins are still in the air when the level ends, and he never drops any again.
        Health(Find("Guard")).Current = 0;
        RunUntil(() => IsDead(Find("Guard")));
        // The offer with a Skip button is reached by losing, the others by winning.
        if (button == "Skip")
            KnockOut();
        else
            Win();
        Click(button);
        if (button is "Video" or "Skip")
            EndVideo();
        Run(3);
        if (unwritableFile is not null)
            ExpectError("No space left");
        unwritableFile = null;
        // Writes what failed before, so that the last copy holds the complete result.
        SaveStore.Retry();
        crashes.Add(TestFiles.Read());

        var counted = 0;
        foreach (var files in crashes)
        {
            Runtime.Reset();
            TestFiles.Restore(files);
            Launch();
            Assert.All(SavedDeck, key => Assert.True(DefaultPlayerInventory.Data.GetItemCount(key) > 0, key));
            var dropped = GameRun
                .Variable<ListstringCVK, List<string>>("Inventory/DroppedEnemyIDs", "Inventory/Blackboard")
                .Value.Count;
            // Three coins were collected and two come from the guard. Once he is saved as having
            // dropped his, the two must be saved too, and there can never be more than 5.
            Assert.InRange(Coins, 2 * dropped, 5);
            // In this copy the end of the level had not been saved yet, so the player may simply
            // play it again.
            if (LevelNumber == 7)
                continue;
            counted++;
            // Once the level number has moved on, nothing can be made up for later: all five coins
            // and the card must be there.
            Assert.Equal((5, true), (Coins, InventoryWrapper.Instance.HasItem(Item("Cards/Gun"))));
            // A gift is one card, not two. For a giveaway, five gems and one card add up to 5 + 5
            // * 1 = 10.
            Assert.True(offer != "Gift" || Count("Cards/Gun") == 1);
            // Its price is given, in addition to the five gems from before.
            Assert.True(offer != "GiveAway" || Gems + 5 * Count("Cards/Gun") == 10);
        }
        // At least one copy must lie before the saved end of the level and one after it, or one
        // side would not have been tested.
        Assert.InRange(counted, 1, crashes.Count - 1);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("[null]")]
    [InlineData("[[[")]
    public void Game_starts_whatever_a_save_file_holds_and_keeps_a_copy_before_overwriting_it(string text)
    {
        Launch();
        Runtime.Quit();
        var files = Directory.GetFiles(Application.DataPath, "*.save");
        foreach (var file in files)
            File.WriteAllLines(file, File.ReadAllLines(file).Select(Damage));
        var damaged = TestFiles.Read();

        Launch();
        Play();
        Runtime.Quit();
        ExpectError("Could not save or load");
        ExpectedErrors();
        // The copy must hold the damaged bytes exactly as they were before the game wrote over
        // them.
        Assert.All(files, file => Assert.Equal(damaged[file], File.ReadAllBytes(file + ".backup1")));
        Launch();
        Play();
        // The second launch reads sound files and must not make another copy.
        Assert.False(File.Exists(files[0] + ".backup2"));

        // Only lines that split into a name and one value are changed: "X": 5, becomes "X":
        // "null", for the first row. Keeping the comma leaves the form of the file intact, so that
        // just the values are wrong.
        string Damage(string line) =>
            line.Split(": ") is [var name, _] ? $"{name}: \"{text}\"{(line.EndsWith(',') ? "," : "")}" : line;
    }

    [Fact]
    public void Win_counts_although_the_saved_level_index_was_corrupt()
    {
        Launch(17);
        Runtime.Quit();
        var file = Path.Combine(Application.DataPath, "Progress.save");
        var lines = File.ReadAllLines(file);
        // If no line starts with this name, the index is -1 and the test throws instead of passing
        // on an undamaged file.
        lines[Array.FindIndex(lines, line => line.StartsWith("\"LevelIndex\""))] = "?";
        File.WriteAllLines(file, lines);

        Launch();
        Play();
        Win();
        // The index is one less than the level number, so after winning level 17 it must be 17
        // although the saved 16 was unreadable.
        Assert.Equal((18, 17), (LevelNumber, GameRun.Progress("LevelIndex")));
    }

    [Fact]
    public void Start_page_warns_until_what_a_full_disk_kept_from_being_saved_has_been_written()
    {
        Launch();
        Assert.Empty(Warnings);
        var create = SaveStore.Create;
        SaveStore.Create = _ => throw new IOException("No space left");
        Play();
        Win();
        Click("Next");
        RunUntil(() => Shows("Play"));
        Assert.Contains("disk", Assert.Single(Warnings));
        ExpectError("No space left");

        SaveStore.Create = create;
        // No retry is asked for here. The game has to write what is outstanding by itself within
        // three seconds, and the new launch then shows that it reached the disk.
        Run(3);
        Assert.Empty(Warnings);
        Launch();
        Assert.Equal(2, LevelNumber);
    }

    [Theory]
    [InlineData(true, "twice")]
    [InlineData(false, "folder")]
    public void Start_page_asks_to_start_the_game_again_if_it_could_not_claim_its_folder(bool isTaken, string reason)
    {
        Launch();
        var path = Path.Combine(Application.DataPath, "lock");
        if (isTaken)
        {
            // The open stream keeps the file to itself, as a second running game would, but only
            // while the claim is made.
            using (new FileStream(path, FileMode.Create, FileAccess.ReadWrite, FileShare.None))
                DataFolder.Claim();
        }
        else
        {
            // Nothing can be written there, whatever the system and the user.
            Directory.CreateDirectory(path);
            DataFolder.Claim();
            Directory.Delete(path);
        }
        // The obstacle is gone by now, yet the warning has to stay, because only a new start
        // claims the folder again.
        Run(3);
        var warning = Assert.Single(Warnings);
        Assert.Contains(reason, warning);
        Assert.Contains("start it again", warning);
    }

    [Fact]
    public void Scene_opened_by_itself_is_replayed_until_it_is_won_and_changes_no_file()
    {
        Launch(2, ownLevels: false);
        Runtime.Quit();
        var files = TestFiles.Read();
        TestFiles.KillGame();
        DataFolder.Protect();
        Resources.AddText("Levels/Own", Scene());
        // The scene is loaded directly and not through the list of levels, which is what opening
        // it by itself means.
        RuntimeInitializer.Initialize();
        Scenes.Load("Levels/Own");
        // Losing twice shows that the same scene comes back each time and not a listed level.
        for (var tries = 0; tries < 2; tries++)
        {
            RunUntil(() => Shows("Play"));
            Assert.Equal("Levels/Own", Scenes.Active.Name);
            Play();
            KnockOut();
            Click("Again");
        }
        Play();
        Win();
        Click("Next");
        RunUntil(() => Shows("Play"));
        Assert.Equal("Levels/03NightShift", Scenes.Active.Name);
        Runtime.Quit();
        // Two losses, a win and a proper quit must leave the files byte for byte as they were.
        Assert.Equal(files, TestFiles.Read());
    }
}
