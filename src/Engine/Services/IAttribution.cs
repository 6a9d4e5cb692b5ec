namespace Engine;

/// <summary>Attributes an install to an advertisement, and receives the few events that measure its value.</summary>
public interface IAttribution
{
    bool IsStarted { get; }

    void Start(AttributionSettings settings);

    /// <summary>Tracks an event by the token that the service issued for it; a full token is never logged.</summary>
    void Track(string eventToken);
}

public sealed record AttributionSettings(string AppToken, AttributionEnvironment Environment, bool MaySuppressLog)
{
    public AttributionLogLevel LogLevel { get; init; } = AttributionLogLevel.Info;

    public bool SendsInBackground { get; init; }
}

public enum AttributionEnvironment
{
    Sandbox,
    Production,
}

public enum AttributionLogLevel
{
    Verbose = 1,
    Debug,
    Info,
    Warn,
    Error,
    Assert,
    Suppress,
}
