/*
 * Checks rays, sphere casts, overlap queries and closest points against a row of three shapes on
 * the Z axis: a trigger box, a sphere on layer 3 and a capsule. The constructor builds the row
 * anew for each test case, as xUnit creates a new instance per case. No frame runs before the
 * queries, so they have to see new colliders and changed poses at once.
 */
namespace Tests;

public sealed class QueryTests : PhysicsTest
{
    private readonly BoxCollider _first;
    private readonly SphereCollider _second;
    private readonly CapsuleCollider _third;

    public QueryTests()
    {
        _first = Solid<BoxCollider>("first", new Vector3(0, 0, 5));
        _second = Solid<SphereCollider>("second", new Vector3(0, 0, 8));
        _third = Solid<CapsuleCollider>("third", new Vector3(0, 0, 11));
        // The trigger flag and the layer give the filters something to skip: by default queries
        // pass over the box, and a mask without bit 3 passes over the sphere.
        _first.IsTrigger = true;
        _second.SceneObject.Layer = 3;
    }

    [Fact]
    public void Raycasts_find_the_closest_or_all_hits_filtered_by_layer_and_trigger()
    {
        // The direction has length 7, yet the hit must lie at 8 - 0.5 = 7.5, so its length must
        // not scale the result.
        Assert.True(Physics.Raycast(Vector3.Zero, Vector3.UnitZ * 7, out var hit));
        Assert.Equal(_second, hit.Collider);
        Near(new Vector3(0, 0, 7.5f), hit.Point);
        Near(-Vector3.UnitZ, hit.Normal);
        // Mask 1 has just bit 0 set, which drops the sphere on layer 3 and leaves the capsule at
        // 11 - 0.5 = 10.5.
        Assert.True(Physics.Raycast(Vector3.Zero, Vector3.UnitZ, out hit, layers: 1));
        Assert.Equal((_third, 10.5f), (hit.Collider, hit.Distance));
        Assert.False(Physics.Raycast(Vector3.Zero, Vector3.UnitZ, 7));
        // A zero direction is accepted and counts as a miss.
        Assert.False(Physics.Raycast(Vector3.Zero, Vector3.Zero));

        var hits = new RaycastHit[5];
        Assert.Equal(3, Physics.RaycastAll(Vector3.Zero, Vector3.UnitZ, hits, triggers: true));
        Assert.Equal<Collider?>([_first, _second, _third], hits.Take(3).Select(result => result.Collider));
        // The span's length caps the count, and its single slot has to receive the closest hit.
        Assert.Equal(1, Physics.RaycastAll(Vector3.Zero, Vector3.UnitZ, hits.AsSpan(0, 1)));
        Assert.Equal(_second, hits[0].Collider);

        // Results land at the index of their ray. Slot 0 still holds the sphere from the previous
        // call, so null there shows that a miss overwrites old data.
        Physics.RaycastMany([new Ray(Vector3.Zero, Vector3.UnitY), new Ray(Vector3.Zero, Vector3.UnitZ)], hits);
        Assert.Equal((null, _second), (hits[0].Collider, hits[1].Collider));

        // A ray starting inside a collider does not report that collider.
        Assert.True(Physics.Raycast(_second.Transform.Position, Vector3.UnitZ, out hit));
        Assert.Equal(_third, hit.Collider);
    }

    [Fact]
    public void Sphere_cast_hits_colliders_in_its_path_and_initial_overlaps_at_distance_zero()
    {
        Assert.True(Physics.SphereCast(new Vector3(0.8f, 0, 0), 0.5f, Vector3.UnitZ, out var hit));
        Assert.Equal(_second, hit.Collider);
        // The radii add up to 1 and the centers are 0.8 apart sideways, so contact comes sqrt(1 -
        // 0.64) = 0.6 before the sphere's center.
        Assert.Equal(8 - 0.6f, hit.Distance, 2);
        Near(Vector3.Normalize(new Vector3(0.8f, 0, -0.6f)), hit.Normal);

        Assert.True(Physics.SphereCast(new Vector3(0, 0, 8.2f), 0.5f, Vector3.UnitZ, out hit));
        Assert.Equal((_second, 0), (hit.Collider, hit.Distance));
        Assert.False(Physics.SphereCast(new Vector3(0.8f, 0, 0), 0.5f, Vector3.UnitZ, out _, 5));
    }

