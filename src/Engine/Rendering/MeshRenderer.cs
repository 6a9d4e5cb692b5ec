namespace Engine;

/// <summary>Draws a generated mesh at its transform.</summary>
public sealed class MeshRenderer : Renderer, IMeshSource
{
    [field: Serialized]
    public Mesh? Mesh { get; set; }

    public override Bounds Bounds =>
        Alive(Mesh) ? Mesh.Bounds.Transformed(Transform) : new Bounds(Transform.Position, Vector3.Zero);

    Mesh? IMeshSource.DrawnMesh => Alive(Mesh) ? Mesh : null;

    Matrix4x4 IMeshSource.Pose =>
        Matrix4x4.CreateScale(Transform.LossyScale)
        * Matrix4x4.CreateFromQuaternion(Transform.Rotation)
        * Matrix4x4.CreateTranslation(Transform.Position);
}

/// <summary>A renderer that draws triangles of its own besides the rounded parts.</summary>
internal interface IMeshSource
{
    Mesh? DrawnMesh { get; }

    Matrix4x4 Pose { get; }
}
