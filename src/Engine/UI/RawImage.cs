namespace Engine;

/// <summary>Shows a texture.</summary>
public sealed class RawImage : Component;
