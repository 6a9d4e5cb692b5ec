/*
 * Builds movement out of single state components and checks the velocity, rotation and tags that
 * result. The constructor makes one walker and turns the camera by 90 degrees, so that pushing the
 * stick up means world +X. Enter creates a state with the given fields and starts it on the
 * walker; states entered one after another work together through the walker's shared movement and
 * input data. Other tests spawn their own object from inline text, such as the cart or the
 * animated figure.
 */
using Game;

namespace Tests;

/// <summary>A character moved by the stick, through desired velocity, movement handler and physics.</summary>
public sealed class MovementTests : LevelTest
{
    /// <summary>
    /// The joystick sits under a canvas, and the camera carries the MainCamera tag by which
    /// Camera.Main finds it.
    /// </summary>
    private const string Stick = """
        "Hud": { "components": { "Canvas": {} }, "children": { "Stick": { "components": { "Joystick": {} } } } },
        "Eye": { "turn": [90, 0, 0], "tag": "MainCamera", "components": { "Camera": {} } }
        """;

    private readonly RQMain _walker;
    private readonly OrdynMovementDataSet _movement;

    public MovementTests()
        : base(Stick)
    {
        _walker = Fighters.Create("Walker");
        _movement = _walker.GetDataSet<OrdynMovementDataSet>();
        // The downward tilt of 40 must not shorten or bend the movement; only the turn of 90
        // counts.
        Camera.Main!.Transform.EulerAngles = new Vector3(40, 90, 0);
    }

    /// <summary>
    /// A null speed stands for turning at once, which gives the full 90 degrees. With speed 2 the
    /// walker is still between 30 and 80 after half a second, and with rotation forbidden exactly
    /// at 0.
    /// </summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData(2f, true)]
    [InlineData(2f, false)]
    public void Stick_input_is_relative_to_the_camera(float? turnSpeed, bool canRotate)
    {
        _movement.CanRotate = canRotate;
        RQAttributes.GetMoveSpeed(_walker).SetAll(100, 0);
        RQAttributes.GetTurnSpeed(_walker).SetAll(turnSpeed ?? 0, 0);
        // The three states form a chain: stick to desired input, input to desired velocity,
        // velocity to the body.
        Enter<DesiredInputCalculationState>();
        Enter<AgentInputDesiredVelocityState>(
            ("_moveSpeedAttributeKey", Resources.Load<GenericKey>("Attributes/MoveSpeed")),
            ("_movementSpeedMultiplier", new VarField<floatCVK, float>(1.5f))
        );
        var mover = Enter<RQMovementHandlingState>(
            ("_hasTurnSpeed", turnSpeed is not null),
            ("_rotateSpeed", TurnSpeedGetter())
        );

        Input.LeftStick = new Vector2(0, 0.5f);
        Run(0.5f);

        var body = _movement.Rigidbody;
        Assert.True(Vector3.Distance(new Vector3(1.5f, 0, 0), body.Velocity) < 0.01f, body.Velocity.ToString());
        var facing = body.Rotation;
        var turned = MathUtil.Angle(Quaternion.Identity, facing);
        if (turnSpeed is null)
            Assert.Equal(90, turned, 0.1f);
        else
            Assert.InRange(turned, canRotate ? 30 : 0, canRotate ? 80 : 0);

        Input.LeftStick = Vector2.Zero;
        Run(0.1f);
        Assert.Equal(0, body.Velocity.X);
        // The speed is put back by hand because the released stick has already stopped the body;
        // without it the check on exit would pass whatever exit does.
        body.Velocity = Vector3.One;
        mover.CheckoutExit();
        Assert.Equal(Vector3.Zero, body.Velocity);
    }

