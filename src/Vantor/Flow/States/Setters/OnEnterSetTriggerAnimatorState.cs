namespace Vantor;

/// <summary>Sets an animator trigger, then finishes.</summary>
public sealed class OnEnterSetTriggerAnimatorState : MonoStateComponent
{
    [Serialized]
    private VarField<AnimatorCVK, Animator> _animator = new();

    [Serialized]
    private string _trigger = "";

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _animator.Get(VariableBlackboard);
        _animator.Value.SetTrigger(_trigger);
        FinishIfNot();
    }
}
