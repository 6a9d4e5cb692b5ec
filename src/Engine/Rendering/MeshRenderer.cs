namespace Engine;

/// <summary>Draws a generated mesh at its transform.</summary>
public sealed class MeshRenderer : Renderer, IMeshSource
{
    [field: Serialized]
    public Mesh? Mesh { get; set; }

    public override Bounds Bounds =>
        Alive(Mesh) ? Mesh.Bounds.Transformed(Transform) : new Bounds(Transform.Position, Vector3.Zero);

    Mesh? IMeshSource.DrawnMesh => Alive(Mesh) ? Mesh : null;

    Matrix4x4 IMeshSource.Pose => Transform.ToWorld;
}

/// <summary>A renderer that supplies a triangle mesh to draw.</summary>
internal interface IMeshSource
{
    Mesh? DrawnMesh { get; }

    Matrix4x4 Pose { get; }
}