    [Fact]
    public void Running_ability_keeps_the_facing_while_the_input_follows_the_stick()
    {
        var usage = RQAttributes.GetBaseBodyAbilityUsage(_walker);
        // A value that is neither the body's facing (0) nor the stick's direction (90), so the
        // asserts show which of the two replaced it.
        _movement.DesiredLookRotation = MathUtil.Euler(0, 180, 0);
        Enter<RQOverrideRotation>();
        Enter<RQDesiredRotationRelativeToCamera>();

        usage.IsBusyUsingAbility = true;
        Input.LeftStick = Vector2.UnitY;
        Run(0.1f);
        // The input goes on following the stick to world +X while the ability holds the look
        // rotation at the present facing.
        Assert.Equal(1, _walker.GetDataSet<AgentPlayerInputData>().MoveInput.X, 0.01f);
        Assert.Equal(Quaternion.Identity, _movement.DesiredLookRotation);

        usage.IsBusyUsingAbility = false;
        Run(0.1f);
        Assert.Equal(90, MathUtil.Angle(Quaternion.Identity, _movement.DesiredLookRotation), 0.1f);
    }

    [Fact]
    public void Occupied_object_is_steered_and_changes_sides_until_it_is_left()
    {
        // The cart has its own data sets and a state machine whose occupied state is the child
        // Driven, so the movement components there run only while somebody is inside.
        var cart = InlineTemplate
            .Spawn(
                """
                "components": {
                    "Rigidbody": { "_useGravity": false }, "SphereCollider": {}, "ConfigurableBlackboard": {},
                    "RQMain": { "_blackboard": ".", "_running": ":OccupiableStateMachine" },
                    "RQBaseOccupiedObjectManifest": {
                        "_targetableData": { "DataSet": {} }, "_conditionData": { "DataSet": {} }, "_inputData": { "DataSet": {} },
                        "_movementData": { "DataSet": { "_moveTransform": ".", "_rigidbody": "." } }, "_proximityData": { "DataSet": {} }
                    },
                    "OccupiableStateMachine": { "_occupied": "./Driven" }
                },
                "children": { "Driven": { "components": {
                    "GOMultiState": {}, "RQOrdynMovementMind": {}, "RQMovementHandlingState": {},
                    "RQOnEnterSetLayerMovementTransform": {}, "RQOnEnterSetTagMovementTransform": { "_onExitReturnDefault": true }
                } } }
                """,
                new Vector3(0, 0, 20)
            )
            .GetComponent<RQMain>()!;
        // Remembered before anybody enters, as the value the tag has to return to.
        var idleTag = cart.SceneObject.Tag;
        cart.InitializeIfNot();
        // The speed of 4 is added after the cart is initialised and before it begins, so it is
        // there when the states start.
        MBDataSetRegistry<OrdynNumericAttributeDataSet>.AddData(cart, new(4, 4, 0));
        cart.BeginIfNot();
        var (condition, body) = (cart.GetDataSet<AgentConditionData>(), cart.GetComponent<Rigidbody>()!);

        Input.LeftStick = new Vector2(0, 0.5f);
        condition.Occupied = true;
        Run(0.3f);
        // Half stick times the speed of 4 gives 2.
        Assert.Equal(2, body.Velocity.X, 0.01f);
        Assert.Equal(new TagAndLayer("Player", "Player"), TagAndLayer.Of(cart.SceneObject));

        condition.Occupied = false;
        Run(0.3f);
        Assert.Equal(Vector3.Zero, body.Velocity);
        // Only the tag component is told to restore its default on exit, so the layer stays at
        // Player.
        Assert.Equal(new TagAndLayer(idleTag, "Player"), TagAndLayer.Of(cart.SceneObject));
    }

    [Fact]
    public void Extra_gravity_pulls_the_body_down_until_the_ground_ray_hits()
    {
        InlineTemplate.Spawn(""" "layer": "Obstacle", "components": { "BoxCollider": {} } """, new Vector3(0, -3, 0));
        var condition = _walker.GetDataSet<AgentConditionData>();
        // Starts with the wrong value, so the ground check has to clear it while the obstacle is
        // still out of the ray's reach of 0.7.
        condition.IsGrounded = true;
        Enter<RQGroundCheckState>(("GroundLayer", (LayerMask)(1 << Layers.Named("Obstacle"))), ("_maxDistance", 0.7f));
        Enter<RQSetGravityState>(("Force", 500f));

        Run(0.2f);
        Assert.False(condition.IsGrounded);
        // A fall of 2 per second after 0.2 seconds is an acceleration of about 10.
        Assert.Equal(-2, _movement.Rigidbody.Velocity.Y, 0.3f);

        Run(1);
        Assert.True(condition.IsGrounded);
    }

