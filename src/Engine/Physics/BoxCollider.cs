namespace Engine;

/// <summary>A box.</summary>
public sealed class BoxCollider : Collider;
