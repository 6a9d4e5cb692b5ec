namespace Vantor;

/// <summary>Begins all actors in a group on enter and stops them on exit.</summary>
public sealed class ActorGroupActivationState : MonoStateComponent
{
    [Serialized]
    private ActorGroupCVK _actorGroupCVK;

    private IVariable<ActorGroup>? _actorGroup;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _actorGroup = _actorGroupCVK.Get(VariableBlackboard);
        _actorGroup?.Value.ForEach(static actor =>
        {
            actor.InitializeIfNot();
            actor.Begin();
        });
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _actorGroup?.Value.ForEach(static actor => actor.Stop());
    }
}
