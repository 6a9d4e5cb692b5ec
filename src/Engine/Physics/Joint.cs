namespace Engine;

/// <summary>Ties two bodies together.</summary>
public abstract class Joint : Component;
