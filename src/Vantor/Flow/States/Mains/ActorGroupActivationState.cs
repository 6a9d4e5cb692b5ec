namespace Vantor;

/// <summary>Runs all actors of a group while it runs.</summary>
public sealed class ActorGroupActivationState : MonoStateComponent
{
    [Serialized]
    private ActorGroupCVK _actorGroupCVK;

    private IVariable<ActorGroup>? _actorGroup;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _actorGroup = _actorGroupCVK.Get(VariableBlackboard);
        if (_actorGroup is null)
            return;
        foreach (var actor in _actorGroup.Value.Actors.ToArray())
        {
            actor.InitializeIfNot();
            actor.Begin();
        }
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        if (_actorGroup is null)
            return;
        foreach (var actor in _actorGroup.Value.Actors.ToArray())
            actor.Stop();
    }
}
