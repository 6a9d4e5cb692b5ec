/*
 * Fires one animator trigger when the base class has counted enough completions.
 */
namespace Drevno;

public sealed class ECListener_Animator : ECListener
{
    [Serialized]
    public Animator Animator;

    [Serialized]
    public string TriggerName = "Play";

    public override void OnTotalCompleted() => Animator.SetTrigger(TriggerName);
}
