/*
 * Deforms the shared mesh on the CPU. Reading DrawnMesh bakes the current bone pose into a private
 * mesh, whose vertices are already in world space, so Pose is the identity. Bake refreshes one
 * matrix per bone before it blends the vertices, since Skin reads those matrices. The point and
 * matrix arrays are kept between calls and replaced only when their counts change.
 */
namespace Engine;

/// <summary>Draws a mesh that is deformed by bones.</summary>
public sealed class SkinnedMeshRenderer : Renderer, IMeshSource
{
    [Serialized]
    private List<Transform> _bones = [];

    [Serialized]
    private Transform? _rootBone;

    private readonly Mesh _skinned = new();
    private Vector3[] _points = [];
    private Matrix4x4[] _skinMatrices = [];

    [field: Serialized]
    public Mesh? SharedMesh { get; set; }

    public Transform? RootBone
    {
        get => _rootBone;
        set => _rootBone = value;
    }

    /// <summary>A copy of the bone list, in the mesh's bone order; assign it to change the bones.</summary>
    public Transform[] Bones
    {
        get => [.. _bones];
        set => _bones = [.. value];
    }

    /// <summary>The renderer's bounds, relative to the root bone.</summary>
    [field: Serialized]
    public Bounds LocalBounds { get; set; }

    /// <summary>
    /// Derived from LocalBounds and not from the baked vertices, so reading it needs no bake.
    /// </summary>
    public override Bounds Bounds => LocalBounds.Transformed(Alive(_rootBone) ? _rootBone : Transform);

    Mesh? IMeshSource.DrawnMesh
    {
        get
        {
            if (!Alive(SharedMesh))
                return null;
            Bake(_skinned);
            return _skinned;
        }
    }

    Matrix4x4 IMeshSource.Pose => Matrix4x4.Identity;

    /// <summary>Writes the skinned mesh in its current pose, in world space, into another mesh.</summary>
    public void Bake(Mesh target)
    {
        if (!Alive(SharedMesh))
        {
            target.Clear();
            return;
        }
        var points = SharedMesh.Points;
        var weights = SharedMesh.Weights;
        // The length must match exactly, because Set takes the whole array as the mesh's points.
        if (_points.Length != points.Length)
            _points = new Vector3[points.Length];
        UpdateSkinMatrices(SharedMesh.BindPoses);
        // Vertices beyond the weight array follow the renderer's own transform rigidly.
        for (var i = 0; i < points.Length; i++)
            _points[i] = i < weights.Length ? Skin(points[i], weights[i]) : Transform.TransformPoint(points[i]);
        target.Set(_points, SharedMesh.Triangles, SharedMesh.Colors);
    }

    private void UpdateSkinMatrices(Matrix4x4[] bindPoses)
    {
        if (_skinMatrices.Length != _bones.Count)
            _skinMatrices = new Matrix4x4[_bones.Count];
        for (var i = 0; i < _skinMatrices.Length; i++)
        {
            var bone = _bones[i];
            // The bind pose comes first: it takes a point from mesh to bone space, and ToWorld
            // then places it in the world.
            _skinMatrices[i] = Alive(bone)
                ? (i < bindPoses.Length ? bindPoses[i] : Matrix4x4.Identity) * bone.ToWorld
                : Matrix4x4.Identity;
        }
    }

    private Vector3 Skin(Vector3 point, in BoneWeight influences) =>
        ApplyBone(point, influences.Bone0, influences.Weight0)
        + ApplyBone(point, influences.Bone1, influences.Weight1)
        + ApplyBone(point, influences.Bone2, influences.Weight2)
        + ApplyBone(point, influences.Bone3, influences.Weight3);

    /// <summary>
    /// Unused influences have weight 0 and are skipped; otherwise their default index 0 would refer
    /// to a real bone.
    /// </summary>
    private Vector3 ApplyBone(Vector3 point, int bone, float weight) =>
        weight > 0 && bone < _skinMatrices.Length
            ? Vector3.Transform(point, _skinMatrices[bone]) * weight
            : Vector3.Zero;
}
