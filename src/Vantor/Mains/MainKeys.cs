namespace Vantor;

public class ActorCVK : CustomVariableKey<Actor>;

public sealed class ListActorCVK : ListCustomVariableKey<Actor>;

public class IMainBehaviourCVK : CustomVariableKey<IMainBehaviour>;
