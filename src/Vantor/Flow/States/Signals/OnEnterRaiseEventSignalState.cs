namespace Vantor;

/// <summary>Raises a channel when it is entered, and is finished.</summary>
public sealed class OnEnterRaiseEventSignalState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer? _event;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (Alive(_event))
            _event.Raise();
        else
            Log.Error($"{Name} names no channel to raise", this);
        FinishIfNot();
    }
}
