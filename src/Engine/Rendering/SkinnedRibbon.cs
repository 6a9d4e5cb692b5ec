namespace Engine;

/// <summary>
/// Generates the mesh of the skinned renderer on the same object: a two-sided ribbon that hangs down a chain of bones,
/// named after the object.
/// </summary>
public sealed class SkinnedRibbon : Component
{
    [Serialized]
    private float _width = 1;

    /// <summary>Meters from one bone down to the next, at rest.</summary>
    [Serialized]
    private float _boneSpacing = 0.5f;

    /// <summary>One for each bone.</summary>
    [Serialized]
    private List<Color> _colors = [];

    protected override void WhenCreated()
    {
        base.WhenCreated();
        var rows = Enumerable.Range(0, _colors.Count).ToArray();
        var mesh = new Mesh
        {
            Name = Name,
            Weights = [.. rows.SelectMany(row => Enumerable.Repeat(new BoneWeight(row, 1), 2))],
            BindPoses = [.. rows.Select(row => Matrix4x4.CreateTranslation(0, row * _boneSpacing, 0))],
        };
        mesh.Set(
            [.. rows.SelectMany(Edge)],
            [.. rows.SkipLast(1).SelectMany(row => Quad(row * 2))],
            [.. _colors.SelectMany(color => Enumerable.Repeat(color, 2))]
        );
        GetComponent<SkinnedMeshRenderer>()!.SharedMesh = mesh;
    }

    private Vector3[] Edge(int row) =>
        [new(-_width / 2, -row * _boneSpacing, 0), new(_width / 2, -row * _boneSpacing, 0)];

    private static int[] Quad(int i) => [i, i + 1, i + 2, i + 1, i + 3, i + 2, i, i + 2, i + 1, i + 1, i + 2, i + 3];
}
