namespace Engine;

/// <summary>Draws a mesh whose points follow bones.</summary>
public sealed class SkinnedMeshRenderer : Renderer, IMeshSource
{
    [Serialized]
    private List<Transform> _bones = [];

    [Serialized]
    private Transform? _rootBone;

    private readonly Mesh _bent = new();
    private Vector3[] _points = [];
    private Matrix4x4[] _moves = [];

    [field: Serialized]
    public Mesh? SharedMesh { get; set; }

    public Transform? RootBone
    {
        get => _rootBone;
        set => _rootBone = value;
    }

    /// <summary>A copy of the list of bones, in the order in which the mesh numbers them; set it to change them.</summary>
    public Transform[] Bones
    {
        get => [.. _bones];
        set => _bones = [.. value];
    }

    /// <summary>The box around the root bone that counts as the renderer's size.</summary>
    [field: Serialized]
    public Bounds LocalBounds { get; set; }

    public override Bounds Bounds => LocalBounds.Transformed(Alive(_rootBone) ? _rootBone : Transform);

    Mesh? IMeshSource.DrawnMesh
    {
        get
        {
            if (!Alive(SharedMesh))
                return null;
            Bake(_bent);
            return _bent;
        }
    }

    Matrix4x4 IMeshSource.Pose => Matrix4x4.Identity;

    /// <summary>Writes the mesh in its bones' present pose, in world space, into another one.</summary>
    public void Bake(Mesh into)
    {
        if (!Alive(SharedMesh))
        {
            into.Clear();
            return;
        }
        var points = SharedMesh.Points;
        var weights = SharedMesh.Weights;
        if (_points.Length != points.Length)
            _points = new Vector3[points.Length];
        FindMoves(SharedMesh.BindPoses);
        for (var i = 0; i < points.Length; i++)
            _points[i] = i < weights.Length ? Bend(points[i], weights[i]) : Transform.TransformPoint(points[i]);
        into.Set(_points, SharedMesh.Triangles, SharedMesh.Colors);
    }

    private void FindMoves(Matrix4x4[] bindPoses)
    {
        if (_moves.Length != _bones.Count)
            _moves = new Matrix4x4[_bones.Count];
        for (var i = 0; i < _moves.Length; i++)
        {
            var bone = _bones[i];
            _moves[i] = Alive(bone)
                ? (i < bindPoses.Length ? bindPoses[i] : Matrix4x4.Identity) * bone.ToWorld
                : Matrix4x4.Identity;
        }
    }

    private Vector3 Bend(Vector3 point, in BoneWeight by) =>
        Move(point, by.Bone0, by.Weight0)
        + Move(point, by.Bone1, by.Weight1)
        + Move(point, by.Bone2, by.Weight2)
        + Move(point, by.Bone3, by.Weight3);

    private Vector3 Move(Vector3 point, int bone, float weight) =>
        weight > 0 && bone < _moves.Length ? Vector3.Transform(point, _moves[bone]) * weight : Vector3.Zero;
}
