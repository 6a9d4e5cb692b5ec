/*
 * Builds and reads text made of segments separated by '|', each either a prefixed name with '='
 * and a value, or a flag. The Construct methods each return one segment, and joining them is left
 * to the caller. The typed readers split the text anew on each call through Segments, filter by
 * prefix and parse the rest. Flags have no '=' and so take their own path through GetFlags.
 * Nothing is escaped, so names and values must not contain the separators.
 */
using System.Globalization;

namespace Vantor;

/// <summary>
/// Encodes typed values and flags in one string, such as <c>i*hp=3|f*speed=2.5|flag*fast</c>. Invalid segments are
/// skipped, and for duplicate names the last one wins.
/// </summary>
public static class StringRead
{
    private const string Float = "f*";
    private const string Bool = "b*";
    private const string Int = "i*";
    private const string Text = "s*";
    private const string Flag = "flag*";

    /// <summary>
    /// Func cannot declare an out parameter, so this delegate lets bool.TryParse and the private
    /// parsers be passed to the same generic methods.
    /// </summary>
    private delegate bool Parser<T>(string text, out T value);

    public static string ConstructFloat(string floatName, float value) => Construct(Float, floatName, value);

    public static string ConstructBool(string boolName, bool value) => Construct(Bool, boolName, value);

    public static string ConstructInt(string intName, int value) => Construct(Int, intName, value);

    public static string ConstructString(string stringName, string value) => Construct(Text, stringName, value);

    /// <summary>The name includes the type prefix, as in <c>f*speed</c>.</summary>
    public static bool GetFloat(string original, string name, out float value) =>
        Get(original, Float, name, ParseFloat, 0, out value);

    public static bool GetBool(string original, string name, out bool value) =>
        Get(original, Bool, name, bool.TryParse, false, out value);

    public static bool GetInt(string original, string name, out int value) =>
        Get(original, Int, name, ParseInt, 0, out value);

    /// <summary>
    /// ParseText accepts any text, so false means that no segment has this name or that the name
    /// lacks its prefix.
    /// </summary>
    public static bool GetString(string original, string name, out string value) =>
        Get(original, Text, name, ParseText, "", out value);

    /// <summary>The names are returned without the type prefix.</summary>
    public static void GetAllFloats(string original, out string[] names, out float[] values) =>
        Split(All<float>(original, Float, ParseFloat), out names, out values);

    public static void GetAllBools(string original, out string[] names, out bool[] values) =>
        Split(All<bool>(original, Bool, bool.TryParse), out names, out values);

    public static void GetAllInts(string original, out string[] names, out int[] values) =>
        Split(All<int>(original, Int, ParseInt), out names, out values);

    public static void GetAllStrings(string original, out string[] names, out string[] values) =>
        Split(All<string>(original, Text, ParseText), out names, out values);

    /// <summary>
    /// The map holds one entry per name, while the array overload keeps duplicates: "f*a=1|f*a=2"
    /// gives two names there, but only a = 2 here.
    /// </summary>
    public static Dictionary<string, float> GetAllFloats(string original) =>
        ToMap(All<float>(original, Float, ParseFloat));

    public static Dictionary<string, bool> GetAllBools(string original) =>
        ToMap(All<bool>(original, Bool, bool.TryParse));

    public static Dictionary<string, int> GetAllInts(string original) => ToMap(All<int>(original, Int, ParseInt));

    public static Dictionary<string, string> GetAllStrings(string original) =>
        ToMap(All<string>(original, Text, ParseText));

    /// <summary>Returns every value as a string; the names include their type prefix.</summary>
    public static void GetAllTyped(string original, out string[] names, out string[] values) =>
        Split(Segments(original), out names, out values);

    /// <summary>
    /// Keeping the prefix in the key lets "i*hp" and "f*hp" stand side by side.
    /// </summary>
    public static Dictionary<string, string> GetAllTyped(string original) => ToMap(Segments(original));

    /// <summary>
    /// The filter guarantees a '*' in the segment, so index 1 exists after the split: "flag*fast"
    /// yields "fast".
    /// </summary>
    public static string[] GetFlags(string original) =>
        [.. original.Split('|').Where(segment => segment.Contains(Flag)).Select(segment => segment.Split('*')[1])];

    public static bool ContainsFlag(string original, string checkedFlag) => GetFlags(original).Contains(checkedFlag);

    /// <summary>
    /// An int named "hp" with value 3 becomes "i*hp=3", which GetInt finds under "i*hp".
    /// </summary>
    private static string Construct(string prefix, string name, object value) => $"{prefix}{name}={value}";

    /// <summary>
    /// Flags and empty segments have no '=', so the length check drops them. Only the first two
    /// parts are used.
    /// </summary>
    private static IEnumerable<(string Name, string Value)> Segments(string original) =>
        from segment in original.Split('|')
        let parts = segment.Split('=')
        where parts.Length > 1
        select (parts[0], parts[1]);

    private static bool Get<T>(string original, string prefix, string name, Parser<T> parse, T fallback, out T value)
    {
        value = fallback;
        var found = false;
        foreach (var (segmentName, text) in Segments(original))
        {
            // The prefix check stops GetInt from reading a name such as "f*hp". Text that does not
            // parse leaves the earlier result in place, so "i*hp=3|i*hp=x" still gives 3.
            if (segmentName != name || !segmentName.Contains(prefix) || !parse(text, out var parsed))
                continue;
            value = parsed;
            found = true;
        }
        return found;
    }

    /// <summary>
    /// Runs lazily, so parsing happens only while Split or ToMap enumerates the result.
    /// </summary>
    private static IEnumerable<(string Name, T Value)> All<T>(string original, string prefix, Parser<T> parse)
    {
        foreach (var (name, text) in Segments(original))
        {
            if (name.Contains(prefix) && parse(text, out var value))
                yield return (name.Replace(prefix, ""), value);
        }
    }

    private static void Split<T>(IEnumerable<(string Name, T Value)> pairs, out string[] names, out T[] values)
    {
        // Enumerating once avoids parsing twice and keeps each name at the same index as its
        // value.
        var all = pairs.ToArray();
        names = [.. all.Select(pair => pair.Name)];
        values = [.. all.Select(pair => pair.Value)];
    }

    private static Dictionary<string, T> ToMap<T>(IEnumerable<(string Name, T Value)> pairs)
    {
        var map = new Dictionary<string, T>();
        foreach (var (name, value) in pairs)
            map[name] = value;
        return map;
    }

    /// <summary>
    /// The invariant culture makes "2.5" parse alike whatever the system's regional settings.
    /// </summary>
    private static bool ParseFloat(string text, out float value) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out value);

    private static bool ParseInt(string text, out int value) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out value);

    private static bool ParseText(string text, out string value)
    {
        value = text;
        return true;
    }
}
