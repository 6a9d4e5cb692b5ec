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
    public void A_corner_turns_the_view_only_while_the_player_is_in_it()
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
        Assert.Empty(Log.Errors);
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
}
