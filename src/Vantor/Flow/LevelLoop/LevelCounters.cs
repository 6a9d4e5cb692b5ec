namespace Vantor;

/// <summary>The variables that tell how far the player has come, in the order in which a completed level writes them.</summary>
/// <param name="LoadedIndex">Place in the level list of the level to load next.</param>
/// <param name="Index">Grows for ever.</param>
/// <param name="Number">The level's number, counted from 1.</param>
public readonly record struct LevelCounters(
    VarField<intCVK, int> LoadedIndex,
    VarField<intCVK, int> Index,
    VarField<intCVK, int> Number,
    VarField<intCVK, int> CompletedIndex,
    VarField<intCVK, int> CompletedAttempts,
    VarField<intCVK, int> Attempts
)
{
    /// <summary>Leaves room to count on without an overflow.</summary>
    private const int MaxCount = 1_000_000_000;

    /// <summary>Finds the variables, and brings values from a damaged save into range.</summary>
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
    }

    /// <summary>Completes the level. Past the end of the list the first one comes again, or what <paramref name="afterLast"/> picks.</summary>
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
