/*
 * Replaces the loading, showing and readiness steps of two video handlers so that no call reaches
 * an ad operator from them.
 */
namespace Game;

/// <summary>A handler for the publisher's kit, which serves no ads.</summary>
public sealed class TamskKitInterstitialVideoAdHandler : BaseTamskInterstitialVideoAdHandler
{
    protected override bool GetIsReadyFromQuellnet() => false;

    protected override void ExecuteLoad() => Log.Error("Not implemented!", this);

    /// <summary>
    /// Leaves out the base call, which would set IsBeingDisplayed; with no ad shown, no hidden
    /// callback would follow to clear it.
    /// </summary>
    protected override void OnRequestShowAd(AdRequestArgs args, Dictionary<string, object>? data) { }
}

/// <inheritdoc cref="TamskKitInterstitialVideoAdHandler"/>
public sealed class TamskKitRewardedAdHandler : BaseTamskRewardedVideoAdHandler
{
    protected override bool GetIsReadyFromQuellnet()
    {
        Log.Error("NOT IMPLEMENTED", this);
        return false;
    }

    protected override void ExecuteLoad() => Log.Error("NOT IMPLEMENTED", this);

    protected override void OnRequestShowAd(AdRequestArgs args, Dictionary<string, object>? data) { }
}
