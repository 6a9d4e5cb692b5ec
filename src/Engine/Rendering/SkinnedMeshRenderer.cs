namespace Engine;

/// <summary>A mesh that bones bend.</summary>
public sealed class SkinnedMeshRenderer : Renderer;
