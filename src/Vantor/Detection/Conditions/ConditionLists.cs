namespace Vantor;

internal static class ConditionLists
{
    /// <summary>OR stops at the first item that passes; AND always tests them all.</summary>
    public static bool Combine<T>(this List<T> items, bool asOR, Func<T, bool> test)
    {
        var all = true;
        foreach (var item in items)
        {
            var passes = test(item);
            if (passes && asOR)
                return true;
            all &= passes;
        }
        return all && !asOR;
    }
}
