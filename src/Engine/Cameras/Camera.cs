namespace Engine;

/// <summary>Sees the scene.</summary>
public sealed class Camera : Component;
