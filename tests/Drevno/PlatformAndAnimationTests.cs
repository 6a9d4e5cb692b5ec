using Drevno;
using Drevno.Components;

namespace Tests;

public sealed class PlatformAndAnimationTests : WorkshopTest
{
    private const string Points = """ "A": {}, "B": { "at": [4, 0, 0] }, "C": { "at": [4, 4, 0] } """;

    [Fact]
    public void A_looping_platform_goes_to_the_negative_offset_first_and_stands_still_when_off()
    {
        var platform = Copy(
            "Levels/Props/Platform",
            """ "LoopingPhysicalPlatform": { "_useMovementPoints": false, "_movementOffset": [2, 0, 0] } """
        ).Transform;
        Run(0.9f);
        Assert.Equal(-2, platform.Position.X, 0.35f);
        Run(1);
        Assert.Equal(2, platform.Position.X, 0.45f);

        platform.GetComponent<IPlatformHolder>()!.Platform!.Activate(false);
        Frames(2);
        var parked = platform.Position;
        Run(0.5f);
        Assert.Equal(parked, platform.Position);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    [InlineData(-1)]
    public void Paths_that_do_not_loop_end_at_the_last_point_whatever_the_duration(float duration)
    {
        var platform = Make<LoopingPhysicalPlatform>(
            $$""" "_looping": false, "_duration": {{duration}}, "_movementPointTransforms": ["./A", "./B", "./C"] """,
            children: Points
        );
        var mover = Make<MovingScriptAnimation>(
            $$""" "looping": false, "duration": {{duration}}, "movementPointTransforms": ["./A", "./B", "./C"] """,
            children: Points
        );
        Run(2.5f);
        AssertNear(new Vector3(4, 4, 0), platform.Transform.Position, 0.3f);
        AssertNear(new Vector3(4, 4, 0), mover.Transform.Position);
        Assert.True(platform.GetComponent<Rigidbody>()!.IsKinematic);
    }

    [Fact]
    public void A_toggled_platform_switches_paths_whatever_the_argument()
    {
        var root = InlineTemplate.Spawn(
            $$"""
            "children": { {{Points}}, "Lift": { "from": "Levels/Props/Platform", "components": { "ToggledPhysicalPlatform": {
                "_autoEnable": false, "_activeMovementPointTransforms": ["/A", "/B"], "_deActiveMovementPointTransforms": ["/B", "/A"] } } } }
            """
        );
        var lift = root.GetComponentInChildren<ToggledPhysicalPlatform>()!;
        Run(1.5f);
        Assert.Equal(4, lift.Transform.Position.X, 0.3f);
        lift.Activate(true);
        Run(1.5f);
        Assert.Equal(0, lift.Transform.Position.X, 0.3f);
    }

    [Fact]
    public void A_rotating_platform_rotates_at_half_its_speed_and_reverses_when_off()
    {
        var platform = Make<LoopingPhysicalRotatingPlatform>(
            """ "_rotateDir": [0, 1, 0], "_rotateSpeed": 80, "_switchDirectionOnActive": true """
        );
        Run(1);
        Assert.Equal(40, platform.Transform.EulerAngles.Y, 1.5f);
        platform.Activate(false);
        Run(0.5f);
        Assert.Equal(20, platform.Transform.EulerAngles.Y, 1.5f);
    }

    [Theory]
    [InlineData("false", 0)]
    [InlineData("true", 60)]
    public void A_rotation_swings_back_unless_it_has_one_direction(string oneDirection, float yaw)
    {
        var swing = Make<RotatingScriptAnimation>($$""" "RotateSpeed": 30, "OneDirection": {{oneDirection}} """);
        Run(2);
        Assert.Equal(0, MathUtil.DeltaAngle(yaw, swing.Transform.EulerAngles.Y), 1.5f);
    }

    [Fact]
    public void The_fan_lists_a_wall_once_and_ends_at_it_without_allocating()
    {
        var sight = Make<LineOfSightCaster>(""" "layerMask": "Default" """);
        Frames(3);
        var mesh = sight.GetComponent<MeshRenderer>()!.Mesh!;
        Assert.Equal((61, 59 * 3, false), (mesh.Points.Length, mesh.Triangles.Length, sight.IsHitting));
        AssertNear(new Vector3(-MathF.Sqrt(3) / 2, 0, 0.5f) * 5, mesh.Points[1]);

        var wall = Copy("Levels/Props/Platform", position: 3 * Vector3.UnitZ).GetComponent<Collider>()!;
        Frames(2);
        Assert.Equal([wall], sight.HittingColliders);
        AssertNear(2.25f * Vector3.UnitZ, mesh.Points[31], 0.01f);
        Assert.Equal(0, Memory.AllocatedBy(5, () => Frames(1)));
    }

    [Fact]
    public void State_behaviors_set_parameters_raise_events_and_play_sound_per_animator()
    {
        Resources.AddText(
            "Controller",
            """
            { "asset": { "type": "AnimatorController", "_states": {
                "Rest": { "behaviours": [{ "type": "SetParameterAnimator", "ParametersToSet": [["Int", "Rests", [["OnStateEnter", false, 1]]]] }] },
                "Work": { "on": { "Quit": "Rest" }, "behaviours": [
                    { "type": "SetParameterAnimator", "ParametersToSet": [
                        ["Trigger", "Quit", [["OnStateUpdate", true]]],
                        ["Int", "Mood", [["OnStateEnter", false, 2.9], ["OnStateExit", false, -1.9]]]
                    ] },
                    { "type": "EventAnimator", "GEvent": "Galleries/Parts/Workshop/Assets/Rang", "UpdateTime": "OnStateExit" },
                    { "type": "PlayAudio", "AudioClip": "Sounds/Things/PhoneRing", "Volume": 0.5, "StopSound": true }
                ] }
            } } }
            """
        );
        Animator[] animators =
        [
            Make<Animator>(""" "_controller": "Controller" """),
            Make<Animator>(""" "_controller": "Controller" """),
        ];
        var exits = 0;
        Resources.Load<GameEvent>("Galleries/Parts/Workshop/Assets/Rang")!.AddInstantListener(_ => exits++);
        Frames(1);
        Assert.All(
            animators,
            animator => Assert.Equal(("Rest", 1), (animator.StateName, animator.GetInteger("Rests")))
        );
        Array.ForEach(animators, animator => animator.Play("Work"));
        Assert.All(animators, animator => Assert.Equal(("Work", 2, true), Observe(animator)));
        Frames(3);
        Assert.All(animators, animator => Assert.Equal(("Rest", -1, false), Observe(animator)));
        Assert.Equal(2, exits);

        static (string?, int, bool) Observe(Animator animator) =>
            (animator.StateName, animator.GetInteger("Mood"), animator.GetComponent<AudioSource>()!.IsPlaying);
    }

    [Fact]
    public void Placers_replace_their_children_and_drop_coinciding_points()
    {
        var grid = Make<GridObjectPlacer>(
            """ "width": 2, "objectTemplate": "Galleries/Parts/Workshop/Shared/Tile" """,
            children: Points
        );
        grid.InstantiateObjects();
        grid.SetPositions();
        Assert.Equal([-0.5f, 0.5f], grid.GetComponentsInChildren<Block>().Select(block => block.Transform.Position.X));
        Assert.Equal(2, grid.Transform.ChildCount);

        Assert.Equal(25, Make<SphereObjectPlacer>().ConstructLocalPositions().Count);
        Assert.Equal(6, Make<SphereObjectPlacer>(""" "SliceCount": 4 """).ConstructLocalPositions().Count);

        var colliders = Make<PlaceColliderOnVertices>(others: """ "MeshRenderer": {}, """);
        (colliders.GetComponent<MeshRenderer>()!.Mesh = new Mesh()).Set(
            [Vector3.UnitX, Vector3.UnitX, Vector3.UnitY],
            []
        );
        colliders.PlaceColliders(true);
        colliders.ClearDuplicates();
        Assert.Equal(
            [Vector3.UnitX, Vector3.UnitY],
            colliders.PlacedColliders.Select(collider => collider.Transform.Position)
        );
    }

    [Fact]
    public void Centering_moves_the_pivot_but_not_the_children()
    {
        var pivot = Make<CenterPivot>(children: """ "Right": { "at": [4, 0, 0] }, "Left": { "at": [2, 2, 0] } """);
        pivot.CenterUsingPivots();
        pivot.SortByX();
        Assert.Equal(
            (new Vector3(3, 1, 0), new Vector3(2, 2, 0)),
            (pivot.Transform.Position, pivot.Transform.GetChild(0).Position)
        );

        var scaled = Make<UniformScaled>(""" "Axis": "XZ", "ScaleType": "Max" """);
        scaled.Transform.LocalScale = new Vector3(1, 4, 3);
        Frames(1);
        Assert.Equal(new Vector3(3, 4, 3), scaled.Transform.LossyScale);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_rotating_platform_aims_at_a_direction_and_reports_its_arrival(int side)
    {
        var (platform, arrivals) = (new SceneObject().AddComponent<AimingPlatform>(), new List<Vector3>());
        platform.Aim(Vector3.UnitX * side, () => arrivals.Add(platform.Transform.Forward));
        Run(2);
        AssertNear(Vector3.UnitX * side, Assert.Single(arrivals), 0.06f);
    }

    private sealed class AimingPlatform : PhysicalRotatingPlatform
    {
        public void Aim(Vector3 direction, Action onEnd) => PhysicsDoRotate(Body, direction, 2, onEnd);

        protected override void OnActivate(bool activated) { }
    }
}
