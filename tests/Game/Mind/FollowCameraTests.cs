/*
 * Checks the pivot that the camera follows and the camera itself: turning around corners, swinging
 * to a side, overridden positions and the boss introduction. The constructor loads a mind and a
 * camera rig, and the tests then set private fields and run frames. The two camera objects are
 * reached through static instances that exist only after the level has been built.
 */
using Game;
using static Game.PlayerFollow;

namespace Tests;

public sealed class FollowCameraTests : LevelTest
{
    private readonly PlayerFollow _follower;

    /// <summary>
    /// The base constructor builds the level first, so the static instance is already set when the
    /// body reads it.
    /// </summary>
    public FollowCameraTests()
        : base(
            """
            "Mind": { "from": "Characters/Mind" }, "Eye": { "from": "Levels/Eye" }
            """
        ) => _follower = instance!;

    /// <summary>The angle is the player's bearing from the corner's center.</summary>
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
    public void Follow_pivot_yaws_with_the_player_around_a_corner(Orientation orientation, float angle, float yaw)
    {
        Authored.With(_follower, "orientation", orientation);
        _follower.Pivot = new SceneObject("Middle");
        _follower.Pivot.Transform.Position = new Vector3(10, 0, 10);
        var player = RQMainGroups.Player.MovementTransform;
        // Places the player 4 units from the corner at the given bearing. For Left the yaw is the
        // bearing minus 90, kept between -90 and 0: 30 gives -60, and -45 would give -135 and
        // stops at -90. The height of 5 must not reach the pivot, which stays at 0.12.
        player.Position = new Vector3(10, 5, 10) + Vector3.Transform(Vector3.UnitZ * 4, MathUtil.Euler(0, angle, 0));

        _follower.ToggleRotate();
        Runtime.Frame(Frame);
        Assert.Equal(yaw, _follower.AngleB, 0.1f);
        Assert.Equal(0.12f, _follower.Transform.Position.Y);

        // The second toggle does not stop the turning at once. It still runs after 1.9 s and has
        // ended after 2.1 s.
        _follower.ToggleRotate();
        Run(1.9f);
        Assert.True(_follower.Rotate);
        Run(0.2f);
        Assert.False(_follower.Rotate);
    }

    [Theory]
    [InlineData("TurnCameraLeft", true, -1)]
    [InlineData("TurnCameraRight", true, 1)]
    [InlineData("TurnCameraLeft", false, 0)]
    public void Turn_trigger_swings_a_manually_controlled_camera_to_its_side(string trigger, bool mayRotate, int side)
    {
        var (camera, player) = (CameraFollow.instance!, RQMainGroups.Player);
        // Without gravity the player stays at the spot where the trigger is spawned.
        player.GetComponent<Rigidbody>()!.UseGravity = false;
        // The brain is switched off so that the manual control under test is what moves the
        // camera.
        camera.GetComponent<CameraBrain>()!.Enabled = false;
        camera.ManualControl = true;
        Authored.With(camera, "target", player.SceneObject);
        Authored.With(camera, "RotateMode", mayRotate);
        Authored.With(camera, "_leftOffset", new Vector3(7, 6, 0));
        Authored.With(camera, "_rightOffset", new Vector3(-7, 6, 0));

        InlineTemplate.Spawn(
            $$""" "scale": [4, 20, 4], "components": { "BoxCollider": { "_isTrigger": true }, "{{trigger}}": {} } """,
            player.MovementTransform.Position
        );
        Run(3);

        // Side -1 gives x 7, the left offset, and side 1 gives -7, the right one. Without
        // permission to rotate, side is 0 and the camera stays in the middle.
        Assert.Equal(-7 * side, camera.Transform.Position.X, 0.05f);
        Assert.Equal(
            45 * side,
            MathF.Atan2(camera.Transform.Forward.X, camera.Transform.Forward.Z) * MathUtil.Rad2Deg,
            2f
        );
    }

    [Fact]
    public void Overrider_moves_the_pivot_to_its_offset_until_the_exit_and_a_height_follower_rises_with_it()
    {
        var player = RQMainGroups.Player;
        player.GetComponent<Rigidbody>()!.IsKinematic = true;
        player.MovementTransform.Position = Vector3.Zero;
        var offset = new Vector3(1, 3, 0);
        var heightFollower = Authored.Make<FollowObjectWithY>(
            ("target", _follower.SceneObject),
            ("offset", Vector3.One)
        );
        var overrider = Authored.Make<RQCameraPositionOverrider>(("_cameraOffset", offset), ("_speed", 10f));

        overrider.CheckoutEnter(player);
        Run(2);
        Assert.InRange(Vector3.Distance(offset, _follower.Transform.Position), 0, 0.02f);
        // Only the height is followed: 3 from the pivot plus 1 from the offset makes 4, while x
        // and z stay 0.
        Assert.InRange(Vector3.Distance(new Vector3(0, 4, 0), heightFollower.Transform.Position), 0, 0.02f);

        overrider.CheckoutExit();
        Runtime.Frame(Frame);
        // One frame after the exit the pivot is already back on the player, without a glide.
        Assert.Equal(new Vector3(0, 0.12f, 0), _follower.Transform.Position);
    }

    [Fact]
    public void Boss_introduction_keeps_its_view_and_completes_despite_a_turn_request()
    {
        var boss = Fighters.Create("Boss");
        boss.Transform.Position = new Vector3(0, 3, 40);
        // The boss has to be in its group before the sequence starts, since the sequence is not
        // told whom to show.
        boss.GetOrCreateMainGroupList(Resources.Load<GenericKey>("Groups/Boss")!.ID).Add(boss);
        var camera = CameraFollow.instance!;
        Authored.With(camera, "RotateMode", true);
        Authored.With(camera, "_leftOffset", new Vector3(7, 6, 0));
        var brain = camera.GetComponent<CameraBrain>()!;
        var ended = 0;

        // Counts the calls, so that a second completion would also fail the test.
        camera.BossSequence(() => ended++);
        Run(1);
        camera.CameraDirectionLeft();
        Run(1.9f);
        // At 2.9 s the view is still 3.5 above and 4.5 in front of the boss, so the turn requested
        // at 1 s had no effect.
        Assert.True(Vector3.Distance(new Vector3(0, 6.5f, 35.5f), camera.Transform.Position) < 0.1f);
        Assert.False(brain.Enabled);
        Run(1);
        // Not finished after 3.9 s but finished after 4.1 s, so the sequence lasts about four
        // seconds.
        Assert.Equal(0, ended);
        Run(0.2f);

        Assert.Equal(1, ended);
        Assert.True(brain.Enabled && !camera.ManualControl);
    }
}
