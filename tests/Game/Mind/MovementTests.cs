using Game;

namespace Tests;

/// <summary>A walking character, moved by the stick through wish, mover and physics.</summary>
public sealed class MovementTests : LevelTest
{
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
        Camera.Main!.Transform.EulerAngles = new Vector3(40, 90, 0);
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData(2f, true)]
    [InlineData(2f, false)]
    public void The_stick_is_read_as_the_camera_sees_it(float? turnSpeed, bool canRotate)
    {
        _movement.CanRotate = canRotate;
        RQAttributes.GetMoveSpeed(_walker).SetAll(100, 0);
        RQAttributes.GetTurnSpeed(_walker).SetAll(turnSpeed ?? 0, 0);
        Enter<DesiredInputCalculationState>();
        Enter<AgentInputDesiredVelocityState>(
            ("_moveSpeedAttributeKey", Resources.Load<GenericKey>("Attributes/MoveSpeed")),
            ("_movementSpeedMultiplier", new VarField<floatCVK, float>(1.5f))
        );
        var mover = Enter<RQMovementHandlingState>(
            ("_hasTurnSpeed", turnSpeed is not null),
            (
                "_rotateSpeed",
                Authored.With(
                    new VantDataSetGetter<OrdynNumericAttributeDataSet>(DataSetInstallType.Key, default),
                    "_dictionaryKey",
                    Resources.Load<GenericKey>("Attributes/TurnSpeed")
                )
            )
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
        body.Velocity = Vector3.One;
        mover.CheckoutExit();
        Assert.Equal(Vector3.Zero, body.Velocity);
    }

    private T Enter<T>(params ReadOnlySpan<(string Field, object? Value)> fields)
        where T : MonoStateComponent
    {
        var state = Authored.Make<T>(fields);
        state.CheckoutEnter(_walker);
        return state;
    }
}
