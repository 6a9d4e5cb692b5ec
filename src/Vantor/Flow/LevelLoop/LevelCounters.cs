namespace Vantor;

/// <summary>The level progress variables, in the order they are written when a level is completed.</summary>
/// <param name="LoadedIndex">Index in the level list of the level to load next.</param>
/// <param name="Index">Zero-based level index that keeps increasing past the end of the list.</param>
/// <param name="Number">One-based level number.</param>
public readonly record struct LevelCounters(
    VarField<intCVK, int> LoadedIndex,
    VarField<intCVK, int> Index,
    VarField<intCVK, int> Number,
    VarField<intCVK, int> CompletedIndex,
    VarField<intCVK, int> CompletedAttempts,
    VarField<intCVK, int> Attempts
)
{
    /// <summary>Upper limit that leaves headroom to increment without overflow.</summary>
    private const int MaxCount = 1_000_000_000;

    /// <summary>Resolves the variables and repairs values that a corrupt save lost or put out of range.</summary>
    public void Find(IVariableBlackboard? blackboard)
    {
        foreach (
            var counter in (ReadOnlySpan<VarField<intCVK, int>>)
                [LoadedIndex, Index, Number, CompletedIndex, CompletedAttempts, Attempts]
        )
        {
            counter.Get(blackboard);
            if (counter.Variable is { Value: < 0 or > MaxCount } saved)
                saved.Value = Math.Clamp(saved.Value, 0, MaxCount);
        }
        // The level number is always one higher.
        if (Index.Variable is { Value: 0 } index && Number.Variable is { Value: > 1 } number)
            index.Value = number.Value - 1;
    }

    /// <summary>
    /// Advances to the next level. Past the end of the list it wraps around, unless <paramref name="afterLast"/> picks
    /// the index.
    /// </summary>
    public void MoveOn(ILevelListConfig? levels, Func<int, int>? afterLast = null)
    {
        if (levels is not { TotalLevelCount: > 0 and var count })
        {
            Log.Error("The level list is empty: there is no next level");
            return;
        }
        var completed = Math.Clamp(Index.Value, 0, MaxCount);
        var next = completed + 1;
        LoadedIndex.Value = next >= count && afterLast is not null ? afterLast(count) : next % count;
        Index.Value = next;
        Number.Value = next + 1;
        CompletedIndex.Value = completed;
        CompletedAttempts.Value = Attempts.Value;
        Attempts.Value = 0;
    }
}
