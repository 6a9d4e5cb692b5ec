namespace Engine.Desktop;

/// <summary>The opaque parts of a pass, after occlusion culling.</summary>
internal sealed class OpaqueBatch
{
    /// <summary>The parts in view; fill it before calling <see cref="Cull"/>.</summary>
    public PartList Parts { get; } = new();

    /// <summary>The parts that are drawn whole.</summary>
    public PartBatch Boxes { get; } = new();

    /// <summary>The visible pieces of all other parts.</summary>
    public TriangleBatch Pieces { get; } = new(capacity: 8192);

    public OcclusionCuller Culler { get; } = new();

    public void Cull(Camera camera)
    {
        Boxes.Parts.Clear();
        Pieces.Vertices.Clear();
        Culler.Cull(camera, Parts.Parts, Boxes.Parts, Pieces.Vertices);
        Boxes.Upload();
        Pieces.Upload();
    }
}
