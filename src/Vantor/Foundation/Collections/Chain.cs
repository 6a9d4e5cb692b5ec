namespace Vantor;

/// <summary>Traverses linked objects, with cycle detection.</summary>
internal static class Chain
{
    /// <summary>Returns the last element of the chain, or the last one before a cycle repeats.</summary>
    public static T Last<T>(T start, Func<T, T?> next)
        where T : class
    {
        var last = start;
        while (next(last) is { } successor && !IsVisited(start, last, successor, next))
            last = successor;
        return last;
    }

    private static bool IsVisited<T>(T start, T end, T target, Func<T, T?> next)
        where T : class
    {
        for (var link = start; ; link = next(link)!)
        {
            if (link == target)
                return true;
            if (link == end)
                return false;
        }
    }
}
