namespace Engine;

/// <summary>A generated triangle mesh.</summary>
/// <remarks>The front face of a triangle a, b, c is the side that (b - a) × (c - a) points to.</remarks>
public sealed class Mesh : EngineObject
{
    private ArraySegment<Vector3> _points = ArraySegment<Vector3>.Empty;
    private ArraySegment<int> _triangles = ArraySegment<int>.Empty;
    private ArraySegment<Color> _colors = ArraySegment<Color>.Empty;

    public Bounds Bounds { get; private set; }

    public ReadOnlySpan<Vector3> Points => _points;

    /// <summary>Three vertex indices per triangle.</summary>
    public ReadOnlySpan<int> Triangles => _triangles;

    /// <summary>One color per vertex, or empty.</summary>
    public ReadOnlySpan<Color> Colors => _colors;

    /// <summary>The bone weights of each vertex; empty for an unskinned mesh.</summary>
    public BoneWeight[] Weights { get; set; } = [];

    /// <summary>Each bone's matrix from mesh space to bone space in the rest pose.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    internal int Version { get; private set; }

    public void Set(ReadOnlySpan<Vector3> points, ReadOnlySpan<int> triangles, ReadOnlySpan<Color> colors = default)
    {
        Fill(ref _points, points);
        Fill(ref _triangles, triangles);
        Fill(ref _colors, colors.Length == points.Length ? colors : default);
        Version++;
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var point in points)
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        Bounds = points.Length == 0 ? default : Bounds.FromMinMax(min, max);
    }

    public void Clear() => Set([], []);

    /// <summary>Reuses the array, so that a mesh whose size varies from frame to frame doesn't allocate.</summary>
    private static void Fill<T>(ref ArraySegment<T> target, ReadOnlySpan<T> source)
    {
        var array = target.Array!;
        if (array.Length < source.Length)
            array = new T[Math.Max(source.Length, array.Length * 2)];
        target = new ArraySegment<T>(array, 0, source.Length);
        source.CopyTo(target);
    }
}

/// <summary>Up to four bones that influence a vertex; the weights sum to 1.</summary>
public readonly record struct BoneWeight(
    int Bone0,
    float Weight0,
    int Bone1 = 0,
    float Weight1 = 0,
    int Bone2 = 0,
    float Weight2 = 0,
    int Bone3 = 0,
    float Weight3 = 0
);
