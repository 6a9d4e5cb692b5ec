namespace Tests;

internal static class Told
{
    /// <summary>What was noted since the last time.</summary>
    public static string[] Taken(this List<string> notes)
    {
        var told = notes.ToArray();
        notes.Clear();
        return told;
    }
}
