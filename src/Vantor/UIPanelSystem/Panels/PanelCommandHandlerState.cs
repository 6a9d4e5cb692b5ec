namespace Vantor;

/// <summary>Makes its panel actor handle the group commands that carry its key.</summary>
public sealed class PanelCommandHandlerState : MonoStateComponent
{
    [Serialized]
    private PanelCommandSignalContainer _openCommand;

    [Serialized]
    private PanelCommandSignalContainer _openImmediateCommand;

    [Serialized]
    private PanelCommandSignalContainer _closeCommand;

    [Serialized]
    private PanelCommandSignalContainer _closeImmediateCommand;

    private PanelActor? _panelActor;

    public UIPanelKey? PanelKey => _panelActor?.PanelKey;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _panelActor = Actor as PanelActor;
        if (_panelActor is null)
        {
            Log.Error($"{Actor.Name} is not a panel actor and cannot handle panel commands.", this);
            return;
        }
        this.Subscribe(_openCommand, (s, command) => s.PanelFor(command)?.Show());
        this.Subscribe(_openImmediateCommand, (s, command) => s.PanelFor(command)?.ImmediateShow());
        this.Subscribe(_closeCommand, (s, command) => s.PanelFor(command)?.Hide());
        this.Subscribe(_closeImmediateCommand, (s, command) => s.PanelFor(command)?.ImmediateHide());
    }

    private PanelActor? PanelFor(PanelCommandArg command) =>
        UIPanelKey.AreSame(command.PanelKey, PanelKey) ? _panelActor : null;
}
