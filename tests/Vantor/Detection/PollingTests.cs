/*
 * Checks detectors that find visitors by polling or by collision, and the states that turn their
 * findings into lists and events. Most tests move a visitor in and out and compare the recorded
 * events as one string, in which order matters; AssertEvents covers just what was recorded since
 * its last call. Sphere builds a running detector that records + and - for single colliders and ++
 * and -- for masters. The collision tests use a plate with a CollisionDetector, and visitors whose
 * child colliders are made detectable.
 */
namespace Tests;

public sealed class PollingTests : DetectionTest
{
    /// <summary>
    /// Ungrouped, each collider is its own master and gets both kinds of event. Grouped, the two
    /// colliders share one master, which enters with the first of them and exits with the last, so
    /// the name after ++ or -- is that of the collider that caused the change.
    /// </summary>
    [Theory]
    [InlineData(false, "+A0, ++A0, +A1, ++A1", "-A0, --A0", "-A1, --A1")]
    [InlineData(true, "+A0, ++A0, +A1", "-A0", "-A1, --A1")]
    public void Masters_are_colliders_or_their_owners(bool isGrouped, string enters, string firstExit, string lastExit)
    {
        Sphere(("_useMultiple", isGrouped));
        var visitor = Visitor("A", 2);
        var (first, second) = (visitor.Transform.GetChild(0), visitor.Transform.GetChild(1));

        Move(first, Vector3.Zero);
        Move(second, Vector3.Zero);
        AssertEvents(enters);
        Move(first, Outside);
        AssertEvents(firstExit);
        // The second collider is still inside, so its exit has to be reported for an object that
        // is already destroyed.
        DestroyNow(visitor.SceneObject);
        Clock.Frames(1);
        AssertEvents(lastExit);
    }

    [Fact]
    public void Detector_states_list_the_mains_and_objects_that_are_inside()
    {
        var sphere = Sphere();
        // Sphere returns a running detector. It is stopped here so that the lists can fill only if
        // entering the states starts it, and the last assertion shows that it stops again once
        // both have exited.
        sphere.StopIfNot();
        var mains = new SignalingList<IMainBehaviour, MainBehaviour>();
        var objects = new SignalingList<SceneObject, SceneObject>();
        MonoStateComponent[] states =
        [
            Authored.Make<DetectionComponentState>(
                ("_detectionComponent", new VarField<DetectionComponentCVK, DetectionComponent>(sphere)),
                (
                    "_detectedList",
                    new VarField<SignalingListIMainBehaviourCVK, SignalingList<IMainBehaviour, MainBehaviour>>(mains)
                )
            ),
            Authored.Make<DetectionComponentSceneObjectState>(
                ("_detectionComponent", new VarField<DetectionComponentCVK, DetectionComponent>(sphere)),
                (
                    "_detectedList",
                    new VarField<SignalingListSceneObjectCVK, SignalingList<SceneObject, SceneObject>>(objects)
                )
            ),
        ];
        foreach (var state in states)
            state.CheckoutEnter(Owner);
        var visitor = Visitor("A");

        Move(visitor, Vector3.Zero);
        // The same contact is listed differently: one state stores the main that owns the
        // collider, the other the collider's own object, A0.
        Assert.Same(visitor, Assert.Single(mains));
        Assert.Equal(["A0"], objects.Select(item => item.Name));
        Move(visitor, Outside);
        Assert.Empty(mains);
        Assert.Empty(objects);

        foreach (var state in states)
            state.CheckoutExit();
        Assert.False(sphere.IsRunning);
    }

    [Fact]
    public void Main_with_two_colliders_is_added_to_and_removed_from_the_list_once()
    {
        var mains = new SignalingList<IMainBehaviour, MainBehaviour>();
        mains.onAdd += (_, main) => Record("+" + main.Name);
        mains.onRemove += (_, main) => Record("-" + main.Name);
        Authored
            .Make<DetectionComponentState>(
                ("_detectionComponent", new VarField<DetectionComponentCVK, DetectionComponent>(Sphere())),
                (
                    "_detectedList",
                    new VarField<SignalingListIMainBehaviourCVK, SignalingList<IMainBehaviour, MainBehaviour>>(mains)
                )
            )
            .CheckoutEnter(Owner);
        AssertEvents("");
        var visitor = Visitor("A", 2);

        Move(visitor, Vector3.Zero);
        Move(visitor, Outside);

        // The main is added after the events of its first collider, and the second adds nothing.
        // When both leave together, the main is removed along with A0, before the exit of A1 is
        // reported, and is not removed again.
        AssertEvents("+A0, ++A0, +A, +A1, ++A1, -A0, --A0, -A, -A1, --A1");
    }

    [Fact]
    public void Handler_may_stop_the_detector_in_the_middle_of_a_poll()
    {
        var sphere = Sphere();
        // Two visitors are placed inside before any frame runs, so one poll finds both. The
        // handler stops the detector at the first, which must then get its exits, while the second
        // must not be reported at all.
        sphere.onMasterEnter += _ => sphere.StopIfNot();
        Visitor("A").Transform.Position = Visitor("A").Transform.Position = Vector3.Zero;

        Clock.Frames(3);

        AssertEvents("+A0, ++A0, -A0, --A0");
        Assert.Empty(sphere.ConfirmedSingularDetected);
    }

