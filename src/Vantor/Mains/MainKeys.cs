namespace Vantor;

public class ActorCVK : CustomVariableKey<Actor>;

public sealed class ListActorCVK : ListCustomVariableKey<Actor>;

public class StateMachineComponentCVK : CustomVariableKey<StateMachineComponent>;

public class IMainBehaviourCVK : CustomVariableKey<IMainBehaviour>;

public sealed class MainBehaviourCVK : CustomVariableKey<MainBehaviour>;

public sealed class SignalingListIMainBehaviourCVK : SignalingListCustomVariableKey<IMainBehaviour, MainBehaviour>;

public sealed class SignalingListIActorCVK : SignalingListCustomVariableKey<IActor, Actor>;

public sealed class ListHashSetIActorStateCVK : ListHashSetCustomVariableKey<IActorState>;

public sealed class ActorEventCVK : CustomVariableKey<ActorEvent>;
