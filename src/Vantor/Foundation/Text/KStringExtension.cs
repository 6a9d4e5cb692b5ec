/*
 * Provides string helpers that keep no state; only the casing of GetFriendlyWord depends on the
 * current culture.
 */
using System.Globalization;

namespace Vantor;

public static class KStringExtension
{
    /// <summary>Capitalizes the first letter and lowercases the rest.</summary>
    public static string GetFriendlyWord(this string input)
    {
        ArgumentNullException.ThrowIfNull(input);
        if (input == "")
            throw new ArgumentException("input cannot be empty", nameof(input));
        var culture = CultureInfo.CurrentCulture;
        // With an English culture, "hELLO" gives "H" + "ello"; a single letter leaves an empty
        // slice.
        return char.ToUpper(input[0], culture) + input[1..].ToLower(culture);
    }

    public static string CombineWithSeparator(this string[] array, string separator) => string.Join(separator, array);
}
