namespace Engine;

/// <summary>Lets physics move the object.</summary>
public sealed class Rigidbody : Component;