    [Fact]
    public void Unlimited_sphere_cast_hits_nothing_beyond_the_colliders()
    {
        // The fixed seed makes the scene and the casts repeat from run to run.
        var random = new Random(1);
        for (var i = 0; i < 40; i++)
        {
            Collider solid = (i % 3) switch
            {
                0 => Solid<BoxCollider>("solid", Point(20)),
                1 => Solid<SphereCollider>("solid", Point(20)),
                _ => Solid<CapsuleCollider>("solid", Point(20)),
            };
            (solid.Transform.LocalScale, solid.Transform.Rotation) = (
                Vector3.Abs(Point(3)),
                MathUtil.Euler(Point(180))
            );
        }
        for (var i = 0; i < 5000; i++)
        {
            var (origin, direction) = (Point(20), Point(1));
            var isHit = Physics.SphereCast(origin, 0.3f, direction, out var hit);
            // Origins and colliders lie within 20 of zero per axis, so centers are at most about
            // 69 apart and a limit of 100 cuts nothing off. Both casts must therefore agree, on
            // misses too.
            Assert.Equal(Physics.SphereCast(origin, 0.3f, direction, out var near, 100), isHit);
            Assert.Equal(near, hit);
        }

        Vector3 Point(float range) =>
            (Vector3.Create(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One) * range;
    }

    [Fact]
    public void Overlap_queries_test_exact_shapes_instead_of_bounds()
    {
        var found = new Collider[5];
        // The centers are 1.13 apart, more than the radii's sum of 1, although the bounds overlap.
        // At 0.6 the distance is 0.85 and the shapes touch.
        Assert.Equal(0, Physics.OverlapSphere(new Vector3(0.8f, 0.8f, 8), 0.5f, found));
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(0.6f, 0.6f, 8), 0.5f, found));
        Assert.Equal(_second, found[0]);

        // The box sits in the gap between 5.5 and 7.5. Unrotated it covers 6.4 to 6.6 on Z; turned
        // by 90 degrees it covers 5.3 to 7.7 and reaches both neighbors.
        var half = new Vector3(1.2f, 0.1f, 0.1f);
        Assert.Equal(0, Physics.OverlapBox(new Vector3(0, 0, 6.5f), half, Quaternion.Identity, found, triggers: true));
        Assert.Equal(
            2,
            Physics.OverlapBox(new Vector3(0, 0, 6.5f), half, MathUtil.Euler(0, 90, 0), found, triggers: true)
        );
        Assert.Equal(1, Physics.OverlapSphere(new Vector3(0, 0, 6.5f), 9, found.AsSpan(0, 1)));

        var growing = new Collider[1];
        Assert.Equal(
            Physics.OverlapSphere(new Vector3(0, 0, 6.5f), 9, found),
            Physics.OverlapSphere(new Vector3(0, 0, 6.5f), 9, ref growing)
        );
    }

    [Fact]
    public void Closest_points_and_bounds_follow_pose_and_scale()
    {
        // The turn lays the capsule along X and the Y scale doubles its length to 4, while its
        // radius stays 0.5. It thus ends at x = -2, and a ray from -5 travels 3.
        _third.Transform.Rotation = MathUtil.Euler(0, 0, 90);
        _third.Transform.LocalScale = new Vector3(1, 2, 1);
        Near(new Vector3(-2, 0, 11), _third.ClosestPoint(new Vector3(-9, 0, 11)));
        Near(new Vector3(1, 0.5f, 11), _third.ClosestPoint(new Vector3(1, 9, 11)));
        Near(new Vector3(4, 1, 1), _third.Bounds.Size);
        Assert.True(Physics.Raycast(new Vector3(-5, 0, 11), Vector3.UnitX, out var side));
        Assert.Equal(3, side.Distance, 2);
    }
}
