/*
 * Opens one dialog per ad unit from a shared template and remembers it in _shown until Hide
 * destroys it.
 */
namespace Engine;

/// <summary>Ads that remain on screen until they are hidden, such as banners.</summary>
internal sealed class LocalBannerAds(string template) : LocalAdFormat
{
    private readonly Dictionary<string, ServiceDialog> _shown = [];

    public override void Show(string adUnit)
    {
        // An entry can outlast its dialog if that is destroyed elsewhere, so only a live one
        // counts as shown; a dead one is replaced below.
        if (_shown.TryGetValue(adUnit, out var view) && EngineObject.Alive(view))
            return;
        if (ServiceDialog.Open(template) is not { } opened)
            return;
        _shown[adUnit] = opened;
        opened.GetComponentInChildren<Button>()?.OnClick.AddListener(() => RaiseClicked(adUnit));
    }

    public override void Hide(string adUnit)
    {
        if (_shown.Remove(adUnit, out var view) && EngineObject.Alive(view))
            EngineObject.Destroy(view.SceneObject);
    }

    public override void Unload(string adUnit)
    {
        Hide(adUnit);
        base.Unload(adUnit);
    }
}
