namespace Vantor;

/// <summary>Reports a phase of its panel actor on a group's event channels.</summary>
public sealed class PanelEventSenderState : MonoStateComponent
{
    [Serialized]
    private PanelEventSignalContainer? _enterEvent;

    [Serialized]
    private PanelEventSignalContainer? _exitEvent;

    public UIPanelKey? PanelKey => (Actor as PanelActor)?.PanelKey;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        if (!Actor.IsBeingDestroyed)
            _enterEvent?.Raise(new(Actor, PanelKey));
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _exitEvent?.Raise(new(Actor, PanelKey));
    }
}
