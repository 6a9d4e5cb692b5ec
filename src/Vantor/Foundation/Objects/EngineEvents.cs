namespace Vantor;

/// <summary>An authored event with a component argument.</summary>
public sealed class BehaviourEvent : EngineEvent<Component>;

public sealed class IntegerEvent : EngineEvent<int>;
