using System.IO;
using System.Text.RegularExpressions;
using Game;

namespace Tests.Play;

/// <summary>Gives a new player the level number and the cards of one who has played up to a level.</summary>
internal static partial class Shortcut
{
    /// <summary>Enough for one loot box.</summary>
    private const int Coins = 20;

    /// <summary>The scenes of the levels with these numbers, in order.</summary>
    public static IEnumerable<string> Levels(int first, int last) =>
        Directory
            .GetFiles(Path.Combine(Resources.Folder, "Levels"), "*.json")
            .Select(file => "Levels/" + Path.GetFileNameWithoutExtension(file))
            .Where(scene =>
                char.IsDigit(Path.GetFileName(scene)[0]) && NumberOf(scene) >= first && NumberOf(scene) <= last
            )
            .Order();

    /// <summary>The level number in a scene's name; 1 when it has none.</summary>
    public static int NumberOf(string scene) =>
        int.TryParse(string.Concat(Path.GetFileName(scene).TakeWhile(char.IsDigit)), out var number) ? number : 1;

    /// <summary>Stays at the level, which keeps its number when it is played again after a win.</summary>
    public static void JumpTo(int number, Skill skill)
    {
        GameRun.Channel("GameMode/Finalized").Register(() => SetLevel(number));
        StartAt(number, skill);
    }

    /// <summary>Both players own every card offered so far. The good one plays the newest; the careless one never changes the deck.</summary>
    public static void StartAt(int number, Skill skill)
    {
        SetLevel(number);
        var offered = Levels(1, number - 1).SelectMany(CardsOfferedIn).ToList();
        if (offered.Count == 0)
            return;
        var injected = GameRun.Channel("GameMode/Injected");
        injected.Register(Grant);

        void Grant()
        {
            injected.Unregister(Grant);
            offered.ForEach(card => DefaultPlayerInventory.AddItem(card, 1));
            DefaultPlayerInventory.AddItem(Item("Inventory/Coin"), Coins);
            ItemKeyProvider[] owned = [Item("Cards/Arrow"), Item("Cards/Punch"), .. offered];
            var deck = skill == Skill.Careless ? owned[..DeckManager.Slots] : owned[^DeckManager.Slots..];
            GameRun.Variable<ListstringCVK, List<string>>("PlayerChoices/Deck", "PlayerChoices/Blackboard").Value =
            [
                .. deck.Select(card => card.Key),
            ];
        }
    }

    public static void SetLevel(int number)
    {
        var count = Resources.Load<LevelListConfig>("Levels/List")!.LevelScenes.Count;
        Set("LevelNumber", number);
        Set("LevelIndex", number - 1);
        Set("LoadedLevelIndex", (number - 1) % count);

        static void Set(string name, int value) =>
            GameRun.Variable<intCVK, int>("Progress/" + name, "Progress/Blackboard").Value = value;
    }

    private static IEnumerable<ItemKeyProvider> CardsOfferedIn(string scene) =>
        OfferedCard()
            .Matches(File.ReadAllText(Path.Combine(Resources.Folder, scene + ".json")))
            .Select(match => Item(match.Value));

    public static ItemKeyProvider Item(string path) => Resources.Load<ItemKeyProvider>(path)!;

    [GeneratedRegex("""(?<="_card":\s*")Cards/\w+""")]
    private static partial Regex OfferedCard();
}
