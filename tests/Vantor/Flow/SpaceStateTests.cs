/*
 * Tests states that move, turn or measure scene objects, rigidbodies and actors, and one that sets
 * up summed vectors. Each test builds one state with Authored.Make, naming the fields to fill, and
 * enters it for the shared _actor; where the state works over time, Runtime.Frame advances it
 * before the result is read. Variables come either as a fixed VarField value or through a key
 * whose variable _actor holds. Several tests change the input again after CheckoutExit to show
 * that the state has let go of its tick.
 */
namespace Tests;

public sealed class SpaceStateTests : EngineTest
{
    private readonly MonoActor _actor;

    public SpaceStateTests()
    {
        _actor = Actors.Make("Actor");
    }

    [Theory]
    [InlineData(UpdateMode.Update)]
    [InlineData(UpdateMode.FixedUpdate)]
    [InlineData(UpdateMode.LateUpdate)]
    public void Follower_keeps_its_local_offset_when_the_target_rotates(UpdateMode moment)
    {
        var (followed, follower) = (new SceneObject("Followed"), new SceneObject("Follower"));
        follower.Transform.Position = new Vector3(0, 0, 2);
        var state = Authored.Make<SyncTransformState>(
            ("followedSceneObjectCVK", new VarField<SceneObjectCVK, SceneObject>(followed)),
            ("followingSceneObjectCVK", new VarField<SceneObjectCVK, SceneObject>(follower)),
            ("_updatePosition", new VarField<boolCVK, bool>(true)),
            ("_keepPositionOffset", true),
            ("_updateType", moment)
        );

        state.CheckoutEnter(_actor);
        // The offset is taken on enter, while the target is still unrotated: (0, 0, 2) turned by
        // 90 degrees about Y becomes (2, 0, 0).
        followed.Transform.EulerAngles = new Vector3(0, 90, 0);
        Runtime.Frame(0.02f);
        Assert.True(MathUtil.Near(new Vector3(2, 0, 0), follower.Transform.Position));
        state.CheckoutExit();
        // Turning the target back would carry a still active follower to (0, 0, 2), so an
        // unchanged position proves the exit.
        followed.Transform.EulerAngles = Vector3.Zero;
        Runtime.Frame(0.02f);

        Assert.True(MathUtil.Near(new Vector3(2, 0, 0), follower.Transform.Position));
    }

    [Fact]
    public void Smooth_follower_covers_a_fraction_of_the_distance_each_frame()
    {
        var (followed, follower) = (new SceneObject("Followed"), new SceneObject("Follower"));
        followed.Transform.Position = new Vector3(4, 0, 0);
        var state = Authored.Make<SyncTransformState>(
            ("followedSceneObjectCVK", new VarField<SceneObjectCVK, SceneObject>(followed)),
            ("followingSceneObjectCVK", new VarField<SceneObjectCVK, SceneObject>(follower)),
            ("_updatePosition", new VarField<boolCVK, bool>(true)),
            ("_smooth", new VarField<boolCVK, bool>(true)),
            ("_smoothUpdateSpeed", new VarField<floatCVK, float>(5))
        );

        state.CheckoutEnter(_actor);
        // Speed times frame time is the fraction covered: 5 * 0.1 = 0.5, and half of the distance
        // 4 is 2.
        Runtime.Frame(0.1f);

        Assert.Equal(2, follower.Transform.Position.X, 4);
    }

