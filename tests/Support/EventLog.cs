/*
 * Each access reads the whole log file again, so the result is current at that moment.
 */
using System.IO;

namespace Tests;

/// <summary>Reads what the analytics stand-ins have written.</summary>
internal static class EventLog
{
    public static string Text
    {
        get
        {
            var path = Path.Combine(Application.DataPath, "events.log");
            // A log that doesn't exist yet reads as empty, and the sharing mode allows reading
            // while a writer has it open.
            using var file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.ReadWrite);
            return new StreamReader(file).ReadToEnd();
        }
    }

    /// <summary>The events without their timestamps.</summary>
    public static string[] Lines =>
        [.. Text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(' ', 2)[1].TrimEnd())];
}
