namespace Vantor;

/// <summary>Placeholder for a chromatic aberration change. It only finishes, when entered for an actor.</summary>
public sealed class OnEnterSetChromaticState : MonoStateComponent
{
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        FinishIfNot();
    }
}
