namespace Engine;

/// <summary>Something to press.</summary>
public sealed class Button : Component;
