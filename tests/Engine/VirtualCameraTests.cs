namespace Tests;

public sealed class VirtualCameraTests
{
    public VirtualCameraTests() => Runtime.Reset();

    [Fact]
    public void The_brain_follows_the_highest_priority_and_blends_to_the_next()
    {
        var target = new SceneObject("target").Transform;
        var eye = new SceneObject("eye");
        eye.AddComponent<Camera>();
        eye.AddComponent<CameraBrain>().BlendTime = 1;
        var near = new SceneObject("near").AddComponent<VirtualCamera>();
        (near.Follow, near.Offset) = (target, new Vector3(0, 1, -2));
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(0, 1, -2), eye.Transform.Position);

        target.Position = new Vector3(5, 0, 0);
        Runtime.Frame(0.016f);
        Assert.Equal(new Vector3(5, 1, -2), eye.Transform.Position);

        var far = new SceneObject("far").AddComponent<VirtualCamera>();
        (far.Priority, far.Transform.Position) = (20, new Vector3(5, 11, -2));
        for (var i = 0; i < 32; i++)
            Runtime.Frame(1 / 64f);
        Assert.Equal(6, eye.Transform.Position.Y, 2);
        far.Enabled = false;
        for (var i = 0; i < 65; i++)
            Runtime.Frame(1 / 64f);
        Assert.Equal(1, eye.Transform.Position.Y, 2);
    }
}