    /// <summary>
    /// Both visitors are within the radius of 3. Ahead lies on the Z axis and Aside on the X axis,
    /// 90 degrees from it, so an angle of 30 keeps Ahead and its inverse keeps Aside. Only Aside
    /// has the Enemy tag, and the wall at X = 1 stands between the centre and Aside at 2.5.
    /// </summary>
    [Theory]
    [InlineData(""" "type": "AngleFilterCDF", "_angle": 30 """, "Ahead0")]
    [InlineData(""" "type": "AngleFilterCDF", "_angle": 30, "_inverse": true """, "Aside0")]
    [InlineData(""" "type": "MainTagFilterCDF", "_mustSubsetKeys": ["Characters/Tags/Enemy"] """, "Aside0")]
    [InlineData(
        """ "type": "RayBlockFilterCDF", "_layer": "Default", "_bufferSize": 4, "_blockerTag": "Wall" """,
        "Ahead0"
    )]
    public void Filter_decides_which_of_two_visitors_counts(string filter, string confirmed)
    {
        Resources.AddText("Test/Filter", $$"""{ "asset": { {{filter}} } }""");
        var sphere = Sphere(
            (
                "_continuousDetectionFilters",
                new List<ContinuousDetectionFilter> { Resources.Load<ContinuousDetectionFilter>("Test/Filter")! }
            )
        );
        new SceneObject { Tag = "Wall" }
            .AddComponent<BoxCollider>()
            .Transform.Position = Vector3.UnitX;

        Move(Visitor("Ahead"), Vector3.UnitZ * 2.5f);
        Move(Visitor("Aside", 1, "Enemy"), Vector3.UnitX * 2.5f);

        // The wall has a collider within the radius too, so the check looks only at objects tagged
        // Body.
        Assert.Equal(
            confirmed,
            Assert.Single(sphere.ConfirmedSingularDetected.Keys, found => found.Tag == "Body").Name
        );
    }

    [Theory]
    [InlineData(0.4f, 1)]
    [InlineData(0, 0)]
    public void View_cone_detects_only_what_its_rays_reach(float raysPerDegree, int seen)
    {
        var eye = InlineTemplate.Spawn(
            $$"""
            "components": {
                "MeshRenderer": {}, "VisualFieldOfViewDetection": { "_visualFieldOfView": ".", "_beginOnStart": true },
                "VisualFieldOfView": { "_viewMeshFilter": ".", "_obstacleMask": "Default", "_meshResolution": {{raysPerDegree}} }
            }
            """
        );
        // Near and Hidden are on the same axis, at 3 and 8, with Near in front. Aside is about 59
        // degrees off that axis. With a resolution of zero not even Near is found, and the
        // expected sequence is empty.
        Move(Visitor("Near"), new Vector3(0, 0, 3));
        Move(Visitor("Hidden"), new Vector3(0, 0, 8));
        Move(Visitor("Aside"), new Vector3(5, 0, 3));

        Assert.Equal(
            Enumerable.Repeat("Near0", seen),
            eye.GetComponent<DetectionComponent>()!.ConfirmedSingularDetected.Keys.Select(found => found.Name)
        );
    }

