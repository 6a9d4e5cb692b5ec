namespace Vantor;

public class ActorCVK : CustomVariableKey<Actor>;

public class IMainBehaviourCVK : CustomVariableKey<IMainBehaviour>;
