namespace Vantor;

/// <summary>A condition that is always true.</summary>
public class EmptyActorStateTransition : ActorStateTransition
{
    protected override bool OnEvaluate(IMainBehaviour actor) => true;
}
