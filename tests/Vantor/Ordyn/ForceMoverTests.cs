/*
 * Drives one rigidbody with the movement handlers and static drives and checks the motion that
 * results. The body has no gravity and no damping, so whatever velocity it gains comes from the
 * code under test. Handler tests call the update once, or in a loop until the motion settles, and
 * the clock must step before the velocity can be read. The static drives keep their progress in
 * ref variables that belong to the test.
 */
namespace Tests;

public sealed class ForceMoverTests : PhysicsTest
{
    private readonly Rigidbody _body;

    public ForceMoverTests()
    {
        _body = Body<SphereCollider>("body", Vector3.Zero);
        (_body.UseGravity, _body.Mass, _body.Damping, _body.AngularDamping) = (false, 2, 0, 0);
    }

    /// <summary>
    /// With a target of 2 along X, a control of 5 gives 2 * 5 = 10, but 150 gives only 200 and not
    /// 300, so the gain stops growing at 100. In the air the 5 no longer counts, and the downward
    /// pull is three times 9.81. The 5 along Y in the target has no effect in any row.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 10, -9.81f - 3)]
    [InlineData(true, 150, 200, -9.81f - 3)]
    [InlineData(false, 5, 2, -29.43f)]
    public void Plane_handler_steers_by_the_velocity_error_and_presses_down(
        bool isGrounded,
        float control,
        float x,
        float y
    )
    {
        var handler = new TopDownPlaneMovementHandler();
        handler.InitializeIfNot(_body);
        // The second call must be ignored. If it rebound the handler, the other body would move
        // and the checks on _body would fail.
        handler.InitializeIfNot(Body<SphereCollider>("other", Vector3.One * 9));

        handler.UpdateMovement(
            new(2, 5, 0),
            null,
            control,
            1,
            isGrounded,
            true,
            false,
            6,
            Vector3.UnitY,
            false,
            25,
            false
        );

        Near(new(x, y, 0), StepAcceleration(), 0.1f);
        // Facing +X would be a yaw of 90, so one update makes half of the turn.
        Near(MathUtil.Euler(0, 45, 0), _body.Rotation);
    }

    /// <summary>
    /// The push does not depend on the speed of 3: it equals the 8 passed to the handler on the
    /// ground and the 50 in the air, where a lift of half 9.81 is added. A NaN input must leave the
    /// body at rest, not spread into its velocity.
    /// </summary>
    [Theory]
    [InlineData(true, 3, 8, 0)]
    [InlineData(false, 3, 50, 4.905f)]
    [InlineData(true, float.NaN, 0, 0)]
    public void Friction_handler_pushes_with_a_constant_force_and_lifts_in_the_air(
        bool isGrounded,
        float speed,
        float x,
        float y
    )
    {
        var handler = new TopDownPlaneMovementHandlerVelocityBased();
        handler.Initialize(_body);

        handler.UpdateMovement(new(speed, 0, 0), null, 8, 50, isGrounded, false, true, Vector3.UnitY);

        Near(new(x, y, 0), StepAcceleration(), 0.1f);
    }

    [Fact]
    public void Climb_handler_climbs_at_half_the_speed_and_faces_the_wall()
    {
        var handler = new TopDownClimbMovementHandler();
        handler.Initialize(_body);
        for (var step = 0; step < 100; step++)
        {
            handler.UpdateMovement(new(4, 0, 0), true, null, 3, 0, true, -Vector3.UnitX, true, default);
            Clock.Frames(1);
        }
        // An input of 4 becomes 2 upwards. The wall's normal is -X, so facing the wall means
        // looking along +X, a yaw of 90.
        Near(new(0, 2, 0), _body.Velocity, 0.1f);
        Near(MathUtil.Euler(0, 90, 0), _body.Rotation);
    }

    [Fact]
    public void Physical_drive_turns_toward_the_input_and_settles_at_its_speed_limit()
    {
        var input = Vector3.Normalize(new(1, 0, 1));
        // These carry the drive's state from one step to the next, so they must outlive the loop
        // body.
        var (last, direction, speed, turn) = (Vector3.Zero, Vector3.Zero, 0f, 0f);
        for (var step = 0; step < 600; step++)
        {
            Clock.Frames(1);
            ZvSimpleMovement.PhysicalMovementXZ(
                input,
                1,
                1,
                input,
                _body.Transform,
                _body,
                1,
                0.5f,
                1,
                5,
                1,
                ref last,
                ref direction,
                ref speed,
                ref turn
            );
        }
        Assert.Equal(2, speed, 0.01f);
        Near(input, _body.Transform.Forward, 0.05f);
        // The acceleration and the force that pulls toward the speed balance at (1 + mass) times that speed.
        Near(input * 6, _body.Velocity, 0.1f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Exact_drive_replaces_the_velocity_and_turns_toward_the_input(float x)
    {
        var input = new SceneObject("input").AddComponent<HeldInput>();
        input.Direction = new(x, 0);
        // This sideways speed has to be gone after the first drive step, which is why the velocity
        // is checked inside the loop.
        _body.Velocity = new(0, 0, 9);
        var (past, velocity, pastSpin, spin, speed, turn) = (
            Vector3.Zero,
            Vector3.Zero,
            Vector3.Zero,
            Vector3.Zero,
            0f,
            0f
        );
        Clock.Frames(1);
        for (var step = 0; step < 100; step++)
        {
            ZvSimpleMovement.SimpleRigidbodyExactMovementXZ(
                input,
                _body.Transform,
                _body,
                5,
                3,
                0.5f,
                ref past,
                ref velocity,
                ref pastSpin,
                ref spin,
                ref speed,
                ref turn
            );
            Clock.Frames(1);
            Near(new(3 * x, 0, 0), _body.Velocity);
        }
        Near(new(x, 0, 0), _body.Transform.Forward, 0.05f);
    }

    /// <summary>
    /// Dividing by the step gives the acceleration only if the body was at rest before, so call
    /// this once, right after the single update.
    /// </summary>
    private Vector3 StepAcceleration()
    {
        Clock.Frames(1);
        return _body.Velocity / Clock.Step;
    }

    /// <summary>
    /// Both vectors return Direction and both magnitudes return 1, which agree only while Direction
    /// has unit length.
    /// </summary>
    private sealed class HeldInput : DirectionalInput
    {
        public Vector2 Direction { get; set; }

        public override bool HasInput => true;

        public override float OutputMagnitude => 1;

        public override Vector2 OutputVector => Direction;

        public override float NormalizedOutputMagnitude => 1;

        public override Vector2 NormalizedOutputVector => Direction;
    }
}
