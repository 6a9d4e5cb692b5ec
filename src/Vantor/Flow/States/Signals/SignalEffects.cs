namespace Vantor;

/// <summary>Raises channels when it is applied.</summary>
public sealed class EventSignalInstantEffect : EffectState
{
    [Serialized]
    private List<EventSignalContainer> _eventSignals = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        foreach (var channel in _eventSignals)
            channel.Raise();
    }
}

/// <summary>Raises channels with the effect's applier, source, target and position.</summary>
public sealed class InteractionEventSignalInstantEffect : PositionalEffectState
{
    [Serialized]
    private List<MainToMainEventSignalContainer> _eventSignals = [];

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        foreach (var channel in _eventSignals)
            channel.Raise(new MainToMainInteractionArgs(Actor, Source, Target, PositionalEffectData));
    }
}
