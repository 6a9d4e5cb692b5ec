namespace Engine;

/// <summary>Calls authored in content, and handlers added in code.</summary>
public sealed class EngineEvent;
