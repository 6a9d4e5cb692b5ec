namespace Vantor;

/// <summary>Initializes every panel, begins every panel group controller, and finishes.</summary>
public abstract class BaseBeginUIState : MonoStateComponent
{
    [Serialized]
    private ActorGroupCVK _panelControlsCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        InitializePanels();
        var controls = _panelControlsCVK.Get(VariableBlackboard)!.Value;
        controls.InitializeActors();
        controls.ForEach(static control => control.Begin());
        FinishIfNot();
    }

    protected abstract void InitializePanels();
}

public sealed class BeginUIState : BaseBeginUIState
{
    [Serialized]
    private MainBehaviourGroupCVK _allPanelsGroupCVK;

    protected override void InitializePanels() => _allPanelsGroupCVK.Get(VariableBlackboard)!.Value.InitializeMains();
}

public sealed class BeginUILinkState : BaseBeginUIState
{
    [Serialized]
    private ActorGroupCVK _allPanelsGroupCVK;

    protected override void InitializePanels() => _allPanelsGroupCVK.Get(VariableBlackboard)!.Value.InitializeActors();
}
