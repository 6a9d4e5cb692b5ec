namespace Vantor;

internal static class CancelLoop
{
    /// <summary>Bounds the loop when listeners keep starting new mains.</summary>
    private const int MaxPasses = 8;

    /// <summary>Cancels every entry, including those that a cancel adds, until a pass leaves the list unchanged.</summary>
    public static void CancelUntilStable<T>(this List<T> entries, Action<T> cancel)
    {
        T[] snapshot = [];
        for (var pass = 0; pass < MaxPasses && entries.Count > 0 && !entries.SequenceEqual(snapshot); pass++)
            foreach (var entry in snapshot = [.. entries])
                if (entries.Contains(entry))
                    cancel(entry);
    }
}
