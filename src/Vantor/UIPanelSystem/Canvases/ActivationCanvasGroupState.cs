namespace Vantor;

/// <summary>Makes a canvas group block raycasts while the state runs.</summary>
public sealed class ActivationCanvasGroupState : MonoStateComponent
{
    [Serialized]
    private CanvasGroupCVK _canvasGroupCVK;

    private IVariable<CanvasGroup> _canvasGroup;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _canvasGroup = _canvasGroupCVK.Get(VariableBlackboard)!;
        _canvasGroup.Value.BlocksRaycasts = true;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _canvasGroup.Value.BlocksRaycasts = false;
    }
}
