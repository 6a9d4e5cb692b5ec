namespace Vantor;

/// <summary>Publishes a panel's canvas group and main parent.</summary>
public sealed class UIPanelBlackboard : CustomVariableBlackboard
{
    [Serialized]
    public CanvasGroupCVK PanelCanvasGroupCVK;

    [Serialized]
    public CanvasGroup PanelCanvasGroup;

    [Serialized]
    public SceneObjectCVK PanelMainParentCVK;

    [Serialized]
    public SceneObject PanelMainParent;

    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard() =>
        new()
        {
            [PanelCanvasGroupCVK] = PanelCanvasGroupCVK.CreateVariable(PanelCanvasGroup),
            [PanelMainParentCVK] = PanelMainParentCVK.CreateVariable(PanelMainParent),
        };
}
