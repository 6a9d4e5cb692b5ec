namespace Vantor;

/// <summary>An authored event that carries a component.</summary>
public sealed class BehaviourEvent : EngineEvent<Component>;

public sealed class IntegerEvent : EngineEvent<int>;
