namespace Vantor;

/// <summary>An authored event with an actor argument.</summary>
public class ActorEvent : EngineEvent<Actor>;
