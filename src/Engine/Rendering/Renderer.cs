namespace Engine;

/// <summary>Something that is drawn.</summary>
public abstract class Renderer : Component;
