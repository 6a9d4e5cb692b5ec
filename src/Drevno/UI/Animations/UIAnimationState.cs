namespace Drevno.UI;

/// <summary>Reports the end of a <see cref="UIAnimator"/>'s hide once its state's length has passed in real time.</summary>
public sealed class UIAnimationState : AnimatorStateBehaviour
{
    private UIAnimator? _waiting;
    private float _remaining;

    public override void OnStateEnter(Animator animator, AnimatorState state)
    {
        _waiting = animator.GetComponent<UIAnimatable>() is { HasAnimator: true } element
            ? element.animatorAnimation
            : null;
        _remaining = state.Length;
    }

    public override void OnStateUpdate(Animator animator, AnimatorState state)
    {
        if (_waiting is not { } animation || (_remaining -= Time.UnscaledDelta) >= 0)
            return;
        _waiting = null;
        animation.OnHide();
    }
}
