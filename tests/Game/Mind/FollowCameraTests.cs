using Game;
using static Game.PlayerFollow;

namespace Tests;

public sealed class FollowCameraTests : LevelTest
{
    private readonly PlayerFollow _follower;

    public FollowCameraTests()
        : base(
            """
            "Mind": { "from": "Characters/Mind" }, "Eye": { "from": "Levels/Eye" }
            """
        ) => _follower = instance!;

    /// <summary>The angle is that at which the player stands as seen from the corner's middle.</summary>
    [Theory]
    [InlineData(Orientation.Left, 30, -60)]
    [InlineData(Orientation.Left, -45, -90)]
    [InlineData(Orientation.Left, 120, 0)]
    [InlineData(Orientation.Right, -30, 60)]
    [InlineData(Orientation.Right, -120, 0)]
    [InlineData(Orientation.Right, 10, 90)]
    [InlineData(Orientation.LeftToForward, 120, 30)]
    [InlineData(Orientation.LeftToForward, 30, 0)]
    [InlineData(Orientation.LeftToForward, -10, 90)]
    [InlineData(Orientation.RightToForward, -120, -30)]
    [InlineData(Orientation.RightToForward, -60, 0)]
    [InlineData(Orientation.RightToForward, 10, -90)]
    public void The_view_turns_with_the_player_round_a_corner(Orientation orientation, float angle, float yaw)
    {
        Authored.With(_follower, "orientation", orientation);
        _follower.Pivot = new SceneObject("Middle");
        _follower.Pivot.Transform.Position = new Vector3(10, 0, 10);
        var player = RQMainGroups.Player.MovementTransform;
        player.Position = new Vector3(10, 5, 10) + Vector3.Transform(Vector3.UnitZ * 4, MathUtil.Euler(0, angle, 0));

        _follower.ToggleRotate();
        Runtime.Frame(Frame);
        Assert.Equal(yaw, _follower.AngleB, 0.1f);
        Assert.Equal(0.12f, _follower.Transform.Position.Y);

        _follower.ToggleRotate();
        Run(1.9f);
        Assert.True(_follower.Rotate);
        Run(0.2f);
        Assert.False(_follower.Rotate);
    }

    [Fact]
    public void A_boss_is_shown_to_the_end_even_when_the_camera_is_told_to_turn()
    {
        var boss = Fighters.Create("Boss");
        boss.Transform.Position = new Vector3(0, 3, 40);
        boss.GetOrCreateMainGroupList(Resources.Load<GenericKey>("Groups/Boss")!.ID).Add(boss);
        var camera = CameraFollow.instance!;
        Authored.With(camera, "RotateMode", true);
        var brain = camera.GetComponent<CameraBrain>()!;
        var ended = 0;

        camera.BossSequence(() => ended++);
        Run(2.9f);
        Assert.True(Vector3.Distance(new Vector3(0, 6.5f, 35.5f), camera.Transform.Position) < 0.01f);
        Assert.False(brain.Enabled);
        camera.CameraDirectionLeft();
        Run(1);
        Assert.Equal(0, ended);
        Run(0.2f);

        Assert.Equal(1, ended);
        Assert.True(brain.Enabled && !camera.ManualControl);
    }
}
