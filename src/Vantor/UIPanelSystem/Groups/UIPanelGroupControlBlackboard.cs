namespace Vantor;

/// <summary>The variables in which a <see cref="PanelGroupControlState"/> keeps track of its panels.</summary>
public sealed class UIPanelGroupControlBlackboard : CustomVariableBlackboard
{
    [Serialized]
    private VariableCreateField<UIPanelKeyCVK, UIPanelKey> _previousPanel = new();

    [Serialized]
    private VariableCreateField<MainBehaviourGroupCVK, MainBehaviourGroup> _panelGroup = new();

    [Serialized]
    public UIPanelKeyCVK VisiblePanelCVK;

    [Serialized]
    public UIPanelKeyCVK HidingPanelCVK;

    [Serialized]
    public UIPanelKeyCVK WaitingNormalOpenPanelCVK;

    [Serialized]
    public UIPanelKeyCVK WaitingImmediateOpenPanelCVK;

    [Serialized]
    public UIPanelKeyCVK AppearingPanelCVK;

    [Serialized]
    public UIPanelKeyCVK InitialPanelCVK;

    /// <summary>Opened immediately whenever the group begins.</summary>
    [Serialized]
    public UIPanelKey? InitialPanel;

    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard()
    {
        Dictionary<IVariableKeyProvider, IVariable> variables = [];
        if (Alive(_previousPanel.Key))
            variables[_previousPanel.Key] = _previousPanel.CreateVariable();
        variables[VisiblePanelCVK] = VisiblePanelCVK.CreateVariable();
        variables[HidingPanelCVK] = HidingPanelCVK.CreateVariable();
        variables[WaitingNormalOpenPanelCVK] = WaitingNormalOpenPanelCVK.CreateVariable();
        variables[WaitingImmediateOpenPanelCVK] = WaitingImmediateOpenPanelCVK.CreateVariable();
        variables[AppearingPanelCVK] = AppearingPanelCVK.CreateVariable();
        variables[InitialPanelCVK] = InitialPanelCVK.CreateVariable(InitialPanel!);
        if (Alive(_panelGroup.Key))
            variables[_panelGroup.Key] = _panelGroup.CreateVariable();
        return variables;
    }
}
