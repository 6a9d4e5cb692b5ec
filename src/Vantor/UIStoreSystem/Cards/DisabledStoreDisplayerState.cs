/*
 * Clears Interactable on the blackboard's canvas group on entry. Exit sets it to true whatever it
 * was before, using the variable found on entry, so entry must come first.
 */
namespace Vantor;

/// <summary>Keeps a card's buttons from responding while the state runs.</summary>
public sealed class DisabledStoreDisplayerState : MonoStateComponent
{
    [Serialized]
    private CanvasGroupCVK _canvasGroupCVK;

    private IVariable<CanvasGroup> _canvasGroup;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _canvasGroup = _canvasGroupCVK.Get(VariableBlackboard)!;
        _canvasGroup.Value.Interactable = false;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _canvasGroup.Value.Interactable = true;
    }
}
