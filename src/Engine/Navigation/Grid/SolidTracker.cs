using System.Runtime.InteropServices;
using Jitter2.Collision;

namespace Engine;

/// <summary>
/// Tracks the colliders that shape the walkable ground. A moving collider is excluded until it stops, unless it only
/// turns on the spot.
/// </summary>
internal sealed class SolidTracker
{
    private const float MoveTolerance = 0.02f;

    /// <summary>How far a turning collider may reach out of its scanned shape; paths keep a greater distance.</summary>
    private const float TurnTolerance = 0.3f;
    private static readonly Comparison<Solid> LowestFirst = static (a, b) => a.Bounds.Min.Y.CompareTo(b.Bounds.Min.Y);

    private readonly Dictionary<Collider, Entry> _entries = [];
    private readonly List<Solid> _resting = [];
    private int _poll;

    /// <summary>Ordered from the lowest up.</summary>
    public ReadOnlySpan<Solid> Resting => CollectionsMarshal.AsSpan(_resting);

    /// <summary>Where solids appeared or disappeared in the last poll.</summary>
    public List<Bounds> ChangedAreas { get; } = [];

    /// <summary>Starts over, treating all colliders as resting at their current positions.</summary>
    public void Restart(LayerMask layers)
    {
        _entries.Clear();
        _resting.Clear();
        Poll(layers);
    }

    public void Poll(LayerMask layers)
    {
        _poll++;
        ChangedAreas.Clear();
        PhysicsWorld.Sync();
        foreach (IDynamicTreeProxy proxy in PhysicsWorld.Simulation.DynamicTree.Proxies)
            if (proxy is ColliderShape { Collider: var collider } && Counts(collider, layers))
                Visit(collider);
        foreach (var (collider, entry) in _entries)
        {
            if (entry.Poll == _poll)
                continue;
            _entries.Remove(collider);
            if (entry.IsResting)
                ChangedAreas.Add(entry.Solid.Bounds);
        }
        if (ChangedAreas.Count > 0)
            CollectResting();
    }

    private static bool Counts(Collider collider, LayerMask layers) =>
        !collider.IsTrigger
        && collider.Owner is not { IsKinematic: false }
        && layers.Contains(collider.SceneObject.Layer);

    private void Visit(Collider collider)
    {
        var form = collider.WorldForm();
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(_entries, collider, out var isKnown);
        var isResting = !isKnown || IsSame(entry.Solid.Form, form);
        if (!isKnown)
            entry.Solid = new Solid(form);
        if (isResting != entry.IsResting)
            ChangedAreas.Add(entry.Solid.Bounds);
        if (!isResting)
            entry.Solid = new Solid(form);
        (entry.IsResting, entry.Poll) = (isResting, _poll);
    }

    private static bool IsSame(in ColliderForm a, in ColliderForm b)
    {
        var shift =
            Vector3.Distance(a.Center, b.Center) + Vector3.Distance(a.Half, b.Half) + MathF.Abs(a.Radius - b.Radius);
        if (MathF.Abs(Quaternion.Dot(a.Rotation, b.Rotation)) > 0.9999f)
            return shift < MoveTolerance;
        var (up, newUp) = (Vector3.Transform(Vector3.UnitY, a.Rotation), Vector3.Transform(Vector3.UnitY, b.Rotation));
        var corner = new Vector2(a.Half.X, a.Half.Z).Length() - MathF.Min(a.Half.X, a.Half.Z);
        return Vector3.Dot(up, newUp) > 0.9999f && shift + corner < TurnTolerance;
    }

    private void CollectResting()
    {
        _resting.Clear();
        foreach (var (_, entry) in _entries)
            if (entry.IsResting)
                _resting.Add(entry.Solid);
        _resting.Sort(LowestFirst);
    }

    private struct Entry
    {
        public Solid Solid;
        public bool IsResting;
        public int Poll;
    }
}
