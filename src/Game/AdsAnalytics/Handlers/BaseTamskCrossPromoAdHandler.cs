namespace Game;

/// <summary>Shows and hides the promotion for another game.</summary>
public class BaseTamskCrossPromoAdHandler : HideableAdHandler
{
    protected override IAdFormat Format => Services.Ads.CrossPromotion;

    public void TestHideAd() => OnRequestHideAd(new() { Placement = "TestHideAd", RequestTag = "TestHideAdTag" });
}
