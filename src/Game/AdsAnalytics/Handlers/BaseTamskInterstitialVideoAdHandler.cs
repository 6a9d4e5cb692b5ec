/*
 * Gates the shared full-screen ad handling with a boolean variable that is read anew for each
 * request; while it is false, the base class drops the request.
 */
namespace Game;

/// <summary>Shows interstitials while <see cref="InterstitialDefaultRuleState"/> allows them.</summary>
public class BaseTamskInterstitialVideoAdHandler : BaseTamskVideoAdHandler
{
    [Serialized]
    private VarField<boolCVK, bool> _shouldShowInterstitial = new();

    public IVariable<bool> ShouldShowInterstitial => _shouldShowInterstitial.Variable!;

    protected override IAdFormat Format => Services.Ads.Interstitial;

    protected override void OnActorEnter()
    {
        // Fetched before the base call, which opens the request channel whose handler reads this
        // flag.
        _shouldShowInterstitial.Get(VariableBlackboard);
        base.OnActorEnter();
    }

    protected override bool CheckShouldShow() => _shouldShowInterstitial.Value;
}
