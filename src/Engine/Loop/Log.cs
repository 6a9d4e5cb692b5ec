using System.IO;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>A log line. The context is stored by name, so that the log doesn't keep a level alive.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string? Context);

/// <summary>The global log. It keeps the most recent lines for reading.</summary>
public static class Log
{
    private const int MaxLines = 2000;
    private static readonly List<LogLine> RecentLines = [];

    static Log() => Runtime.OnReset(RecentLines.Clear);

    public static event Action<LogLine>? LineAdded;

    /// <summary>Where lines are also written; null for no output.</summary>
    public static TextWriter? Writer { get; set; }

    public static IReadOnlyList<LogLine> Lines => RecentLines;

    public static IEnumerable<string> Errors =>
        RecentLines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public static void Info(string text, object? context = null) => Add(LogLevel.Info, text, context);

    public static void Warning(string text, object? context = null) => Add(LogLevel.Warning, text, context);

    public static void Error(string text, object? context = null) => Add(LogLevel.Error, text, context);

    public static void Error(Exception error, object? context = null) => Add(LogLevel.Error, error.ToString(), context);

    public static void Clear() => RecentLines.Clear();

    private static void Add(LogLevel level, string text, object? context)
    {
        var line = new LogLine(level, text, context?.ToString());
        lock (RecentLines)
        {
            if (RecentLines.Count >= MaxLines)
                RecentLines.RemoveRange(0, MaxLines / 2);
            RecentLines.Add(line);
        }
        LineAdded?.Invoke(line);
        if (Writer is null)
            return;
        var prefix = level == LogLevel.Info ? "" : level.ToString().ToLowerInvariant() + ": ";
        try
        {
            Writer.WriteLine(line.Context is null ? prefix + text : $"{prefix}{text} [{line.Context}]");
        }
        catch (IOException)
        {
            // A full disk must not crash the game.
            Writer = null;
        }
    }
}
