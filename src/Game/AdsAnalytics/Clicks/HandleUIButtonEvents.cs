/*
 * Receives what UIEventButton publishes: the signal says that a click happened, and the shared
 * variable says which button it was.
 */
namespace Game;

/// <summary>Turns each tracked click into a design event.</summary>
public sealed class HandleUIButtonEvents : ListeningApplicationBehaviour
{
    [Serialized]
    private VarField<UIButtonClickEventCVK, UIButtonClickEvent> uiButtonClickEventData = new();

    [Serialized]
    private EventSignalContainer EventSignal;

    [Serialized]
    private VarField<intCVK, int> LevelIndexVariable = new();

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        uiButtonClickEventData.Get(null);
        LevelIndexVariable.Get(null);
        Listen(EventSignal, Send);
    }

    /// <summary>
    /// Relies on the variable being written before the signal is raised. A click made without a
    /// network is dropped, not queued.
    /// </summary>
    private void Send()
    {
        if (Services.Network.IsReachable)
            Services.Analytics.Send(uiButtonClickEventData.Value.GetEventName(LevelIndexVariable.Value + 1));
    }
}
