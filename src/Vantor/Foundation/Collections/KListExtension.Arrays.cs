namespace Vantor;

// Array extensions. Unless noted, they return a new array and leave the argument unchanged.
public static partial class KListExtension
{
    public static T[] ArrayAdd<T>(this T[]? target, T item) => [.. target ?? [], item];

    public static T[] ArrayAdd<T>(this T[]? target, T[]? items) => [.. target ?? [], .. items ?? []];

    public static T[] ArrayAddRange<T>(this T[]? target, IEnumerable<T>? items) => [.. target ?? [], .. items ?? []];

    public static T[] ArrayRemoveAt<T>(this T[] source, int index)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)source.Length, nameof(index));
        return [.. source[..index], .. source[(index + 1)..]];
    }

    /// <summary>Returns the argument itself if no element matches.</summary>
    public static T[] ArrayRemoveIf<T>(this T[] givenArray, Func<T, bool> predicate)
    {
        var kept = givenArray.Where(element => !predicate(element)).ToArray();
        return kept.Length == givenArray.Length ? givenArray : kept;
    }

    public static T[] ArrayRemoveMultiple<T>(this T[] target, T item) =>
        [.. target.Where(element => !EqualityComparer<T>.Default.Equals(item, element))];

    /// <summary>Removes the last equal element. Returns the argument itself if there is none.</summary>
    public static T[] ArrayRemoveSingle<T>(this T[] target, T item)
    {
        var index = Array.LastIndexOf(target, item);
        return index < 0 ? target : target.ArrayRemoveAt(index);
    }

    public static T GetLatest<T>(this T[] array) => array[^1];

    /// <summary>Modifies the array in place.</summary>
    public static T SetLatest<T>(this T[] array, T item) => array[^1] = item;
}
