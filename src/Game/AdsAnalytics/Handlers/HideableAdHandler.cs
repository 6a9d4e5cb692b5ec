namespace Game;

/// <summary>A handler of a format that stays on screen until a hide request arrives.</summary>
public abstract class HideableAdHandler : BaseTamskAdHandler
{
    [Serialized]
    private AdRequestSignalContainer _requestHideAd;

    protected override void OnActorEnter()
    {
        this.Subscribe(_requestHideAd, (s, args) => s.OnRequestHideAd(args));
        base.OnActorEnter();
    }

    protected virtual void OnRequestHideAd(AdRequestArgs args) => AdOperator.RequestHide(args, null);
}
