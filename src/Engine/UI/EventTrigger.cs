namespace Engine;

/// <summary>Calls what was authored for each pointer event.</summary>
public sealed class EventTrigger : Component;
