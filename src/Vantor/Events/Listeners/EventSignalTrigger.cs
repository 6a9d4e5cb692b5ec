namespace Vantor;

/// <summary>A listener that also remembers a raise until somebody uses it up.</summary>
public sealed class EventSignalTrigger : EventSignalListener
{
    /// <summary>Whether a raise waits to be used; reading leaves it.</summary>
    public bool Triggered { get; private set; }

    /// <summary>Latched before the owner is called, so that conditions it evaluates there already see it.</summary>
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
