namespace Vantor;

/// <summary>Always holds.</summary>
public class EmptyActorStateTransition : ActorStateTransition
{
    protected override bool OnEvaluate(IMainBehaviour actor) => true;
}
