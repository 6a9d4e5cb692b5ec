/*
 * Searches for paths and drives movers over a flat ground with box obstacles, then checks where
 * they end up and how much clearance they keep. The constructor sets up one grid, one seeker and
 * the ground; tests add boxes and call Find, or create movers that follow their own paths. Paths
 * and grid changes are handled as frames pass, so Clock must advance before a result is read. When
 * a goal can't be reached, the path ends at a reachable point near it, and many tests use that
 * last point to tell blocked from open.
 */
namespace Tests;

public sealed class NavigationTests : PhysicsTest
{
    private readonly NavGrid _grid;
    private readonly Seeker _seeker;

    public NavigationTests()
    {
        _grid = new SceneObject("grid").AddComponent<NavGrid>();
        _seeker = new SceneObject("seeker").AddComponent<Seeker>();
        // The top is at height 0 and spans -10 to 10 on X and -20 to 20 on Z.
        Box(new(0, -0.5f, 0), new(20, 1, 40));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 30)]
    [InlineData(1, 45)]
    public void Path_around_a_thin_wall_is_short_and_keeps_clear_of_it(float x, float yaw)
    {
        var wall = Box(new(x, 1, 0), new(8, 2, 0.1f));
        wall.Transform.Rotation = MathUtil.Euler(0, yaw, 0);

        var points = Find(new(0, 0, -8), new(0.3f, 0, 8));

        Assert.InRange(points.Count, 3, 5);
        Near(new(0.3f, 0, 8), points[^1]);
        // The straight line is about 16 long, so the lower limit rules out a path through the wall
        // and the upper one a needless detour.
        Assert.InRange(points.Zip(points.Skip(1), Vector3.Distance).Sum(), 16.2f, 19.5f);
        // Samples each leg in steps of 1%, because a leg can cut a corner even when both of its
        // ends are clear.
        foreach (var (from, to) in points.Zip(points.Skip(1)))
            for (var t = 0f; t <= 1; t += 0.01f)
            {
                var point = Vector3.Lerp(from, to, t);
                Assert.True(Vector3.Distance(point, wall.ClosestPoint(point)) > 0.2f);
            }
    }

    [Theory]
    [InlineData("lintel", true)]
    [InlineData("curb", true)]
    [InlineData("trigger", true)]
    [InlineData("loose body", true)]
    [InlineData("other layer", true)]
    [InlineData("low beam", false)]
    [InlineData("hedge", false)]
    public void Bar_across_the_course_blocks_only_when_it_is_a_fixed_obstacle(string kind, bool isPassable)
    {
        // The heights give a gap of 2.55 under the lintel, a step of 0.2 over the curb and only
        // 1.1 under the low beam. The other kinds fill 0 to 0.7, so they differ from the hedge
        // only in the property set below.
        var (y, height) = kind switch
        {
            "lintel" => (2.8f, 0.5f),
            "curb" => (0.1f, 0.2f),
            "low beam" => (1.2f, 0.2f),
            _ => (0.35f, 0.7f),
        };
        var bar = Box(new(0, y, 0), new(20, height, 1));
        bar.IsTrigger = kind == "trigger";
        bar.SceneObject.Layer = kind == "other layer" ? 3 : 0;
        if (kind == "loose body")
            bar.SceneObject.AddComponent<Rigidbody>();

        var end = Find(new(-5, 0, -8), new(4, 0, 8))[^1];

        // The bar is as wide as the ground, so there is no way around it. A blocked path stops
        // about 0.5 before its near face at Z -0.5, level with the goal on X.
        Near(isPassable ? new(4, 0, 8) : new(4, 0, -1), end, 0.35f);
    }

    [Fact]
    public void Platform_is_reached_over_its_ramp_and_a_goal_beyond_the_ground_at_the_edge()
    {
        Box(new(0, 1, 10), new(8, 2, 8));
        // A length of 6.3 tilted by 18.5 degrees rises 6.3 * sin(18.5) = 2 and runs about 6 along
        // Z, which joins the ground near Z 0 to the platform's edge at Z 6.
        Box(new(0, 0.8f, 3.1f), new(3, 0.4f, 6.3f)).Transform.Rotation = MathUtil.Euler(-18.5f, 0, 0);

        var points = Find(new(8, 0, 10), new(0, 2, 10));

        Near(new(0, 2, 10), points[^1]);
        // Start and goal are both at Z 10, so a point below 2.5 proves the detour to the foot of
        // the ramp.
        Assert.Contains(points, point => point.Z < 2.5f);
        Near(new(9.5f, 0, -5), Find(new(0, 0, -5), new(60, 0, -5))[^1], 0.3f);
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void Opened_gate_becomes_walkable_and_a_new_one_blocks(string how)
    {
        var gate = Box(new(0, 1, 0), new(20, 2, 0.3f));
        // A kinematic body still counts as a fixed obstacle, unlike the loose body in the test
        // above.
        gate.SceneObject.AddComponent<Rigidbody>().IsKinematic = true;
        var goal = new Vector3(0, 0, 8);
        Assert.True(Find(new(0, 0, -8), goal)[^1].Z < 0);

        // Lowers the gate's top from 2 to -1, below the walking surface.
        if (how == "moved")
            gate.Transform.Position += new Vector3(0, -3, 0);
        else if (how == "disabled")
            gate.Enabled = false;
        else
            EngineObject.Destroy(gate.SceneObject);
        Clock.Run(0.3f);
        Near(goal, Find(new(0, 0, -8), goal)[^1]);

        Box(new(0, 1, 4), new(20, 2, 0.3f));
        Clock.Run(0.3f);
        // The new gate's near face is at Z 3.85, and the path must stop a little before it.
        Assert.InRange(Find(new(0, 0, -8), goal)[^1].Z, 3, 3.6f);
    }

    [Theory]
    [InlineData("post", 0.7f, 0.6f, -0.05f, false)]
    [InlineData("sweeping arm", 4.8f, 0.5f, 0, true)]
    [InlineData("door leaf", 2, 0.14f, 1, true)]
    public void Turning_solid_blocks_only_when_it_stays_on_its_spot(
        string kind,
        float width,
        float depth,
        float offset,
        bool isPassable
    )
    {
        const float Interval = 0.26f;
        // The box turns about its transform, not its centre. An offset of 1 on a width of 2 puts
        // the door's hinge at its edge, while the post and the arm turn about or near their
        // middle.
        var solid = Box(Vector3.Zero, new(width, 2, depth));
        (solid.SceneObject.Name, solid.Center) = (kind, new(offset, 1, 0));
        solid.SceneObject.AddComponent<Rigidbody>().IsKinematic = true;
        var (start, end) = (new Vector3(0, 0, -8), new Vector3(0, 0, 8));
        Find(start, end);
        var tracker = new SolidTracker();
        tracker.Restart(new LayerMask(1));

        for (var turn = 1; turn <= 30; turn++)
        {
            TurnAndPoll();
            Clock.Run(Interval);

            // Two points mean a straight line from start to end. The sweeping solids are reported
            // as changed once, on the first turn, and then ignored; the post never is.
            Assert.Equal(isPassable, Find(start, end).Count == 2);
            // Each changed area costs a scan.
            Assert.Equal(isPassable && turn == 1 ? 1 : 0, tracker.ChangedAreas.Count);
        }
        Assert.Equal(0, Memory.AllocatedBy(20, TurnAndPoll));

        void TurnAndPoll()
        {
            solid.Transform.Rotation *= MathUtil.Euler(0, 14, 0);
            tracker.Poll(new LayerMask(1));
        }
    }

    [Fact]
    public void Path_from_a_narrow_gap_starts_on_the_floor_and_not_on_top_of_its_walls()
    {
        // The boxes leave a gap 0.9 wide between tops at 1.2. A start placed on one of those tops
        // would have no way down to the goal.
        Box(new(-2.45f, 0.6f, 0), new(4, 1.2f, 6));
        Box(new(2.45f, 0.6f, 0), new(4, 1.2f, 6));

        Near(new(0, 0, 12), Find(new(0, 0, 1), new(0, 0, 12))[^1]);
    }

    [Fact]
    public void Long_look_ahead_does_not_steer_through_the_wall_inside_a_hairpin()
    {
        // Reaches from the ground's edge at X -10 to X 4, so the only way is around that end.
        // Start and goal are just 1.6 apart, less than the look-ahead of 2.
        var wall = Box(new(-3, 1, 0), new(14, 2, 0.1f));
        var mover = Authored.With(Mover(new(0, 0, -0.8f), new(0, 0, 0.8f)), "_lookAhead", 2f);

        for (var step = 0; step < 300; step++)
        {
            Clock.Frames(1);
            var position = mover.Transform.Position;
            Assert.True(Vector3.Distance(position, wall.ClosestPoint(position)) > 0.15f, $"Too close at {position}.");
        }

        Near(new(0, 0, 0.8f), mover.Transform.Position, 0.4f);
    }

    [Fact]
    public void Only_the_latest_request_calls_back_and_paths_fail_without_a_grid()
    {
        var results = new List<string>();
        _seeker.PathCompleted += path => results.Add($"{path.End.X} failed: {path.Failed}");
        // Replaced by the next request before any frame runs, so neither its own callback nor the
        // event may fire.
        _seeker.StartPath(Vector3.Zero, Vector3.UnitX).Completed = _ => results.Add("replaced");
        _seeker.StartPath(Vector3.Zero, Vector3.UnitX * 2);
        Clock.Frames(2);
        _seeker.StartPath(Vector3.Zero, Vector3.UnitX * 3);
        _seeker.CancelCurrentPathRequest();
        Clock.Frames(2);
        _grid.Enabled = false;
        _seeker.StartPath(Vector3.Zero, Vector3.UnitX * 4);
        Clock.Frames(2);

        // Request 1 was replaced and request 3 cancelled, so both stay silent. Request 4 has no
        // grid, yet it still reports back, as failed.
        Assert.Equal(["2 failed: False", "4 failed: True"], results);
    }

    [Fact]
    public void Two_crowds_pass_through_each_other_without_touching_and_repeat_exactly()
    {
        Vector3[] Run()
        {
            // Integer division makes six columns from X -3 to 3.5, and the remainder puts each
            // pair at Z -6 and 6. Mirrored goals send every pair straight at each other.
            var starts = Enumerable
                .Range(0, 12)
                .Select(i => new Vector3(i / 2 * 1.3f - 3, 0, i % 2 * 12 - 6))
                .ToArray();
            var movers = starts.Select(start => Mover(start, start with { Z = -start.Z })).ToArray();
            for (var step = 0; step < 450; step++)
            {
                Clock.Frames(1);
                Assert.True(SmallestGap(movers) > 0.7f);
            }
            foreach (var mover in movers)
                Near(mover.Destination!.Value, mover.Transform.Position, 0.4f);
            Assert.Equal(0, Memory.AllocatedBy(50, () => Clock.Frames(1)));
            Vector3[] ends = [.. movers.Select(mover => mover.Transform.Position)];
            // Removed at once, so the second run starts without the first run's movers.
            foreach (var mover in movers)
                EngineObject.DestroyNow(mover.SceneObject);
            return ends;
        }

        Assert.Equal(Run(), Run());
    }

    [Fact]
    public void Movers_spawned_on_one_spot_separate()
    {
        // Movers on the same point have no direction between them to separate along.
        PathMover[] movers = [Mover(Vector3.Zero, null), Mover(Vector3.Zero, null), Mover(Vector3.Zero, null)];
        Clock.Run(2);
        Assert.True(SmallestGap(movers) > 0.7f);
    }

    /// <summary>
    /// Pairs each mover with the earlier ones only, which skips its zero distance to itself. Min
    /// throws without a pair, so at least two movers are needed.
    /// </summary>
    private static float SmallestGap(PathMover[] movers) =>
        movers
            .SelectMany(
                (a, i) => movers.Take(i).Select(b => Vector3.Distance(a.Transform.Position, b.Transform.Position))
            )
            .Min();

    private static PathMover Mover(Vector3 position, Vector3? destination)
    {
        var owner = new SceneObject("mover");
        owner.Transform.Position = position;
        var (seeker, avoidance) = (owner.AddComponent<Seeker>(), owner.AddComponent<AvoidanceController>());
        // The fields are named by strings, so renaming them in PathMover has to be repeated here.
        var mover = Authored.With(
            Authored.With(owner.AddComponent<PathMover>(), "_seeker", seeker),
            "_avoidance",
            avoidance
        );
        mover.Destination = destination;
        return mover;
    }

    private static BoxCollider Box(Vector3 position, Vector3 size)
    {
        var box = Solid<BoxCollider>("box", position);
        box.Size = size;
        return box;
    }

    private List<Vector3> Find(Vector3 start, Vector3 end)
    {
        // Two frames let the request finish before its points are copied.
        var path = _seeker.StartPath(start, end);
        Clock.Frames(2);
        return [.. path.Points];
    }
}
