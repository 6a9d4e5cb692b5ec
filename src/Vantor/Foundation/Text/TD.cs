namespace Vantor;

/// <summary>Localized strings by key, read from the text assets under "TextDictionary".</summary>
public static class TD
{
    private static readonly Dictionary<string, string> KeyToText = [];

    static TD() => Runtime.OnReset(KeyToText.Clear);

    /// <summary>Rows without a key or value are skipped. For duplicate keys, the first value wins.</summary>
    public static void InstallLocalization()
    {
        var texts = Resources.LoadAll<TextAsset>("TextDictionary");
        if (texts.Count == 0)
            Log.Info("No localization files found in Resources/TextDictionary, skipping this process");
        else
            Install(texts);
    }

    /// <summary>Returns the key itself if it has no entry.</summary>
    public static string Get(string key) => KeyToText.GetValueOrDefault(key, key);

    internal static void Install(IEnumerable<TextAsset> texts)
    {
        foreach (var pair in Table.ReadPairs(Table.ReadColumns(texts), "Keys", "Values"))
            KeyToText.TryAdd(pair.Key, pair.Value);
    }
}

public static class TDS
{
    public static string Level => TD.Get("LEVEL");

    public static string Stage => TD.Get("STAGE");
}
