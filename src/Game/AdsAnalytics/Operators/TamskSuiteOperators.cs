namespace Game;

// Operators for the publisher's suite, which serves no ads.

public sealed class TamskSuiteBannerOperator : BannerOperator;

public sealed class TamskSuiteInterstitialOperator : AdOperator
{
    public override void ExecuteLoad() => WarnIfLoaded(Services.Ads.Interstitial, "interstitial");
}

public sealed class TamskSuiteRewardedOperator : AdOperator
{
    public override void ExecuteLoad() => WarnIfLoaded(Services.Ads.Rewarded, "rewarded");
}
