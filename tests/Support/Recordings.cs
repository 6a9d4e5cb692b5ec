namespace Tests;

internal static class Recordings
{
    /// <summary>Returns the recorded entries and clears the list.</summary>
    public static string[] Drain(this List<string> entries)
    {
        var recorded = entries.ToArray();
        entries.Clear();
        return recorded;
    }
}