    [Fact]
    public void Main_that_lost_its_tag_in_a_collision_still_exits()
    {
        var plate = new SceneObject("Plate").AddComponent<BoxCollider>().SceneObject.AddComponent<CollisionDetector>();
        var state = Authored.Make<CollisionMainDetectionState>(
            ("_collisionDetectors", Field<ListCollisionDetectorCVK, List<CollisionDetector>>([plate])),
            ("_allowedKeys", Field<ListHashSetstringCVK, ListHashSet<string>>(["Enemy"]))
        );
        state.onUniqueEnter += args => Record("+" + args.CollidedMain!.Name);
        state.onUniqueExit += args => Record("-" + args.CollidedMain!.Name);
        state.CheckoutEnter(Owner);
        var visitor = Visitor("A", 2, "Enemy");
        foreach (var part in visitor.Transform.Children)
            part.SceneObject.AddComponent<CollisionDetectable>();
        visitor.GetComponent<Rigidbody>()!.IsKinematic = false;

        Move(visitor, Vector3.UnitY);
        // The tag that let the main in is gone before the contact ends. The exit must not depend
        // on it, or the main would stay listed for good.
        visitor.RemoveTag("Enemy");
        Move(visitor, Outside);

        AssertEvents("+A, -A");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Main_that_left_a_collision_without_an_exit_is_reported_in_its_next_life(bool isPooled)
    {
        var plate = new SceneObject("Plate").AddComponent<BoxCollider>().SceneObject.AddComponent<CollisionDetector>();
        var state = Authored.Make<CollisionMainDetectionState>(
            ("_collisionDetectors", Field<ListCollisionDetectorCVK, List<CollisionDetector>>([plate]))
        );
        state.onUniqueEnter += _ => Record("+");
        state.onUniqueExit += _ => Record("-");
        state.CheckoutEnter(Owner);
        var template = Visitor("A", 2);
        // The template is equipped before Retrieve, because the retrieved object is the one that
        // moves and it needs the pool member and the detectable colliders.
        template.SceneObject.AddComponent<GOPoolMember>();
        template.GetComponent<Rigidbody>()!.IsKinematic = false;
        foreach (var part in template.Transform.Children)
            part.SceneObject.AddComponent<CollisionDetectable>();
        var pool = PointerModelSceneObjectPool.MainInstance;
        var visitor = pool.Retrieve(template.SceneObject)!;

        Move(visitor.Transform, Vector3.UnitY);
        // Returning to the pool empties the dictionary without an exit event, so the same object
        // counts as new when it is retrieved and touches the plate again: +, +, -. Switching it
        // off and on brings no second enter, and the one exit comes when it finally leaves: +, -.
        if (isPooled)
        {
            visitor.GetComponent<GOPoolMember>()!.ReturnPool();
            Assert.Empty(state.DetectionDictionary);
            Assert.Same(visitor, pool.Retrieve(template.SceneObject));
        }
        else
        {
            visitor.SetActive(false);
            visitor.SetActive(true);
        }
        Move(visitor.Transform, Vector3.UnitY);
        Move(visitor.Transform, Outside);

        AssertEvents(isPooled ? "+, +, -" : "+, -");
        Assert.Empty(state.DetectionDictionary);
    }

    [Fact]
    public void Main_that_a_handler_destroys_at_its_first_collision_is_not_listed()
    {
        var plate = new SceneObject("Plate").AddComponent<BoxCollider>().SceneObject.AddComponent<CollisionDetector>();
        // Two states listen to the same plate. The handler of the first destroys the main during
        // the contact, and neither may keep an entry for it, including the one that has no
        // handler.
        var states = new CollisionMainDetectionState[2];
        for (var i = 0; i < states.Length; i++)
        {
            states[i] = Authored.Make<CollisionMainDetectionState>(
                ("_collisionDetectors", Field<ListCollisionDetectorCVK, List<CollisionDetector>>([plate]))
            );
            states[i].CheckoutEnter(Owner);
        }
        states[0].onUniqueEnter += args => DestroyNow(args.CollidedMain!.SceneObject);
        var visitor = Visitor("A", 2);
        visitor.GetComponent<Rigidbody>()!.IsKinematic = false;
        foreach (var part in visitor.Transform.Children)
            part.SceneObject.AddComponent<CollisionDetectable>();

        Move(visitor, Vector3.UnitY);

        Assert.False(Alive(visitor));
        Assert.All(states, state => Assert.Empty(state.DetectionDictionary));
    }

    /// <summary>
    /// Without merging, the two colliders of the visitor give two enters and two exits. With
    /// merging, contacts of the same main close together count as one.
    /// </summary>
    [Theory]
    [InlineData(false, "+A, +A, -A, -A")]
    [InlineData(true, "+A, -A")]
    public void Single_detector_state_can_merge_the_contacts_of_a_main_within_a_few_frames(bool merges, string events)
    {
        var plate = new SceneObject("Plate").AddComponent<BoxCollider>().SceneObject.AddComponent<CollisionDetector>();
        var state = Authored.Make<SingularCollisionMainDetectionState>(
            ("_collisionDetector", new VarField<CollisionDetectorCVK, CollisionDetector>(plate)),
            ("_allowSingleMainByFrame", merges)
        );
        state.onUniqueEnter += args => Record("+" + args.CollidedMain!.Name);
        state.onUniqueExit += args => Record("-" + args.CollidedMain!.Name);
        state.CheckoutEnter(Owner);
        var visitor = Visitor("A", 2);
        foreach (var part in visitor.Transform.Children)
            part.SceneObject.AddComponent<CollisionDetectable>();
        visitor.GetComponent<Rigidbody>()!.IsKinematic = false;

        // The second visit must give the same events as the first, so merging may not swallow a
        // later, separate contact.
        for (var visit = 0; visit < 2; visit++)
        {
            Move(visitor, Vector3.UnitY);
            Move(visitor, Outside);
            AssertEvents(events);
        }
    }

    private OverlapSphereDetection Sphere(params (string, object?)[] fields)
    {
        var sphere = Authored.Make<OverlapSphereDetection>([
            ("_radius", 3f),
            ("_layer", LayerMask.Everything),
            .. fields,
        ]);
        sphere.onSingleEnter += args => Record("+" + args.OtherSceneObject.Name);
        sphere.onSingleExit += args => Record("-" + args.OtherSceneObject.Name);
        sphere.onMasterEnter += args => Record("++" + args.OtherSceneObject.Name);
        sphere.onMasterExit += args => Record("--" + args.OtherSceneObject.Name);
        // Begun only after the handlers are attached, so that no event of the detector is missed.
        sphere.BeginIfNot();
        return sphere;
    }
}
