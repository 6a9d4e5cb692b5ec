namespace Engine;

/// <summary>Sends out small shapes that fade.</summary>
public sealed class ParticleSystem : Component;
