namespace Tests;

internal static class Recordings
{
    /// <summary>What was noted since the last time.</summary>
    public static string[] Drain(this List<string> notes)
    {
        var recorded = notes.ToArray();
        notes.Clear();
        return recorded;
    }
}
