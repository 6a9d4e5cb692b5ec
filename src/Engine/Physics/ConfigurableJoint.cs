namespace Engine;

/// <summary>Limits each axis by itself.</summary>
public sealed class ConfigurableJoint : Joint;
