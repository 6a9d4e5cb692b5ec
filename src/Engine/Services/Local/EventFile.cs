using System.IO;

namespace Engine;

/// <summary>The file that all events of a run go to instead of the network, one a line.</summary>
internal static class EventFile
{
    private static StreamWriter? _file;
    private static bool _isBroken;

    public static string Path => System.IO.Path.Combine(Application.DataPath, "events.log");

    public static void Write(string service, string name, ReadOnlySpan<(string Name, object? Value)> values = default)
    {
        if (_isBroken || !DataFolder.IsWritable)
            return;
        try
        {
            _file ??= Open();
            _file.Write(FormattableString.Invariant($"{Time.UnscaledNow:0.00} {service}: {name}"));
            foreach (var (part, value) in values)
                _file.Write(FormattableString.Invariant($" {part}={value}"));
            _file.WriteLine();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _isBroken = true;
            Log.Warning($"Events of this run are not kept: {error.Message}");
        }
    }

    public static void Close()
    {
        _isBroken = false;
        _file?.Dispose();
        _file = null;
    }

    private static StreamWriter Open()
    {
        Directory.CreateDirectory(Application.DataPath);
        var stream = new FileStream(Path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
        return new StreamWriter(stream) { AutoFlush = true };
    }
}
