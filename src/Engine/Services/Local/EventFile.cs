/*
 * Appends events to a text file through a static writer, opened on the first write and then kept.
 * Write checks the broken flag, the folder and the player's consent for each event, and moves the
 * file aside once it reaches MaxBytes. Close clears the broken flag, so writing can be tried again
 * afterwards.
 */
using System.IO;

namespace Engine;

/// <summary>
/// Writes a run's events to a file instead of the network, one per line, while the player allows analytics.
/// </summary>
internal static class EventFile
{
    /// <summary>A longer file becomes "events.old.log" and a new one begins.</summary>
    internal const int MaxBytes = 1024 * 1024;

    private static StreamWriter? _file;
    private static bool _isBroken;

    public static string Path => System.IO.Path.Combine(Application.DataPath, "events.log");

    private static string OldPath => System.IO.Path.ChangeExtension(Path, ".old.log");

    public static void Write(string service, string name, ReadOnlySpan<(string Name, object? Value)> values = default)
    {
        if (_isBroken || !DataFolder.IsWritable || !Services.Consent.IsAnalyticsConsentGranted)
            return;
        try
        {
            _file ??= Open();
            // The invariant culture keeps the decimal point: "12.50 attribution: start
            // environment=Sandbox".
            _file.Write(FormattableString.Invariant($"{Time.UnscaledNow:0.00} {service}: {name}"));
            foreach (var (key, value) in values)
                _file.Write(FormattableString.Invariant($" {key}={value}"));
            _file.WriteLine();
            // AutoFlush has already passed the line to the stream, so Position includes it. A file
            // can exceed the limit by part of its last line.
            if (_file.BaseStream.Position < MaxBytes)
                return;
            // Closing first makes the next Write open a new file instead of continuing in the
            // moved one.
            Close();
            File.Move(Path, OldPath, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // One failure silences later events, giving one warning instead of one per event.
            _isBroken = true;
            Log.Warning($"The event log can't be written: {error.Message}");
        }
    }

    public static void Close()
    {
        _isBroken = false;
        _file?.Dispose();
        _file = null;
    }

    /// <summary>Deletes the events of this run and of earlier ones.</summary>
    public static void Delete()
    {
        if (!DataFolder.IsWritable)
            return;
        Close();
        try
        {
            File.Delete(Path);
            File.Delete(OldPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The event log can't be deleted: {error.Message}");
        }
    }

    private static StreamWriter Open()
    {
        Directory.CreateDirectory(Application.DataPath);
        // Create empties an existing file, so the log starts over at each opening. The sharing
        // flags let other programs read, move or delete it meanwhile.
        var stream = new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
        return new StreamWriter(stream) { AutoFlush = true };
    }
}
