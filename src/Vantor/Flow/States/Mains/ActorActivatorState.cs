namespace Vantor;

/// <summary>Begins an actor on enter and stops it on exit.</summary>
public sealed class ActorActivatorState : MonoStateComponent
{
    [Serialized]
    private ActorCVK _actorCVK;

    private IVariable<Actor>? _actor;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _actor = _actorCVK.Get(VariableBlackboard);
        _actor?.Value.Begin();
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _actor?.Value.Stop();
    }
}
