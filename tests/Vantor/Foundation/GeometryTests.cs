/*
 * Checks the vector, angle, ballistics, matrix, hierarchy and bounds helpers against values that
 * can be worked out by hand. Most tests are pure calculation with a small tolerance. Those that
 * depend on frame time or on a collider call Runtime.Frame first.
 */
namespace Tests;

public sealed class GeometryTests : EngineTest
{
    /// <summary>
    /// The arc runs from Z at 0 degrees to X at 90, and clamping stops 0.01 degrees short of either
    /// end. From 80, a request of 20 gives 9.99 and ends at 89.99. From 95, outside the arc, a
    /// request of 1 gives -5.01 and so leads back to 89.99. Exactly on the end, an outward request
    /// gives 0.
    /// </summary>
    [Theory]
    [InlineData(80, 20, 9.99f)]
    [InlineData(80, 5, 5)]
    [InlineData(90, 5, 0)]
    [InlineData(95, 1, -5.01f)]
    [InlineData(10, -20, -9.99f)]
    [InlineData(10, -5, -5)]
    [InlineData(45, 0, 0)]
    public void Rotation_is_clamped_to_its_arc_and_returns_to_it_from_outside(float at, float requested, float allowed)
    {
        var (start, end) = (Vector3.UnitZ, Vector3.UnitX);
        var current = start.Rotate(Vector3.UnitY, at);
        var angle = KVectorCalculationExtensions.GetClampedRotationAngle(current, requested, start, end, Vector3.UnitY);
        Assert.Equal(allowed, angle, 0.001f);

        var rotated = current.RotateClamped(requested, start, end, Vector3.UnitY);
        Assert.Equal(0, rotated.DistanceTo(start.Rotate(Vector3.UnitY, at + allowed)), 0.001f);
    }

    [Fact]
    public void Directed_angles_cover_the_full_circle()
    {
        // From X to Y is 270 degrees clockwise and 90 the other way, so the two results add up to
        // a full circle.
        Assert.Equal(MathF.PI * 1.5f, Vector2.UnitX.ClockwiseRadians2D(Vector2.UnitY), 1e-5f);
        Assert.Equal(MathF.PI / 2, Vector2.UnitX.CounterClockwiseRadians2D(Vector2.UnitY), 1e-5f);
        Assert.Equal(0, Vector2.UnitX.ClockwiseRadians2D(Vector2.UnitX));
        // 190 becomes 190 - 360 = -170, while 180 stays, so the upper end belongs to the range.
        Assert.Equal(new Vector3(-170, 180, -10), new Vector3(190, 180, -10).ConvertSignedAngles());
    }

    [Fact]
    public void Projectile_aim_leads_a_moving_target()
    {
        Assert.True(VMath.CalculateTrajectory(Vector3.Zero, new(5, 0, 0), 10, -9.81f, out var angle));
        // sin(2a) = 9.81 * 5 / 10² = 0.4905 gives a = 14.7 degrees, the flatter of the two arcs.
        // Upward aim is negative.
        Assert.Equal(-14.7f, angle, 0.1f);
        // 50 is beyond the greatest range of 10² / 9.81 = 10.19, so the result is false, yet the
        // angle is still set, to 45 degrees upward.
        Assert.False(VMath.CalculateTrajectory(Vector3.Zero, new(50, 0, 0), 10, -9.81f, out angle));
        Assert.Equal(-45, angle);
        Assert.Equal(10.19f, VMath.CalculateMaxTrajectoryRange(10, -9.81f), 0.01f);

        var lead = VMath.CalculateMovingTargetProjectileAimPosition(Vector3.Zero, new(1, 0, 0), new(0, 0, 10), 10);
        // The target starts at (0, 0, 10) and moves 1 per second along X. After 1.005 s it is
        // 10.05 away, just as far as a projectile of speed 10 has flown.
        Assert.Equal(0, lead.DistanceTo(new Vector3(1.005f, 0, 10)), 0.001f);
    }

    [Fact]
    public void Ballistic_hit_position_is_the_landing_point()
    {
        var ground = new SceneObject("ground");
        ground.Transform.LocalScale = new(100, 1, 100);
        ground.AddComponent<BoxCollider>();
        Runtime.Frame(0.02f);

        var hit = VMath.GetHitPosition(new(0, 5, 0), Vector3.UnitZ, 10);
        // The ground is 1 high around the origin, so its top lies at 0.5. At a gravity of 9.81 the
        // fall of 4.5 takes about 0.96 s, which puts the landing near Z = 9.6.
        Assert.Equal(0.5f, hit.Y, 0.001f);
        Assert.InRange(hit.Z, 8, 12);
        // A shot straight up gives Vector3.Zero, not a point on the ground.
        Assert.Equal(Vector3.Zero, VMath.GetHitPosition(new(0, 5, 0), Vector3.UnitY, 10));

        // Without gravity the path never comes down, so its length must be limited in some other
        // way. This comes last because the hits above need gravity.
        Physics.Gravity = Vector3.Zero;
        Assert.InRange(VMath.GetBallisticPath(Vector3.Zero, Vector3.UnitZ, 10, 0.1f).Length, 0, 100_000);
    }

