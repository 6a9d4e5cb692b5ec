namespace Vantor;

/// <summary>Finishes for an actor. It stands where the lens would change, and changes nothing.</summary>
public sealed class OnEnterSetChromaticState : MonoStateComponent
{
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        FinishIfNot();
    }
}
