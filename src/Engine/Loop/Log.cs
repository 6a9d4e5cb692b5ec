using System.IO;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>One line of the log, with the name of what it speaks of: the log must keep no level alive.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string? Context);

/// <summary>The one log. The latest lines can be read back.</summary>
public static class Log
{
    private const int Kept = 2000;
    private static readonly List<LogLine> Latest = [];

    static Log() => Runtime.OnReset(Latest.Clear);

    public static event Action<LogLine>? LineAdded;

    /// <summary>Where lines are written besides being kept; none for silence.</summary>
    public static TextWriter? Writer { get; set; }

    public static IReadOnlyList<LogLine> Lines => Latest;

    public static IEnumerable<string> Errors =>
        Latest.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public static void Info(string text, object? context = null) => Add(LogLevel.Info, text, context);

    public static void Warning(string text, object? context = null) => Add(LogLevel.Warning, text, context);

    public static void Error(string text, object? context = null) => Add(LogLevel.Error, text, context);

    public static void Error(Exception error, object? context = null) => Add(LogLevel.Error, error.ToString(), context);

    public static void Clear() => Latest.Clear();

    private static void Add(LogLevel level, string text, object? context)
    {
        var line = new LogLine(level, text, context?.ToString());
        lock (Latest)
        {
            if (Latest.Count >= Kept)
                Latest.RemoveRange(0, Kept / 2);
            Latest.Add(line);
        }
        LineAdded?.Invoke(line);
        if (Writer is null)
            return;
        var mark = level == LogLevel.Info ? "" : level.ToString().ToLowerInvariant() + ": ";
        try
        {
            Writer.WriteLine(line.Context is null ? mark + text : $"{mark}{text} [{line.Context}]");
        }
        catch (IOException)
        {
            // A full disk under the output must not end the game.
            Writer = null;
        }
    }
}
