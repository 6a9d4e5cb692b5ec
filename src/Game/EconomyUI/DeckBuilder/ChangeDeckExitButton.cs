namespace Game;

/// <summary>Lets the builder's exit button pulse.</summary>
public sealed class ChangeDeckExitButton : Component
{
    [Serialized]
    private Animator Animator;

    public void DoScaleUp() => Animator.SetBool("DoScale", true);

    public void StopScaleUp() => Animator.SetBool("DoScale", false);
}