    [Fact]
    public void Root_motion_of_the_playing_clip_drives_the_body()
    {
        // The root moves from z 0 to 2 in one second with a constant slope of 2, and the clip
        // loops.
        Resources.AddText(
            "Test/Clips",
            """
            { "assets": { "Step": { "type": "AnimationClip", "_loops": true, "_movesRoot": true, "_curves": { ":at.z": [[0, 0, 2, 2], [1, 2, 2, 2]] } } } }
            """
        );
        var figure = InlineTemplate.Spawn(
            """
            "components": {
                "Animator": {}, "AnimatorMotion": {}, "RQHumanoidCharacter": { "_ragdollCreated": true }, "RQAnimPlayPivotOffsetKeeper": {},
                "ClipsterPlayClipState": {
                    "_clipsterComponent": ".",
                    "_abilityAnimPlay": { "_clipsterTransition": { "type": "ClipTransition", "_clip": "Test/Clips/Step" } }
                }
            }
            """
        );
        // The figure is a separate object; the walker's state reaches its root motion through this
        // reference, so it is set before entering.
        _walker.GetDataSet<CharacterDataSet>().CharacterInstance = figure;
        Enter<RQRootmotionMovementHandlingState>(("_noGravity", true), ("_rotateSpeed", TurnSpeedGetter()));

        figure.GetComponent<ClipsterPlayClipState>()!.CheckoutEnter(_walker);
        // One and a half seconds go past the end of the clip, so the speed must stay at 2 across
        // the jump back to its start.
        Run(1.5f);

        Assert.InRange(Vector3.Distance(new Vector3(0, 0, 2), _movement.Rigidbody.Velocity), 0, 0.05f);
    }

    [Fact]
    public void Additive_ability_runs_beside_the_movement_only_while_it_is_requested()
    {
        var enemy = Authored.Make<EnemyData>();
        // These two are made but not entered, because starting and stopping them is the branch's
        // job.
        var (movement, additive) = (Authored.Make<RQMovementHandlingState>(), Authored.Make<RQSetGravityState>());
        var branch = Enter<AgentGroundedBranchState>(
            ("_enemyData", new VarField<EnemyDataCVK, EnemyData>(enemy)),
            ("_movement", movement),
            ("_additiveAbility", additive)
        );

        // The second true checks that the ability can start again after it has been stopped, with
        // the movement running throughout.
        foreach (var isRequested in (bool[])[true, false, true])
        {
            enemy.UseAdditiveAbility = isRequested;
            Run(0.05f);
            Assert.Equal((true, isRequested), (movement.IsRunning, additive.IsRunning));
        }

        branch.CheckoutExit();
        Assert.Equal((false, false), (movement.IsRunning, additive.IsRunning));
    }

    /// <summary>
    /// Reads the turn speed through the same attribute key that the stick test sets through
    /// RQAttributes.
    /// </summary>
    private static VantDataSetGetter<OrdynNumericAttributeDataSet> TurnSpeedGetter() =>
        Authored.With(
            new VantDataSetGetter<OrdynNumericAttributeDataSet>(DataSetInstallType.Key, default),
            "_dictionaryKey",
            Resources.Load<GenericKey>("Attributes/TurnSpeed")
        );

    /// <summary>
    /// The fields are filled before the state is entered, and the state is returned so that a test
    /// can leave it again.
    /// </summary>
    private T Enter<T>(params ReadOnlySpan<(string Field, object? Value)> fields)
        where T : MonoStateComponent
    {
        var state = Authored.Make<T>(fields);
        state.CheckoutEnter(_walker);
        return state;
    }
}
