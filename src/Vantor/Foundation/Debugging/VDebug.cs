namespace Vantor;

/// <summary>
/// Diagnostic logging for development builds only. Use <see cref="Log"/> for messages that must always appear.
/// </summary>
public static class VDebug
{
    private static DebugSettings? _settings;
    private static bool _isInitialized;

    static VDebug() => Runtime.OnReset(() => (_settings, _isInitialized) = (null, false));

    public static bool LogsEnabled
    {
        get
        {
            if (!Application.IsDevelopmentBuild)
                return false;
            if (!_isInitialized)
                (_settings, _isInitialized) = (Resources.Load<DebugSettings>("DebugSettings"), true);
            return _settings is { NormalLogsEnabled: true };
        }
    }

    public static void Log(string message, object? context = null)
    {
        if (LogsEnabled)
            Engine.Log.Info(message, context);
    }
}
