namespace Engine;

/// <summary>A shape that others can touch.</summary>
public abstract class Collider : Component;