    [Fact]
    public void Body_rotates_in_the_selected_tick_and_stops_on_exit()
    {
        var key = Keys.Make<boolCVK>();
        // Selects the tick: while true the body turns in physics steps, while false in the frame
        // update. The state reads it while running, so the test can switch it without entering
        // again.
        var inSteps = _actor.Hold(key, true);
        var body = new SceneObject("Body").AddComponent<Rigidbody>();
        body.IsKinematic = true;
        var state = Authored.Make<RotateRigidbodyTowardState>(
            ("_rigidbody", new VarField<RigidbodyCVK, Rigidbody>(body)),
            ("_desiredForwardVector", new VarField<Vector3CVK, Vector3>(new Vector3(1, 5, 0))),
            ("_rotationSpeed", new VarField<floatCVK, float>(1000)),
            ("_useAngularVelocity", new VarField<boolCVK, bool> { Key = key }),
            ("_hasLimitedAxis", true),
            ("_acceptedAxis", new Vector3(1, 0, 1))
        );
        // The accepted axis drops the Y part of (1, 5, 0), which leaves a direction along X, a yaw
        // of 90 degrees.
        var sideways = MathUtil.Euler(0, 90, 0);

        state.CheckoutEnter(_actor);
        // Too short for a physics step, so the body must stay as it is. The same length is enough
        // for the whole turn further down, where the flag is false.
        Runtime.Frame(0.001f);
        Assert.True(MathUtil.Near(Quaternion.Identity, body.Rotation), "No physics step has run yet");
        Runtime.Frame(0.02f);
        Assert.True(MathUtil.Near(sideways, body.Rotation));

        body.Rotation = Quaternion.Identity;
        inSteps.Value = false;
        Runtime.Frame(0.001f);
        Assert.True(MathUtil.Near(sideways, body.Rotation));

        state.CheckoutExit();
        body.Rotation = Quaternion.Identity;
        inSteps.Value = true;
        Runtime.Frame(0.04f);
        Assert.True(MathUtil.Near(Quaternion.Identity, body.Rotation));
    }

    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.5f, 0.5f)]
    public void Speed_below_the_threshold_is_stored_as_zero(float speed, float stored)
    {
        var body = new SceneObject("Body").AddComponent<Rigidbody>();
        body.Velocity = new Vector3(speed, 0, 0);
        // Starts at 9 so that a stored 0 can only come from the state. The threshold itself counts
        // as fast enough: 0.5 is kept, while 0.3 becomes 0.
        var target = new VarField<floatCVK, float>(9);
        var state = Authored.Make<GetRigidbodySpeedState>(
            ("_rigibodyData", new VarField<RigidbodyCVK, Rigidbody>(body)),
            ("_speedData", target),
            ("_speedThreshold", new VarField<floatCVK, float>(0.5f))
        );

        state.CheckoutEnter(_actor);

        Assert.Equal(stored, target.Value);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Position_is_stored_once_or_continuously_until_exit(bool goesOn, float stored)
    {
        var sceneObject = new SceneObject("Place");
        sceneObject.Transform.Position = Vector3.One;
        var target = new VarField<Vector3CVK, Vector3>(Vector3.Zero);
        var state = Authored.Make<GetTransformPositionState>(
            ("_sceneObjectValue", new VarField<SceneObjectCVK, SceneObject>(sceneObject)),
            ("_storedValue", target),
            ("_update", goesOn)
        );

        state.CheckoutEnter(_actor);
        Assert.Equal(!goesOn, state.IsFinished);
        // The positions 1, 2 and 3 mark the moments: at enter, while entered and after exit. A
        // one-time state keeps 1, a continuous one picks up 2 in the next frame, and 3 must not
        // arrive in either case.
        sceneObject.Transform.Position = new Vector3(2);
        Runtime.Frame(0.02f);
        state.CheckoutExit();
        sceneObject.Transform.Position = new Vector3(3);
        Runtime.Frame(0.02f);

        Assert.Equal(new Vector3(stored), target.Value);
    }

    [Fact]
    public void Relatives_face_the_same_direction_as_the_actor_even_after_being_replaced()
    {
        var key = new RelationKey();
        var (first, second) = (Actors.Make("First"), Actors.Make("Second"));
        var eyes = new SceneObject("Eyes").Transform;
        // A yaw of 90 degrees points forward along X, the direction checked at the end.
        eyes.EulerAngles = new Vector3(0, 90, 0);
        var (eyesKey, field) = (Keys.Make<TransformCVK>(), new RelationVariableField<TransformCVK, Transform>());
        field.Key = eyesKey;
        _actor.Hold(eyesKey, eyes);
        var state = Authored.Make<SetFacingDirectionFromTransformState>(
            ("_facingTransform", field),
            ("_relationKeys", new List<RelationKey> { key })
        );

        // No frame runs inside the loop, so first, which is related only during its own pass, has
        // to get its direction from the enter itself.
        foreach (var relative in (MonoActor[])[first, second])
        {
            _actor.AddRelation(key, relative);
            state.CheckoutEnter(_actor);
            state.CheckoutExit();
            _actor.RemoveRelation(key);
        }
        _actor.AddRelation(key, second);
        state.CheckoutEnter(_actor);
        Runtime.Frame(0.02f);

        foreach (var actor in (MonoActor[])[_actor, first, second])
            Assert.True(MathUtil.Near(Vector3.UnitX, actor.FacingDirection), actor.Name);
    }

    [Fact]
    public void Contribution_initializer_uses_the_current_vector_as_the_default_contribution()
    {
        var (key, handlerKey) = (Keys.Make<Vector3CVK>(), Keys.Make<Vector3ContributionHandlerCVK>());
        var vector = _actor.Hold(key, Vector3.One);
        var handler = _actor.Hold(handlerKey, new Vector3ContributionHandler());
        var setup = new Vector3ContributionHandlerInitializer.Setup();
        (setup.Variable.Key, setup.ContributionHandler.Key) = (key, handlerKey);
        var state = Authored.Make<Vector3ContributionHandlerInitializer>(
            ("_setups", new List<Vector3ContributionHandlerInitializer.Setup> { setup })
        );

        state.CheckoutInstant(_actor);
        handler.Value.SetContribution("Wind", Vector3.UnitX);
        // The vector is (2, 1, 1) by now. Taking that as the default would count Wind twice and
        // give (3, 1, 1), so the second run must keep the first default of (1, 1, 1).
        state.CheckoutInstant(_actor);

        Assert.Equal(new Vector3(2, 1, 1), vector.Value);
        Assert.Equal(Vector3.One, handler.Value.GetContribution("Default"));
    }
}
