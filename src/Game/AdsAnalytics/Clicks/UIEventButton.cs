/*
 * Listens to the button and, outside the cooldown, writes its name to a shared variable and raises
 * a signal.
 */
namespace Game;

/// <summary>Publishes the clicks of the button on its object for <see cref="HandleUIButtonEvents"/>.</summary>
public sealed class UIEventButton : DirezizApplicationBehaviour, IClickReport
{
    [Serialized]
    private string buttonName = "Button_";

    /// <summary>Seconds of game time in which further clicks are not reported.</summary>
    [Serialized]
    private float eventCooldown;

    [Serialized]
    private VarField<UIButtonClickEventCVK, UIButtonClickEvent> eventVariable = new();

    [Serialized]
    private EventSignalContainer uiButtonEventSignal;

    private double lastEventFiredTime;
    private Button? assignedButton;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        // The cooldown also runs from preparation: prepared at 10 with a cooldown of 2, the button
        // reports nothing up to and including 12.
        lastEventFiredTime = Time.Now;
        // Comparing with true also covers a missing blackboard. The early return leaves the button
        // without a listener, so its clicks are not reported.
        if (
            eventVariable.IsGlobal
            && GlobalBlackboardKeeper.Get(eventVariable.BlackboardKey!)?.HasKey(eventVariable.Key!, true) != true
        )
        {
            Log.Info("Variable do not exist globally, if you are aware of this, ignore this massage");
            return;
        }
        eventVariable.Get(null);
        // The null check keeps a repeated preparation from adding a second listener.
        if (assignedButton is null && TryGetComponent(out assignedButton))
            assignedButton.OnClick.AddListener(OnClick);
    }

    private void OnClick()
    {
        if (!Enabled || Time.Now - lastEventFiredTime <= eventCooldown)
            return;
        lastEventFiredTime = Time.Now;
        // Written before the signal, because the receiver reads it on arrival.
        eventVariable.Value = new(buttonName);
        uiButtonEventSignal.Raise();
    }
}
