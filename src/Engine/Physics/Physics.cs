using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Physics queries and collision settings. Queries hit triggers only when asked to.</summary>
public static class Physics
{
    private static readonly List<RaycastHit> Hits = [];
    private static readonly List<IDynamicTreeProxy> Candidates = [];
    private static readonly DynamicTree.RayCastFilterPre RayFilter = PassesFilter;
    private static readonly DynamicTree.SweepCastFilterPre SweepFilter = PassesFilter;
    private static readonly DynamicTree.SweepCastFilterPost SweepReachesHit = ReachesHit;
    private static readonly DynamicTree.RayCastFilterPost IsFromOutside = static hit => hit.Lambda > 0;
    private static readonly DynamicTree.RayCastFilterPost Collect = static hit =>
    {
        if (hit.Lambda > 0)
            Hits.Add(new RaycastHit(ColliderOf(hit.Entity), default, hit.Normal, hit.Lambda));
        return false;
    };
    private static readonly Comparison<RaycastHit> NearestFirst = static (a, b) => a.Distance.CompareTo(b.Distance);
    private static LayerMask _layers;
    private static bool _includeTriggers;
    private static (Vector3 Origin, Vector3 Direction, float Radius) _sweep;

    /// <summary>Reset when a scene replaces all others.</summary>
    public static Vector3 Gravity
    {
        get => PhysicsWorld.Gravity;
        set => PhysicsWorld.Gravity = value;
    }

    /// <summary>Disables or restores collisions between two layers.</summary>
    public static void IgnoreLayers(int a, int b, bool ignore = true) => PhysicsWorld.IgnoreLayers(a, b, ignore);

    public static bool AreLayersIgnored(int a, int b) => PhysicsWorld.AreLayersIgnored(a, b);

    /// <summary>Disables or restores collisions between two colliders.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore = true) => PhysicsWorld.Ignore(a, b, ignore);

    /// <summary>Finds the closest hit. A collider that contains the ray's origin is not hit.</summary>
    public static bool Raycast(
        Vector3 origin,
        Vector3 direction,
        out RaycastHit hit,
        float distance = float.PositiveInfinity,
        LayerMask? layers = null,
        bool triggers = false
    )
    {
        hit = default;
        if (!Prepare(ref direction, layers, triggers))
            return false;
        var isHit = PhysicsWorld.Simulation.DynamicTree.RayCast(
            origin,
            direction,
            Math.Min(distance, float.MaxValue),
            RayFilter,
            IsFromOutside,
            out var proxy,
            out var normal,
            out var hitDistance
        );
        if (isHit)
            hit = new RaycastHit(ColliderOf(proxy), origin + direction * hitDistance, normal, hitDistance);
        return isHit;
    }

    public static bool Raycast(
        Vector3 origin,
        Vector3 direction,
        float distance = float.PositiveInfinity,
        LayerMask? layers = null,
        bool triggers = false
    ) => Raycast(origin, direction, out _, distance, layers, triggers);

    /// <summary>
    /// Writes the hits, nearest first, and returns their count; the farthest are dropped if the buffer is full.
    /// </summary>
    public static int RaycastAll(
        Vector3 origin,
        Vector3 direction,
        Span<RaycastHit> hits,
        float distance = float.PositiveInfinity,
        LayerMask? layers = null,
        bool triggers = false
    )
    {
        if (!Prepare(ref direction, layers, triggers))
            return 0;
        Hits.Clear();
        PhysicsWorld.Simulation.DynamicTree.RayCast(
            origin,
            direction,
            Math.Min(distance, float.MaxValue),
            RayFilter,
            Collect,
            out _,
            out _,
            out _
        );
        Hits.Sort(NearestFirst);
        var count = Math.Min(Hits.Count, hits.Length);
        for (var i = 0; i < count; i++)
            hits[i] = Hits[i] with { Point = origin + direction * Hits[i].Distance };
        return count;
    }

    /// <summary>Writes the closest hit of each ray; a miss has a null collider.</summary>
    public static void RaycastMany(
        ReadOnlySpan<Ray> rays,
        Span<RaycastHit> hits,
        float distance = float.PositiveInfinity,
        LayerMask? layers = null,
        bool triggers = false
    )
    {
        for (var i = 0; i < rays.Length; i++)
            Raycast(rays[i].Origin, rays[i].Direction, out hits[i], distance, layers, triggers);
    }

