using System.Runtime.CompilerServices;

namespace Engine.Desktop;

/// <summary>Caches generated meshes on the GPU and uploads them again when they change.</summary>
internal sealed class MeshBuffers
{
    private readonly ConditionalWeakTable<Engine.Mesh, Buffers> _cache = [];
    private readonly List<Buffers> _all = [];

    /// <summary>The number of vertex arrays on the GPU.</summary>
    public int Count => _all.Count;

    /// <summary>Draws with the currently bound shader.</summary>
    public void Draw(Engine.Mesh mesh)
    {
        if (!_cache.TryGetValue(mesh, out var buffers))
            buffers = Claim(mesh);
        if (buffers.Version != mesh.Version)
            buffers.Send(mesh);
        buffers.Triangles.Draw();
    }

    /// <summary>Reuses the buffers of a garbage-collected mesh, which the collector cannot free on the GPU.</summary>
    private Buffers Claim(Engine.Mesh mesh)
    {
        if (_all.Find(static buffers => buffers.IsOrphaned) is not { } claimed)
            _all.Add(claimed = new Buffers());
        claimed.AssignTo(mesh);
        _cache.Add(mesh, claimed);
        return claimed;
    }

    private sealed class Buffers
    {
        private readonly WeakReference<Engine.Mesh?> _owner = new(null);

        public TriangleBatch Triangles { get; } = new();

        public int Version { get; private set; } = -1;

        public bool IsOrphaned => !_owner.TryGetTarget(out _);

        public void AssignTo(Engine.Mesh mesh)
        {
            _owner.SetTarget(mesh);
            Version = -1;
        }

        public void Send(Engine.Mesh mesh)
        {
            Version = mesh.Version;
            var colors = mesh.Colors;
            Triangles.Vertices.Clear();
            foreach (var point in mesh.Triangles)
                Triangles.Vertices.Add(new(mesh.Points[point], colors.IsEmpty ? ~0u : colors[point].ToBytes()));
            Triangles.Upload();
        }
    }
}
