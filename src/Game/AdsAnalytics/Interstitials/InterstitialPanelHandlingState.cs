/*
 * Subscribes to two ad event channels on entry, so that one shows the inherited view and the other
 * hides it, whatever the event arguments say.
 */
namespace Game;

/// <summary>Covers the screen between two ad events.</summary>
public sealed class InterstitialPanelHandlingState : ShowHideViewState
{
    [Serialized]
    private AdEventSignalContainer _showEvent;

    [Serialized]
    private AdEventSignalContainer _hideEvent;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(_showEvent, (s, _) => s.Show());
        this.Subscribe(_hideEvent, (s, _) => s.Hide());
    }
}
