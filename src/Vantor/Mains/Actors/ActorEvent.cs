namespace Vantor;

/// <summary>Calls authored in content that take an actor.</summary>
public class ActorEvent : EngineEvent<Actor>;