    [Fact]
    public void Range_mapping_and_quadratic_solver_return_expected_values()
    {
        // An empty range counts as 1, and values outside the range are not clamped: 15 of 10 gives
        // 1.5.
        Assert.Equal(
            [1, 0.5f, 1.5f, -0.5f],
            [
                VMath.GetPercentage(0, 0, 7),
                VMath.GetPercentage(0, 10, 5),
                VMath.GetPercentage(0, 10, 15),
                VMath.GetPercentage(0, 10, -5),
            ]
        );
        // Unlike GetPercentage, MapTo clamps to the target range, and an empty source range gives
        // its lower end.
        Assert.Equal(
            [150, 200, 100, 100],
            [
                VMath.MapTo(0, 10, 100, 200, 5),
                VMath.MapTo(0, 10, 100, 200, 20),
                VMath.MapTo(0, 10, 100, 200, -5),
                VMath.MapTo(3, 3, 100, 200, 9),
            ]
        );
        Assert.Equal(new Vector2(2, 1), VMath.Quadratic(1, -3, 2));
        // The discriminant 16 - 40 is negative and counts as 0, which leaves -4 / (2 * 2) = -1 for
        // both roots.
        Assert.Equal(new Vector2(-1), VMath.Quadratic(2, 4, 5));
        Assert.Equal((2, 1), (VMath.QuadriaticPlus(1, -3, 2), VMath.QuadriaticNeg(1, -3, 2)));
    }

    [Fact]
    public void RotateTowards_covers_a_fraction_of_the_remaining_angle()
    {
        Runtime.Frame(0.02f);
        var up = Vector3.UnitY;
        // Target and own position are the same, so there is no direction to turn to.
        Assert.Equal(Vector3.Zero, VMath.RotateTowards(Quaternion.Identity, up, up, Vector3.UnitZ, 100));

        var rotated = VMath.RotateTowards(Quaternion.Identity, new(1, 5, 0), up, Vector3.UnitZ, 360);
        // The speed becomes radians and is multiplied by the frame time: 6.283 * 0.02 = 0.126.
        // That is the share of the remaining 90 degrees covered, about 11.3, not a fixed step.
        Assert.Equal(90 * 360 * MathUtil.Deg2Rad * 0.02f, MathUtil.Angle(Vector3.UnitZ, rotated), 0.01f);
        Assert.True(rotated.X > 0);
    }

    [Fact]
    public void Matrix_decomposes_into_the_values_it_was_built_from()
    {
        var transform = new SceneObject().Transform;
        transform.Position = new(1, 2, 3);
        transform.EulerAngles = new(10, 20, 30);
        transform.LocalScale = new(2, 3, 4);
        var matrix = transform.GetTransformMatrix();
        Assert.Equal(
            0,
            transform.TransformPoint(Vector3.One).DistanceTo(Vector3.Transform(Vector3.One, matrix)),
            1e-4f
        );
        Assert.True(MathUtil.Near(transform.Rotation, matrix.ExtractRotation()));

        matrix = matrix.SetEulerGet(new(0, 90, 0)).SetPositionGet(new(4, 5, 6));
        // The scale must outlast the change of rotation and position.
        Assert.Equal(0, matrix.ExtractScale().DistanceTo(new Vector3(2, 3, 4)), 1e-4f);
        Assert.True(MathUtil.Near(matrix.ExtractRotation(), MathUtil.Euler(0, 90, 0)));
        Assert.Equal(new Vector3(4, 5, 6), matrix.ExtractPosition());
    }

    [Fact]
    public void Hierarchy_lists_descendants_in_post_order_and_finds_them_by_name()
    {
        var root = new SceneObject("root").Transform;
        var left = new SceneObject("left", root).Transform;
        var leaf = new SceneObject("leaf", left) { Tag = "T" }.Transform;
        var right = new SceneObject("right", root) { Tag = "T" }.Transform;

        // The root itself is left out, and an empty tag matches any object.
        Assert.Equal([leaf, left, right], root.GetAllChildrenWithTag(""));
        Assert.Equal([leaf, right], root.GetAllChildrenWithTag("T"));
        Assert.Same(root, root.FindNamedTransformInChildren("root"));
        // Both "left" and "leaf" contain "le"; the search meets the parent first, unlike the list
        // above.
        Assert.Same(left, root.FindTransformContainsStringInChildren("le"));
        Assert.Null(root.FindNamedTransformInChildren("le"));

        right.Position = new(1, 2, 3);
        right.SetPositionWith(y: 4);
        // Only y is passed; x keeps its 1, while z ends at 0.
        Assert.Equal(new Vector3(1, 4, 0), right.Position);
    }

    [Fact]
    public void Random_points_are_inside_or_outside_the_bounds_on_every_axis()
    {
        var box = new Bounds(Vector3.Zero, new(2));
        for (var i = 0; i < 200; i++)
        {
            Assert.True(box.Contains(box.GetRandomPointInBounds()));
            // The box reaches from -1 to 1, and Abs folds both sides together, so one range check
            // per axis is enough.
            var outside = Vector3.Abs(box.GetRandomPointOutOfBounds(-3, 0, -3, 3, 0, 3));
            Assert.True(outside is { X: >= 1 and <= 3, Y: >= 1 and <= 3, Z: >= 1 and <= 3 });
        }
    }
}
