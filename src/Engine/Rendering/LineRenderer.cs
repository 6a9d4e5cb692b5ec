namespace Engine;

/// <summary>A line through points.</summary>
public sealed class LineRenderer : Renderer;
