/*
 * Drives cast-based detection at three levels: RaycastDetector on its own, RaycastDetectorState
 * with its evaluators, and GroundDetectionState. The first two tests record events as short
 * strings, so that AssertEvents can compare both their content and their order. The states publish
 * into variables passed to them as authored fields. They work between CheckoutEnter and
 * CheckoutExit, and the tests also check what remains after leaving.
 */
namespace Tests;

public sealed class CastTests : DetectionTest
{
    private static readonly Vector3 Ahead = new(0, 0, 5);

    [Fact]
    public void Ray_raises_its_events_in_order_across_a_wall_two_targets_and_the_sky()
    {
        // The wall stands at x = 0, A at 2 and B at 4, all 5 units ahead. The casts below start at
        // x = 0, 2, 4 and 6, so the last one hits nothing.
        new SceneObject("Wall").AddComponent<BoxCollider>().Transform.Position = Ahead;
        Visitor("A").Transform.Position = Ahead with { X = 2 };
        Visitor("B").Transform.Position = Ahead with { X = 4 };
        var ray = new RaycastDetector { RayMask = LayerMask.Everything };
        ray.onStartAnyHit += _ => Record("+surface");
        ray.onStopAllHit += _ => Record("-surface");
        ray.onAnySurfaceHit += _ => Record("surface");
        ray.onStartHitAnyTarget += _ => Record("+any");
        ray.onStopHitAnyTarget += _ => Record("-any");
        ray.onStartHitTarget += (root, _) => Record("+" + root.Name);
        ray.onStopHitTarget += (root, _) => Record("-" + root.Name);
        ray.onAnyTargetHit += _ => Record("target");

        // The surface events span the wall and both targets, and the any-target events span A and
        // B. Moving from A to B therefore changes only the individual target, and the last cast
        // closes whatever is still open.
        string[] expected =
        [
            "surface, +surface",
            "+any, +A, target, surface",
            "-A, +B, target, surface",
            "-B, -any, -surface",
        ];
        for (var i = 0; i < expected.Length; i++)
        {
            ray.Raycast(out _, new Vector3(2 * i, 0, 0), Vector3.UnitZ, 10, ["Body"]);
            AssertEvents(expected[i]);
        }

        // The second cast runs along the row from x = -3. It has to pass the untagged wall and the
        // ignored collider of A before it reaches B as the first valid hit.
        HashSet<Collider> ignored = [Scenes.FindComponents<SphereCollider>().Single(part => part.Name == "A0")];
        Assert.True(
            ray.RaycastNonAllocFirstValid(
                out _,
                Ahead with
                {
                    X = -3,
                },
                Vector3.UnitX,
                10,
                ["Body"],
                ignored,
                LayerMask.Everything
            )
        );
        AssertEvents("+any, +B, target, surface, +surface");
    }

    [Theory]
    [InlineData(true, "+Known, -Known")]
    [InlineData(false, "+Known, -Known, +Stranger")]
    public void Ray_state_publishes_what_its_evaluators_accept(bool needsBoth, string events)
    {
        // ActorEEE writes the actors it detects into this dictionary, which makes visible which
        // members of the filter were evaluated.
        var recorded = new DetectedActorDictionary();
        var actors = Authored.Make<ActorEEE>(
            ("_detectedActorsCVK", Key<DetectedActorDictionaryCVK, DetectedActorDictionary>(recorded))
        );
        var tags = new StringListSet();
        tags.Add("Known");
        List<EnterExitEvaluator> members = [actors, Authored.Make<MainTagContainerAnyTagEEE>(("_allowedTags", tags))];
        // The stranger is an actor but lacks the Known tag, so AND rejects it while OR accepts it.
        // The known visitor passes both.
        EnterExitEvaluator root = needsBoth
            ? Authored.Make<ANDFilterEEE>(("_detectorFilters", members))
            : Authored.Make<ORFilterEEE>(("_evaluators", members));
        var (bodies, detected) = (new StringListSet(), new List<SceneObject>());
        bodies.Add("Body");
        var state = Authored.Make<RaycastDetectorState>(
            ("_rootFilter", root),
            ("_detectableTags", bodies),
            ("_defaultMaxRayLength", 10f),
            ("_raycastDetector", new RaycastDetector { RayMask = LayerMask.Everything }),
            ("_raycastHitOutputCVK", Key<RaycastHitCVK, RaycastHit>(default)),
            ("_currentTargetCVK", Key<TransformCVK, Transform>(null!)),
            ("_detectedListCVK", Key<IListSceneObjectCVK, IList<SceneObject>>(detected))
        );
        state.onEnter += info => Record("+" + info.Detected.Name);
        state.onExit += info => Record("-" + info.Detected.Name);
        state.CheckoutEnter(Owner);
        var stranger = Visitor("Stranger");

        Move(Visitor("Known", 1, "Known"), Ahead);
        // At half the distance the stranger hides the known visitor from the ray, which ends that
        // detection even when the stranger itself is rejected.
        Move(stranger, Ahead / 2);

        AssertEvents(events);
        Assert.Equal(needsBoth ? [] : [stranger.SceneObject], detected);
        // AND evaluates every member, so the actor that it rejects is recorded too.
        Assert.Equal([stranger], recorded.Keys);
        state.CheckoutExit();
        Assert.Empty(detected);
        // Leaving the state clears the record under OR. Under AND the stranger was never accepted
        // by the root filter, and its entry remains.
        Assert.Equal(needsBoth, recorded.Count > 0);
    }

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(2, false, true)]
    [InlineData(5, false, false)]
    public void Grounded_only_within_the_grounded_distance(float height, bool isGrounded, bool isFound)
    {
        var platform = new SceneObject("Platform").AddComponent<BoxCollider>();
        platform.Size = new Vector3(9, 1, 9);
        // The platform is 1 high, so this centre puts its top exactly height below the origin: for
        // 2, the centre is at -2.5 and the top at -2.
        platform.Transform.Position = new Vector3(0, -0.5f - height, 0);
        var body = platform.SceneObject.AddComponent<Rigidbody>();
        (body.UseGravity, body.Velocity) = (false, Vector3.UnitX);
        var (isOnGround, normal) = (Field<boolCVK, bool>(false), Field<Vector3CVK, Vector3>(default));
        var state = Authored.Make<GroundDetectionState>(
            ("_isOnGround", isOnGround),
            ("_groundNormal", normal),
            ("_moveTransform", Field<TransformCVK, Transform>(Owner.Transform)),
            ("_groundMask", LayerMask.Everything)
        );

        state.CheckoutEnter(Owner);
        // The flag is checked before any frame has run, so entering the state must already perform
        // a detection.
        Assert.Equal(isGrounded, isOnGround.Value);
        Clock.Frames(2);

        Assert.Equal(isGrounded, isOnGround.Value);
        // Ground can be reported without counting as grounded: at height 2 the transform, velocity
        // and normal are filled in while the flag stays false. At height 5 nothing is found and
        // they are empty or zero.
        Assert.Equal(isFound ? platform.Transform : null, state.LatestArg.GroundTransform);
        Assert.Equal(isFound ? 1 : 0, state.LatestArg.GroundVelocity.X, 0.01f);
        Assert.Equal(isFound ? 1 : 0, normal.Value.Y, 0.01f);
        state.CheckoutExit();
        Assert.False(isOnGround.Value);
    }
}
