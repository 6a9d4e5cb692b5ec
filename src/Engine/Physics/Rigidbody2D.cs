namespace Engine;

/// <summary>A body of the plane.</summary>
public sealed class Rigidbody2D : Component;
