namespace Vantor;

/// <summary>Permanently adds the panels of a local group to another group.</summary>
public sealed class PanelGroupLinkingState : MonoStateComponent
{
    [Serialized]
    private VarField<MainBehaviourGroupCVK, MainBehaviourGroup> _targetPanelGroup = new();

    [Serialized]
    private VarField<MainBehaviourGroupCVK, MainBehaviourGroup> _localPanelGroup = new();

    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _targetPanelGroup.Get(VariableBlackboard);
        _localPanelGroup.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _localPanelGroup.Value.ForEach(panel =>
        {
            panel.InitializeIfNot();
            _targetPanelGroup.Value.AddMain(panel);
        });
    }
}
