namespace Engine;

/// <summary>The network that served an ad.</summary>
public readonly record struct AdInfo(string Network);

public readonly record struct AdReward(string Label, int Amount);

/// <summary>Why an ad was not loaded or shown.</summary>
public readonly record struct AdError(AdErrorCode Code, string Text)
{
    public override string ToString() => Text;
}

public enum AdErrorCode
{
    None,
    NotInitialized,
    NoConnection,
    NotLoaded,
    OtherOnScreen,
    Broken,
}
