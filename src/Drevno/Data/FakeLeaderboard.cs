namespace Drevno;

/// <summary>A fake table of how many players reach each level.</summary>
public sealed class FakeLeaderboard
{
    /// <summary>The lowest level comes first.</summary>
    [Serialized]
    public LeaderboardUser[] Data = [];

    // Built on first use, because content fills the entries after construction.
    private Dictionary<int, int>? LevelPercDictionary;

    /// <summary>The level's percentage: 100 below the table's first level, 1 for any other unlisted level.</summary>
    public int GetGradation(int level)
    {
        var minLevel = Data.Length > 0 ? Data[0].Level : 0;
        return level < minLevel ? 100 : (LevelPercDictionary ??= MapLevels()).GetValueOrDefault(level, 1);
    }

    private Dictionary<int, int> MapLevels()
    {
        var percentages = new Dictionary<int, int>();
        foreach (var entry in Data)
            if (!percentages.TryAdd(entry.Level, entry.Total))
                Log.Error($"The leaderboard lists level {entry.Level} twice");
        return percentages;
    }
}
