using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Caches generated meshes on the GPU and uploads them again when they change.</summary>
internal sealed unsafe class MeshBuffers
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
        if (buffers.Count == 0)
            return;
        Rlgl.EnableVertexArray(buffers.Array);
        Rlgl.DrawVertexArray(0, buffers.Count);
        Rlgl.DisableVertexArray();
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
        private readonly VertexList<Vertex> _vertexBuffer = new();
        private Vertex[] _vertices = [];

        public uint Array { get; } = Rlgl.LoadVertexArray();

        public int Count { get; private set; }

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
            Count = mesh.Triangles.Length;
            if (Count > _vertices.Length)
                _vertices = new Vertex[Count];
            var colors = mesh.Colors;
            for (var i = 0; i < Count; i++)
            {
                var point = mesh.Triangles[i];
                _vertices[i] = new Vertex(mesh.Points[point], colors.IsEmpty ? ~0u : colors[point].ToBytes());
            }
            if (_vertexBuffer.Send(_vertices.AsSpan(0, Count)))
                BindAttributes();
        }

        private void BindAttributes()
        {
            Rlgl.EnableVertexArray(Array);
            Rlgl.EnableVertexAttribute(0);
            Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 0);
            Rlgl.EnableVertexAttribute(3);
            Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 12);
            Rlgl.DisableVertexArray();
        }
    }

    private readonly record struct Vertex(Vector3 Point, uint Color);
}
