namespace Vantor;

/// <summary>The advertising identifiers of known devices.</summary>
public sealed class IDFAList : DataAsset
{
    [Serialized]
    private List<IDFAEntry> _idfaEntries = [];

    private Dictionary<string, IDFAEntry>? _idfaDictionary;

    /// <summary>By identifier; the first entry of one wins.</summary>
    public IReadOnlyDictionary<string, IDFAEntry> IDFADictionary =>
        _idfaDictionary ??= _idfaEntries.DistinctBy(entry => entry.IDFA).ToDictionary(entry => entry.IDFA);
}

public record struct IDFAEntry
{
    [Serialized]
    public string Name;

    [Serialized]
    public string IDFA;
}
