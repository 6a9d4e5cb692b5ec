namespace Game;

/// <summary>A placeholder in the mind's state tree; it has no behavior.</summary>
public sealed class PlayerAutoExhaleAndInhaleMind : MonoStateComponent;

/// <summary>A placeholder in a host's state tree; it has no behavior.</summary>
public sealed class RQHostCanBeKilledOnEnterState : MonoStateComponent;
