namespace Engine;

/// <summary>Code that is attached to a state of an animator controller. Each animator runs a copy of its own.</summary>
public abstract class AnimatorStateBehaviour
{
    public virtual void OnStateEnter(Animator animator, AnimatorState state) { }

    /// <summary>Called once a frame while the state is the current one.</summary>
    public virtual void OnStateUpdate(Animator animator, AnimatorState state) { }

    public virtual void OnStateExit(Animator animator, AnimatorState state) { }
}
