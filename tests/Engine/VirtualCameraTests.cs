/*
 * Plays short scenes frame by frame and checks where the camera brain puts the viewing camera.
 * Each test builds objects or loads an inline template, steps the runtime, then reads the
 * resulting position, rotation or field of view. Changes to targets, priorities or screen size
 * show up only after a frame has run, so every check follows one.
 */
namespace Tests;

public sealed class VirtualCameraTests : EngineTest
{
    [Fact]
    public void Brain_follows_the_highest_priority_camera_and_blends_to_the_next()
    {
        var target = new SceneObject("target").Transform;
        var eye = new SceneObject("eye");
        eye.AddComponent<Camera>();
        eye.AddComponent<CameraBrain>().BlendTime = 1;
        var near = new SceneObject("near").AddComponent<VirtualCamera>();
        (near.Follow, near.Offset) = (target, new Vector3(0, 1, -2));
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(0, 1, -2), eye.Transform.Position);

        // One frame is enough for the full move, since following a target has no lag outside a
        // blend.
        target.Position = new Vector3(5, 0, 0);
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(5, 1, -2), eye.Transform.Position);

        var far = new SceneObject("far").AddComponent<VirtualCamera>();
        (far.Priority, far.Transform.Position) = (20, new Vector3(5, 11, -2));
        // 32 frames of 1/64 s make half of the one-second blend: between heights 1 and 11 that is
        // 6. The 65 frames after the switch back exceed a full second, so the height is exactly 1
        // again.
        Frames(32, 1 / 64f);
        Assert.Equal(6, eye.Transform.Position.Y, 2);
        far.Enabled = false;
        Frames(65, 1 / 64f);
        Assert.Equal(1, eye.Transform.Position.Y, 2);
    }

    [Fact]
    public void Narrow_window_widens_the_vertical_field_of_view_to_keep_the_minimum_width()
    {
        Resources.AddText(
            "Wide",
            """{ "template": { "components": { "VirtualCamera": { "_fieldOfView": 50, "_minWidth": 46 } } } }"""
        );
        Instantiate(Resources.Load<SceneObject>("Wide")!);
        var eye = new SceneObject("eye").AddComponent<Camera>();
        eye.SceneObject.AddComponent<CameraBrain>();
        Screen.SetSize(1280, 720);
        Runtime.Frame(0.016f);
        Assert.Equal(50, eye.FieldOfView);
        Screen.SetSize(720, 1280);
        Runtime.Frame(0.016f);
        // The pixel lies on the right edge at half height. The minimum width of 46 degrees spans
        // both sides, so the edge ray must be 23 degrees off the axis.
        var edge = eye.ScreenPointToRay(new Vector2(720, 640)).Direction;
        Assert.Equal(23, MathUtil.Rad2Deg * MathF.Atan2(edge.X, edge.Z), 2);
    }

    [Fact]
    public void Camera_that_rotates_along_follows_the_rotation_of_its_target()
    {
        Resources.AddText(
            "Chase",
            """
            { "template": { "turn": [20, 0, 0], "components": { "VirtualCamera": { "_rotatesAlong": true, "_offset": [0, 1, -2] } } } }
            """
        );
        var target = new SceneObject("target").Transform;
        var chase = Instantiate(Resources.Load<VirtualCamera>("Chase")!);
        chase.Follow = target;
        new SceneObject("eye").AddComponent<CameraBrain>();
        // A yaw of 90 degrees turns the offset (0, 1, -2) into (-2, 1, 0), while the template's
        // own pitch of 20 remains.
        target.Rotation = MathUtil.Euler(0, 90, 0);
        Runtime.Frame(0.016f);
        Assert.True(MathUtil.Near(MathUtil.Euler(20, 90, 0), chase.Transform.Rotation));
        Assert.True(MathUtil.Near(new Vector3(-2, 1, 0), chase.Transform.Position));
    }

    [Fact]
    public void Outgoing_camera_keeps_following_its_target_during_a_blend()
    {
        var runner = new SceneObject("runner").Transform;
        var eye = new SceneObject("eye").AddComponent<CameraBrain>().Transform;
        var (first, second) = (Follow("first", 0), Follow("second", 10));
        second.Enabled = false;
        Runtime.Frame(0.02f);
        (first.Enabled, second.Enabled) = (false, true);
        // Both cameras share the runner's X and differ only in height, so any lag of the outgoing
        // one would show in X during the blend.
        for (var i = 0; i < 40; i++)
        {
            runner.Position += Vector3.UnitX;
            Runtime.Frame(0.02f);
            Assert.Equal(runner.Position.X, eye.Position.X, 3);
        }

        VirtualCamera Follow(string name, float height)
        {
            var camera = new SceneObject(name).AddComponent<VirtualCamera>();
            (camera.Follow, camera.Offset) = (runner, new Vector3(0, height, 0));
            return camera;
        }
    }
}
