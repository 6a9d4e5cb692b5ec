/*
 * Counts enabled banners in a static field, so that IsShown holds until the last one is disabled;
 * Runtime.OnReset sets the count back to zero.
 */
namespace Engine;

/// <summary>The banner at the bottom of the screen.</summary>
public sealed class BannerView : ServiceDialog
{
    private static int _count;

    static BannerView() => Runtime.OnReset(() => _count = 0);

    public static bool IsShown => _count > 0;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _count++;
    }

    protected override void WhenDisabled()
    {
        _count--;
        base.WhenDisabled();
    }
}
