namespace Engine;

/// <summary>Plays the clips of a controller on the object's children.</summary>
public sealed class Animator : Component;
