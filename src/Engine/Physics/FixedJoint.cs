namespace Engine;

/// <summary>Lets nothing move.</summary>
public sealed class FixedJoint : Joint;
