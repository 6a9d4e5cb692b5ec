namespace Vantor;

/// <summary>A listener that also latches a raise until it is consumed.</summary>
public sealed class EventSignalTrigger : EventSignalListener
{
    /// <summary>Whether an unconsumed raise is pending. Reading does not consume it.</summary>
    public bool Triggered { get; private set; }

    /// <summary>
    /// Latches before calling the owner, so that conditions evaluated in the callback see the trigger.
    /// </summary>
    public override void OnInvoke()
    {
        Triggered = true;
        base.OnInvoke();
    }

    public bool GetAndUseTrigger()
    {
        var triggered = Triggered;
        Triggered = false;
        return triggered;
    }
}
