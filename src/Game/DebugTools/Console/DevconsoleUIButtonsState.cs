/*
 * Registers a container on enter whose two buttons raise the show and hide signals and log that
 * they did so. The container holds only the signals, so hiding and showing is up to their
 * listeners.
 */
namespace Game;

/// <summary>Adds console buttons that hide and show the game's UI.</summary>
public sealed class DevconsoleUIButtonsState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _showUI;

    [Serialized]
    private EventSignalContainer _hideUI;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        DebugConsole.AddOptionContainer(new DevconsoleUIOptionsContainer(_showUI, _hideUI));
    }
}

[DisplayName("UI")]
public sealed class DevconsoleUIOptionsContainer(EventSignalContainer showUIEvent, EventSignalContainer hideUIEvent)
{
    public bool MyUI { get; set; }

    public void ShowUI()
    {
        showUIEvent.Raise();
        Log.Info("Debugger: Show UI");
    }

    public void HideUI()
    {
        hideUIEvent.Raise();
        Log.Info("Debugger: Hide UI");
    }
}
