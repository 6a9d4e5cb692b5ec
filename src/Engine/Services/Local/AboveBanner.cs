namespace Engine;

/// <summary>Moves a bottom-anchored rect up while a banner is showing.</summary>
[RequiresRectTransform]
public sealed class AboveBanner : Component, IFrameTick
{
    private static readonly Vector2 Rise = new(0, 72);
    private bool _isRaised;

    public void FrameTick()
    {
        if (_isRaised == BannerView.IsShown)
            return;
        _isRaised = BannerView.IsShown;
        ((RectTransform)Transform).AnchoredPosition += _isRaised ? Rise : -Rise;
    }
}
