namespace Engine;

/// <summary>A generated shape: points and the triangles between them.</summary>
/// <remarks>A triangle a, b, c shows the side to which (b - a) × (c - a) points.</remarks>
public sealed class Mesh : EngineObject
{
    private ArraySegment<Vector3> _points = ArraySegment<Vector3>.Empty;
    private ArraySegment<int> _triangles = ArraySegment<int>.Empty;
    private ArraySegment<Color> _colors = ArraySegment<Color>.Empty;

    public Bounds Bounds { get; private set; }

    public ReadOnlySpan<Vector3> Points => _points;

    /// <summary>Three indices of points each.</summary>
    public ReadOnlySpan<int> Triangles => _triangles;

    /// <summary>One for each point, or none at all.</summary>
    public ReadOnlySpan<Color> Colors => _colors;

    /// <summary>The bones that move each point; empty for a stiff mesh.</summary>
    public BoneWeight[] Weights { get; set; } = [];

    /// <summary>For each bone, what turns a point of the mesh into the bone's space at rest.</summary>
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

/// <summary>Up to four bones that move a point; the weights add up to 1.</summary>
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
