using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>An attribution event with one token per platform. A desktop counts as Android.</summary>
public abstract class AttriboEventSetup
{
    /// <summary>A label for authors.</summary>
    [Serialized]
    public string EventName = "";

    [Serialized]
    private string _androidToken = "";

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private string _iosToken = "";

    public string EventToken => _androidToken;
}

public sealed class AttriboAdTrackingCountEventSetup : AttriboEventSetup
{
    [Serialized]
    public int AdCount;
}

public sealed class AttriboRetentionEventSetup : AttriboEventSetup
{
    /// <summary>Days since the first launch.</summary>
    [Serialized]
    public int Day;
}
