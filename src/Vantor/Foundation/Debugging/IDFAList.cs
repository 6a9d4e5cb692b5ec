namespace Vantor;

/// <summary>The advertising identifiers of known devices.</summary>
public sealed class IDFAList : DataAsset
{
    [Serialized]
    private List<IDFAEntry> _idfaEntries = [];

    private Dictionary<string, IDFAEntry>? _idfaDictionary;

    /// <summary>Entries by identifier. For duplicates, the first entry wins.</summary>
    public IReadOnlyDictionary<string, IDFAEntry> IDFADictionary =>
        _idfaDictionary ??= _idfaEntries.DistinctBy(entry => entry.IDFA).ToDictionary(entry => entry.IDFA);
}

public record struct IDFAEntry
{
    [Serialized]
    public string Name;

    /// <summary>The device's advertising identifier.</summary>
    [Serialized]
    public string IDFA;
}
