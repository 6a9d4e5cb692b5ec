namespace Tests;

public sealed class CameraTests : EngineTest
{
    private readonly Camera _camera;

    public CameraTests()
    {
        _camera = new SceneObject("Eye") { Tag = Camera.MainTag }.AddComponent<Camera>();
        _camera.Transform.Position = new Vector3(3, 2, -5);
        _camera.Transform.LocalEulerAngles = new Vector3(20, 70, 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Screen_and_world_points_lead_back_to_each_other(bool orthographic)
    {
        _camera.Orthographic = orthographic;
        var screen = new Vector3(200, 650, 7);
        var world = _camera.ScreenToWorldPoint(screen);
        Assert.True(Vector3.Distance(screen, _camera.WorldToScreenPoint(world)) < 0.01f);
        var ray = _camera.ScreenPointToRay(new Vector2(200, 650));
        var missed = Vector3.Cross(world - ray.Origin, ray.Direction).Length();
        Assert.True(missed < 0.001f, $"the ray passes the point at {missed} m");
    }

    [Fact]
    public void What_lies_right_of_the_view_and_above_it_appears_there()
    {
        var place = _camera.Transform;
        var seen = _camera.WorldToViewportPoint(place.Position + place.Forward * 4 + place.Right + place.Up);
        Assert.True(seen is { X: > 0.5f, Y: > 0.5f, Z: > 3.99f and < 4.01f }, seen.ToString());
    }

    [Fact]
    public void The_frustum_holds_what_the_picture_shows()
    {
        var place = _camera.Transform;
        var size = new Vector3(0.1f);
        Assert.True(_camera.Frustum.Intersects(new Bounds(place.Position + place.Forward * 9, size)));
        Assert.False(_camera.Frustum.Intersects(new Bounds(place.Position - place.Forward * 9, size)));
        Assert.False(_camera.Frustum.Intersects(new Bounds(place.Position + place.Forward * 301, size)));
        Assert.False(_camera.Frustum.Intersects(new Bounds(place.Position + place.Forward * 4 + place.Up * 3, size)));
    }
}
