/*
 * Funnels the three animator state callbacks into one Run method, passing the moment as a value so
 * that a subclass can compare it with the moments authored in its own data.
 */
namespace Drevno;

public enum UpdateTime
{
    OnStateEnter,
    OnStateUpdate,
    OnStateExit,
}

/// <summary>An animator state behavior that acts at authored moments.</summary>
public abstract class TimedStateBehaviour : AnimatorStateBehaviour
{
    public override void OnStateEnter(Animator animator, AnimatorState state) => Run(animator, UpdateTime.OnStateEnter);

    public override void OnStateUpdate(Animator animator, AnimatorState state) =>
        Run(animator, UpdateTime.OnStateUpdate);

    public override void OnStateExit(Animator animator, AnimatorState state) => Run(animator, UpdateTime.OnStateExit);

    protected abstract void Run(Animator animator, UpdateTime moment);
}
