namespace Engine;

/// <summary>Learns which advertisement brought a player, and hears of the few events that say whether it was worth it.</summary>
public interface IAttribution
{
    bool IsStarted { get; }

    void Start(AttributionSettings settings);

    /// <summary>An event by the token that the service has issued for it; no log line holds a whole token.</summary>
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
