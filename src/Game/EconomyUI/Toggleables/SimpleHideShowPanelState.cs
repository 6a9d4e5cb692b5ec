namespace Game;

/// <summary>Shows its view on one channel and hides it on another.</summary>
public sealed class SimpleHideShowPanelState : ShowHideViewState
{
    [Serialized]
    private EventSignalContainer _showEvent;

    [Serialized]
    private EventSignalContainer _hideEvent;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(_showEvent, s => s.Show());
        this.Subscribe(_hideEvent, s => s.Hide());
    }
}
