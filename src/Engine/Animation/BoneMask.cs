namespace Engine;

/// <summary>The parts that a layer may animate: the listed ones and their descendants.</summary>
public sealed class BoneMask : DataAsset
{
    /// <summary>Names or paths, such as "Spine"; empty for all parts.</summary>
    [Serialized]
    private List<string> _parts = [];

    private readonly Dictionary<string, bool> _cache = [];

    public static BoneMask Of(params string[] parts) => new() { _parts = [.. parts] };

    public bool Covers(string path)
    {
        if (_parts.Count == 0)
            return true;
        if (!_cache.TryGetValue(path, out var covered))
            _cache.Add(path, covered = HasPartIn($"/{path}/"));
        return covered;
    }

    private bool HasPartIn(string path) => _parts.Exists(part => path.Contains($"/{part}/", StringComparison.Ordinal));
}
