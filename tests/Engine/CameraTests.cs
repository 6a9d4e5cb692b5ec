/*
 * Checks the camera's conversions between screen, viewport and world, and its frustum test. The
 * constructor moves and turns the camera away from the origin, so a conversion that ignored
 * position or rotation would fail. Test points are built from the camera's own axes or from a
 * screen position.
 */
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
    public void Screen_and_world_points_convert_in_both_directions(bool orthographic)
    {
        _camera.Orthographic = orthographic;
        // The third value is the depth, which the way back has to reproduce along with the pixel
        // position.
        var screen = new Vector3(200, 650, 7);
        var world = _camera.ScreenToWorldPoint(screen);
        Assert.True(Vector3.Distance(screen, _camera.WorldToScreenPoint(world)) < 0.01f);
        var ray = _camera.ScreenPointToRay(new Vector2(200, 650));
        // For a direction of length 1, the cross product's length is the point's distance from the
        // ray.
        var missDistance = Vector3.Cross(world - ray.Origin, ray.Direction).Length();
        Assert.True(missDistance < 0.001f, $"the ray passes the point at {missDistance} m");
    }

    [Fact]
    public void Point_right_of_and_above_the_view_axis_projects_to_the_top_right()
    {
        var transform = _camera.Transform;
        var viewport = _camera.WorldToViewportPoint(
            transform.Position + transform.Forward * 4 + transform.Right + transform.Up
        );
        // The centre of the view is 0.5, and Z is the distance along the view axis: 4, unaffected
        // by the steps right and up.
        Assert.True(viewport is { X: > 0.5f, Y: > 0.5f, Z: > 3.99f and < 4.01f }, viewport.ToString());
    }

    [Fact]
    public void Frustum_intersects_only_bounds_in_view()
    {
        var transform = _camera.Transform;
        var size = new Vector3(0.1f);
        Assert.True(_camera.Frustum.Intersects(new Bounds(transform.Position + transform.Forward * 9, size)));
        Assert.False(_camera.Frustum.Intersects(new Bounds(transform.Position - transform.Forward * 9, size)));
        Assert.False(_camera.Frustum.Intersects(new Bounds(transform.Position + transform.Forward * 301, size)));
        // At depth 4 a box 3 above the axis lies about 37 degrees up, outside the view.
        Assert.False(
            _camera.Frustum.Intersects(new Bounds(transform.Position + transform.Forward * 4 + transform.Up * 3, size))
        );
    }
}
