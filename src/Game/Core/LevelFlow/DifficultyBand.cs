namespace Game;

/// <summary>The difficulty that a range of levels shares.</summary>
public sealed class DifficultyBand : DataAsset
{
    [Serialized]
    private RQLevelDifficultyDataSet _rates = new();

    public RQLevelDifficultyDataSet Rates => _rates;
}
