namespace Vantor;

/// <summary>Raises a channel on enter, then finishes.</summary>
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
            Log.Error($"{Name} has no channel to raise", this);
        FinishIfNot();
    }
}
