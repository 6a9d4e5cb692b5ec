/*
 * Finds the group through the blackboard on entry, and does nothing if the lookup gives null.
 */
namespace Vantor;

/// <summary>Initializes every actor of a group.</summary>
public sealed class InitializeActorsOnEnterState : MonoStateComponent
{
    [Serialized]
    private ActorGroupCVK _actorGroupCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _actorGroupCVK.Get(VariableBlackboard)?.Value.InitializeActors();
    }
}
