using Game;

namespace Tests;

public sealed class PropTests : LevelTest
{
    public PropTests()
        : base(
            """
            "Mind": { "from": "Characters/Mind" }, "Eye": { "from": "Levels/Eye" },
            "Corner": { "at": [20, 0, 0], "components": {
                "BoxCollider": { "_size": [4, 4, 4], "_isTrigger": true }, "RotateCorner": { "Pivot": ".", "ToRight": true }
            } },
            "Crate": { "at": [20, 0, 0], "components": { "BoxCollider": {}, "Rigidbody": { "_useGravity": false } } }
            """
        ) { }

    [Fact]
    public void Corner_rotates_the_camera_only_while_the_player_is_inside()
    {
        var follower = PlayerFollow.instance!;
        Assert.False(follower.Rotate);
        var player = RQMainGroups.Player.MovementTransform;

        player.Position = new Vector3(21, 0, 0);
        Run(0.1f);
        Assert.Equal(("Corner", 90), (follower.Pivot!.Name, follower.AngleB));
        player.Position = new Vector3(0, 0, 0);
        Run(2.2f);

        Assert.False(follower.Rotate);
    }

    [Fact]
    public void A_body_is_driven_steadily()
    {
        var main = Fighters.Create("Driven");
        var state = new SceneObject("Drive").AddComponent<ConstantlyMoveState>();
        Authored.With(Authored.With(state, "_moveDirection", Vector3.UnitX), "_moveSpeed", 3f);
        state.CheckoutEnter(main);
        Run(1);
        Assert.Equal(3, main.Transform.Position.X, 0.1f);
    }

    [Theory]
    [InlineData(true, 10, 10)]
    [InlineData(false, 2, 7)]
    public void Body_on_a_spline_stops_at_the_end_or_loops(bool stops, float expected, float afterMore)
    {
        var spline = new SceneObject("Path").AddComponent<Spline>();
        spline.Points = [Vector3.Zero, new(0, 0, 5), new(0, 0, 10)];
        var body = new SceneObject("Cart").AddComponent<Rigidbody>();
        body.UseGravity = false;
        var movement = body.SceneObject.AddComponent<SplineRigidbodyMovement>();
        (movement.Spline, movement.MoveSpeed, movement.StopAtEnd) = (spline, 5, stops);
        Authored.With(movement, "_rigidbody", body);
        var ended = 0;
        movement.onEndReached += () => ended++;

        Run(2.4f);
        Assert.Equal((1, stops), (ended, movement.IsAtEnd));
        Assert.Equal(expected, movement.Percentage * 10, 0.3f);
        Run(1);
        Assert.Equal(afterMore, movement.Percentage * 10, 0.3f);
        if (stops)
            Assert.Equal(10, body.Position.Z, 0.1f);
        Assert.Equal(1, ended);
    }
}
