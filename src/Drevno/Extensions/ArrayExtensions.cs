namespace Drevno;

public static class ArrayExtensions
{
    /// <summary>The default value for a null or empty array.</summary>
    public static T? GetRandom<T>(this T[]? array) =>
        array is { Length: > 0 } ? array[Rng.Range(0, array.Length)] : default;

    /// <summary>The number of items when nothing matches.</summary>
    public static int FindIndex<T>(this IEnumerable<T> items, Func<T, bool> predicate) =>
        items.TakeWhile(item => !predicate(item)).Count();

    /// <summary>-1 when nothing matches.</summary>
    public static int IndexOf<T>(this IEnumerable<T> items, Func<T, bool> condition)
    {
        foreach (var (index, item) in items.Index())
            if (condition(item))
                return index;
        return -1;
    }
}
