namespace Game;

/// <summary>Access to the list variable that holds the deck as item keys.</summary>
internal static class SavedDeck
{
    public static List<string> Cards(this VarField<ListstringCVK, List<string>> deck) => deck.Value ??= [];

    /// <summary>Call after changing the list, which raises no event of its own.</summary>
    public static void Save(this VarField<ListstringCVK, List<string>> deck) =>
        GlobalBlackboardKeeper.Get(deck.BlackboardKey)?.SaveBlackboardToFile();
}
