namespace Drevno;

public static class DictionaryExtensions
{
    /// <summary>Makes the map enumerate in ascending key order.</summary>
    public static void Sort<T>(this Dictionary<int, T> map)
    {
        var entries = map.OrderBy(entry => entry.Key).ToArray();
        map.Clear();
        foreach (var (key, value) in entries)
            map.Add(key, value);
    }
}
