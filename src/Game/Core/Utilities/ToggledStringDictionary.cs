/*
 * Builds a new dictionary from the enabled pairs on each call, so changing the result leaves the
 * asset untouched.
 */
namespace Game;

/// <summary>String pairs that can be disabled individually.</summary>
public sealed class ToggledStringDictionary : DataAsset
{
    [Serialized]
    private List<StringSetup> _stringSetups = [];

    /// <summary>
    /// Throws if two enabled pairs share a key; disabled duplicates are filtered out first.
    /// </summary>
    public Dictionary<string, string> GetDictionary() =>
        _stringSetups.Where(setup => setup.IsEnabled).ToDictionary(setup => setup.Key, setup => setup.Value);
}

public record struct StringSetup(
    [field: Serialized] bool IsEnabled,
    [field: Serialized] string Key,
    [field: Serialized] string Value
);
