namespace Vantor;

/// <summary>Sets a trigger of an animator, and finishes.</summary>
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
