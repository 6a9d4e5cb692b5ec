/*
 * Installs the current UI panel as a variable on whichever blackboard is passed to ApplyOverrides.
 */
namespace Game;

public sealed class BaseUIBlackboardVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<UIPanelKeyCVK, UIPanelKey> _currentPanel = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        _currentPanel.InstallVariableTo(blackboard);
}
