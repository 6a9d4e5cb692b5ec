/*
 * Checks frame hit detections, which sweep a shape along a path and report the colliders they
 * meet. Create writes a factory as text, loads it and returns a prepared detection whose hits go
 * into _hits. The first two tests drive it through _runner in the order start, update, stop, and
 * the last lets a FrameDetectionWorker build and drive its own from the same asset.
 */
namespace Tests;

public sealed class SweepTests : EngineTest
{
    private readonly DetectionRunner _runner = new();
    private readonly List<string> _hits = [];

    /// <summary>
    /// Ahead is about 1.58 from the origin and 18 degrees off the Z axis, Aside about 1.51 and 82
    /// degrees. Both fit the sphere of 2, only Ahead fits the cone, and only Aside stays within the
    /// box's 0.5 along Z.
    /// </summary>
    [Theory]
    [InlineData("Sphere", """ "Radius": { "default": 2 } """, "Ahead Aside")]
    [InlineData("Cone", """ "Radius": { "default": 2 }, "Angle": { "default": 45 } """, "Ahead")]
    [InlineData("Box", """ "HalfExtents": { "default": [2, 1, 0.5] } """, "Aside")]
    public void Shape_reports_what_is_inside_it_once_per_sweep(string shape, string size, string inside)
    {
        Ball("Ahead", new Vector3(0.5f, 0, 1.5f));
        Ball("Aside", new Vector3(1.5f, 0, 0.2f));
        Ball("Far", new Vector3(0, 0, 3));
        var detection = Create(shape, size);

        // Two updates at one pose must report a collider once, yet the next sweep with the same
        // detection must report it again.
        for (var sweep = 0; sweep < 2; sweep++)
        {
            _hits.Clear();
            _runner.TryStart(detection, Vector3.Zero);
            _runner.TryUpdate(Vector3.Zero, Quaternion.Identity);
            _runner.TryUpdate(Vector3.Zero, Quaternion.Identity);
            _runner.TryStop();
            Assert.Equal(inside, string.Join(' ', _hits.Order()));
        }
    }

    [Fact]
    public void Poses_are_sampled_by_path_length_and_tested_again_in_later_frames()
    {
        _runner.TryStart(Create("Sphere", """ "Radius": { "default": 0.1 } """), Vector3.Zero);
        // With a distance of 1 between samples, the path is sampled at 0 and then at 1.2, the
        // first step past 1; 0.9 is too early, and 1.8 is only 0.6 further on. The balls appear
        // afterwards, so the last update can find Sampled only by testing the earlier pose again.
        for (var step = 0; step <= 6; step++)
            _runner.TryUpdate(new Vector3(0.3f * step, 0, 0), Quaternion.Identity);

        Ball("Skipped", new Vector3(0.9f, 0, 0));
        Ball("Sampled", new Vector3(1.2f, 0, 0));
        _runner.TryUpdate(new Vector3(1.8f, 0, 0), Quaternion.Identity);

        Assert.Equal(["Sampled"], _hits);
    }

    [Fact]
    public void Worker_follows_its_point_every_frame_and_reports_nothing_after_a_handler_exits_it()
    {
        // Called to register the asset, from which the worker gets its factory below; the returned
        // detection is not used.
        Create("Sphere", """ "Radius": { "default": 0.5 } """);
        var point = new SceneObject("Point").Transform;
        var (actor, key) = (Actors.Make("Attacker"), Authored.With(new TransformCVK(), "_id", "Point"));
        actor.InitializeIfNot();
        actor.Hold(key, point);
        var worker = new FrameDetectionWorker();
        Authored.With(worker, "_detectionPoint", new RelationVariableField<TransformCVK, Transform> { Key = key });
        Authored.With(worker, "_frameDetectionFactory", Resources.Load<FrameDetectionFactory>("Test/Sweep"));
        worker.OnFirstEnable();
        worker.onHit += hit =>
        {
            _hits.Add(hit.Collider.Name);
            if (hit.Collider.Name == "Far")
                worker.ExitIfNot();
        };
        Ball("Near", Vector3.Zero);
        Ball("Far", new Vector3(3, 0.2f, 0));
        // Both balls named Far are within reach of the point at the same time. The handler exits
        // the worker at the first one, so a second Far in the list would mean that hits go on
        // after the exit.
        Ball("Far", new Vector3(3, -0.2f, 0));

        // Entering already tests the current position, so Near is reported before a frame has run.
        worker.EnterIfNot(TickSource.Of<IUpdateBehaviour>(null), actor.VariableBlackboard, actor);
        Assert.Equal(["Near"], _hits);
        point.Position = new Vector3(3, 0, 0);
        Clock.Frames(2);

        Assert.Equal(["Near", "Far"], _hits);
    }

    private static void Ball(string name, Vector3 position) =>
        InlineTemplate.Spawn(""" "components": { "SphereCollider": { "_radius": 0.05 } } """, position, name);

    private IFrameHitDetection Create(string shape, string size)
    {
        Resources.AddText(
            "Test/Sweep",
            $$"""
            { "asset": { "type": "{{shape}}FrameHitDetectionFactory", "_frameHitDetection": {
                {{size}}, "PerDetectionDistance": { "default": 1 }, "LayerMask": { "default": "Default" }
            } } }
            """
        );
        var detection = Resources.Load<FrameDetectionFactory>("Test/Sweep")!.Create();
        Assert.Empty(Resources.Errors);
        detection.Initialize();
        // The values come from the defaults in the text, so no blackboard or actor is passed.
        detection.UpdateParameters(null, null);
        detection.onUniqueMainHit += hit => _hits.Add(hit.Collider.Name);
        return detection;
    }
}
