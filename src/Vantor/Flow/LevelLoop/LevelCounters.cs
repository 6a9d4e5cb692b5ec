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
    public void Find(IVariableBlackboard? blackboard)
    {
        LoadedIndex.Get(blackboard);
        Index.Get(blackboard);
        Number.Get(blackboard);
        CompletedIndex.Get(blackboard);
        CompletedAttempts.Get(blackboard);
        Attempts.Get(blackboard);
    }

    /// <summary>Completes the level. Past the end of the list the first one comes again, or what <paramref name="afterLast"/> picks.</summary>
    public void MoveOn(ILevelListConfig? levels, Func<int, int>? afterLast = null)
    {
        if (levels is not { TotalLevelCount: > 0 and var count })
        {
            Log.Error("The level list is empty: there is no next level");
            return;
        }
        var completed = Index.Value;
        var next = completed + 1;
        LoadedIndex.Value = next >= count && afterLast is not null ? afterLast(count) : next % count;
        Index.Value = next;
        Number.Value = next + 1;
        CompletedIndex.Value = completed;
        CompletedAttempts.Value = Attempts.Value;
        Attempts.Value = 0;
    }
}
