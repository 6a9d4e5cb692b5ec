namespace Vantor;

/// <summary>Publishes the panels and the group controllers of a canvas.</summary>
public sealed class UICanvasBlackboard : CustomVariableBlackboard
{
    [Serialized]
    public MainBehaviourGroupCVK AllPanelsCVK;

    [Serialized]
    public MainBehaviourGroup AllPanels;

    [Serialized]
    public ActorGroupCVK PanelGroupControlsCVK;

    [Serialized]
    public ActorGroup PanelGroupControls;

    [Serialized]
    public GraphControllerCVK MainFlowCVK;

    [Serialized]
    public FlowGraphController? MainFlow;

    [Serialized]
    public IScriptableObjectPoolCVK ScriptableObjectPoolCVK;

    [Serialized]
    public ISceneObjectPoolKeeperCVK SceneObjectPoolCVK;

    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard() =>
        new()
        {
            [AllPanelsCVK] = AllPanelsCVK.CreateVariable(AllPanels),
            [PanelGroupControlsCVK] = PanelGroupControlsCVK.CreateVariable(PanelGroupControls),
            [MainFlowCVK] = MainFlowCVK.CreateVariable(MainFlow!),
            [ScriptableObjectPoolCVK] = ScriptableObjectPoolCVK.CreateVariable(),
            [SceneObjectPoolCVK] = SceneObjectPoolCVK.CreateVariable(),
        };
}
