/*
 * Binds the generic blackboard key and value overrider types to actors, mains, state machine
 * components and actor events. Most declarations only fix type arguments and inherit their
 * behavior; ActorCVK adds a lookup by interface, and ActorListVBO implements its overrider members
 * itself.
 */
namespace Vantor;

public class ActorCVK : CustomVariableKey<Actor>
{
    /// <summary>
    /// Returns the actor stored under this key, for callers that depend only on <see cref="IActor"/>.
    /// </summary>
    public IActor? Find(IVariableBlackboard? blackboard) => Get(blackboard)?.Value;
}

public sealed class ListActorCVK : ListCustomVariableKey<Actor>;

public class StateMachineComponentCVK : CustomVariableKey<StateMachineComponent>;

public sealed class MainBehaviourCVK : CustomVariableKey<MainBehaviour>;

public sealed class SignalingListIMainBehaviourCVK : SignalingListCustomVariableKey<IMainBehaviour, MainBehaviour>;

public sealed class SignalingListIActorCVK : SignalingListCustomVariableKey<IActor, Actor>;

public sealed class ActorEventCVK : CustomVariableKey<ActorEvent>;

public sealed class ActorVBO : GenericSingularVBO<ActorCVK, Actor>;

public sealed class ActorEventVBO : GenericSingularVBO<ActorEventCVK, ActorEvent>;

public sealed class IMainBehaviourVBO : GenericSingularVBO<IMainBehaviourCVK, IMainBehaviour>;

/// <summary>
/// Supplies a serialized list of actors as the value for a list key.
/// </summary>
public sealed class ActorListVBO : ValueOverrider
{
    [Serialized]
    private List<Actor> _list = [];

    [Serialized]
    private ListActorCVK? _actorCVK;

    /// <summary>
    /// Null until a key is assigned.
    /// </summary>
    protected override CustomVariableKey? Key => _actorCVK;

    /// <summary>
    /// Returns the serialized list itself, not a copy, so changes made through the returned
    /// reference also change this overrider.
    /// </summary>
    protected override object Value => _list;
}
