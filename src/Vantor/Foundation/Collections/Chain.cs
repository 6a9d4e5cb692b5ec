namespace Vantor;

/// <summary>Follows things that each lead to the next one.</summary>
internal static class Chain
{
    /// <summary>The last one; a chain that leads back into itself ends before it comes round.</summary>
    public static T Last<T>(T start, Func<T, T?> next)
        where T : class
    {
        var last = start;
        while (next(last) is { } following && !IsOnWay(start, last, following, next))
            last = following;
        return last;
    }

    private static bool IsOnWay<T>(T start, T end, T sought, Func<T, T?> next)
        where T : class
    {
        for (var link = start; ; link = next(link)!)
        {
            if (link == sought)
                return true;
            if (link == end)
                return false;
        }
    }
}