    /// <summary>Finds the first hit of a moving sphere; an initial overlap is a hit at distance 0.</summary>
    public static bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        out RaycastHit hit,
        float distance = float.PositiveInfinity,
        LayerMask? layers = null,
        bool triggers = false
    )
    {
        hit = default;
        if (!Prepare(ref direction, layers, triggers))
            return false;
        _sweep = (origin, direction, Math.Max(radius, PhysicsWorld.Thinnest));
        var isHit = PhysicsWorld.Simulation.DynamicTree.SweepCastSphere(
            _sweep.Radius,
            origin,
            direction,
            Math.Min(distance, float.MaxValue),
            SweepFilter,
            SweepReachesHit,
            out var proxy,
            out _,
            out var point,
            out var normal,
            out var hitDistance
        );
        if (!isHit)
            return false;
        hit =
            hitDistance > 0
                ? new RaycastHit(ColliderOf(proxy), point, -(Vector3)normal, hitDistance)
                : new RaycastHit(ColliderOf(proxy), origin, -direction, 0);
        return true;
    }

    /// <summary>
    /// Writes the colliders that overlap the sphere and returns their count; stops when the buffer is full.
    /// </summary>
    public static int OverlapSphere(
        Vector3 center,
        float radius,
        Span<Collider> found,
        LayerMask? layers = null,
        bool triggers = false
    ) =>
        Overlap(
            SupportPrimitives.CreateSphere(Math.Max(radius, PhysicsWorld.Thinnest)),
            center,
            Quaternion.Identity,
            new Vector3(radius),
            found,
            layers,
            triggers
        );

    /// <summary>Writes all colliders that overlap the sphere, and enlarges the buffer if it is too short.</summary>
    public static int OverlapSphere(
        Vector3 center,
        float radius,
        ref Collider[] found,
        LayerMask? layers = null,
        bool triggers = false
    )
    {
        int count;
        while ((count = OverlapSphere(center, radius, found, layers, triggers)) == found.Length)
            found = new Collider[count * 2];
        return count;
    }

    /// <summary>Like <see cref="OverlapSphere(Vector3, float, Span{Collider}, LayerMask?, bool)"/>, for a rotated box with the given half size.</summary>
    public static int OverlapBox(
        Vector3 center,
        Vector3 halfSize,
        Quaternion rotation,
        Span<Collider> found,
        LayerMask? layers = null,
        bool triggers = false
    )
    {
        var half = Vector3.Max(Vector3.Abs(halfSize), new Vector3(PhysicsWorld.Thinnest));
        var orientation = MathUtil.Valid(rotation);
        var extents = Bounds.Reach(half, orientation);
        return Overlap(SupportPrimitives.CreateBox(half), center, orientation, extents, found, layers, triggers);
    }

    private static int Overlap<T>(
        T shape,
        Vector3 center,
        Quaternion rotation,
        Vector3 extents,
        Span<Collider> found,
        LayerMask? layers,
        bool triggers
    )
        where T : ISupportMappable
    {
        Prepare(layers, triggers);
        Candidates.Clear();
        PhysicsWorld.Simulation.DynamicTree.Query(Candidates, new JBoundingBox(center - extents, center + extents));
        Candidates.RemoveAll(static proxy => !PassesFilter(proxy));
        // The tree's own order differs between processes.
        Candidates.Sort(static (a, b) => ((ColliderShape)a).ShapeId.CompareTo(((ColliderShape)b).ShapeId));
        var count = 0;
        foreach (var proxy in Candidates)
        {
            if (count == found.Length)
                break;
            var other = (ColliderShape)proxy;
            var body = other.RigidBody;
            if (NarrowPhase.Overlap(shape, other, rotation, body.Orientation, center, body.Position))
                found[count++] = other.Collider;
        }
        return count;
    }

    /// <summary>Returns false for a zero direction.</summary>
    private static bool Prepare(ref Vector3 direction, LayerMask? layers, bool triggers)
    {
        Prepare(layers, triggers);
        direction = MathUtil.Normalized(direction);
        return direction != Vector3.Zero;
    }

    private static void Prepare(LayerMask? layers, bool triggers)
    {
        PhysicsWorld.Sync();
        (_layers, _includeTriggers) = (layers ?? LayerMask.Everything, triggers);
    }

    private static bool PassesFilter(IDynamicTreeProxy proxy)
    {
        var collider = ColliderOf(proxy);
        return collider is not Collider2D
            && _layers.Contains(collider.SceneObject.Layer)
            && (_includeTriggers || !collider.IsTrigger);
    }

    /// <summary>
    /// Whether the swept sphere reaches the collider's bounds at the hit. For a narrow miss, the simulation can report a
    /// hit far beyond the collider.
    /// </summary>
    private static bool ReachesHit(DynamicTree.SweepCastResult hit)
    {
        const float Tolerance = 0.01f;
        var center = _sweep.Origin + _sweep.Direction * hit.Lambda;
        var bounds = ((ColliderShape)hit.Entity!).WorldBoundingBox;
        var nearest = Vector3.Clamp(center, bounds.Min, bounds.Max);
        return Vector3.Distance(center, nearest) <= _sweep.Radius + Tolerance;
    }

    private static Collider ColliderOf(IDynamicTreeProxy? proxy) => ((ColliderShape)proxy!).Collider;
}
