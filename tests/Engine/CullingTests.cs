/*
 * Tests occlusion culling by comparing what rays hit before and after it. Add puts boxes into
 * _parts, Cull runs the culler on them, and Triangles turns boxes into the front faces that Cast
 * intersects with a pixel's ray. The random test demands the same nearest surface, while the
 * others check overdraw and shadow casters. The camera has to be placed before Triangles or Cull
 * is called, since its pose decides which faces count as front faces.
 */
namespace Tests;

public sealed class CullingTests : EngineTest
{
    private readonly Camera _camera = new SceneObject("Camera").AddComponent<Camera>();
    private readonly PartList _parts = new();
    private readonly OcclusionCuller _culler = new();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_pixel_shows_the_same_surface_after_culling(bool orthographic)
    {
        // The fixed seed gives the same scenes in each run, so a reported scene and pixel can be
        // found again.
        var random = new Random(3);
        float Next(float from, float to) => float.Lerp(from, to, random.NextSingle());
        (_camera.Orthographic, _camera.Near, _camera.Far) = (orthographic, 1, 30);
        for (var scene = 0; scene < 30; scene++)
        {
            // The first ten boxes share the height -2, the thickness 1 and a zero first angle, so
            // their tops all lie at -2 + 0.5 = -1.5. The others are placed and tilted freely.
            _parts.Clear();
            // Some boxes are tapered, some lie in the same plane, and some cross the near or far plane.
            for (var i = 0; i < 30; i++)
                Add(
                    new Vector3(Next(-8, 8), i < 10 ? -2 : Next(-5, 5), Next(0, 30)),
                    new Vector3(Next(0.2f, 9), i < 10 ? 1 : Next(0.2f, 4), Next(0.2f, 9)),
                    new Vector3(i < 10 ? 0 : Next(0, 90), Next(0, 90), 0),
                    radius: i % 3 * 0.2f
                );
            var all = Triangles(_parts.Parts);
            var left = Cull();

            for (var i = 0; i < 200; i++)
            {
                var pixel = new Vector2(Next(0, Screen.Width), Next(0, Screen.Height));
                // Outlines may move by a fraction of a pixel, so one of two rays in the pixel has to agree.
                Assert.True(IsSame(pixel) || IsSame(pixel + new Vector2(0.3f, 0.4f)), $"Scene {scene}, pixel {pixel}");
            }

            // Compares the nearest hits. A ray that hits nothing counts as 0, so two misses agree,
            // while a miss and a hit at distance 5 do not.
            bool IsSame(Vector2 pixel) =>
                MathF.Abs(Cast(pixel, all).DefaultIfEmpty().Min() - Cast(pixel, left).DefaultIfEmpty().Min()) < 0.01f;
        }
    }

    [Fact]
    public void Stacked_floors_are_drawn_once_and_a_part_below_them_not_at_all()
    {
        _camera.Transform.Position = new Vector3(0, 10, -5);
        _camera.Transform.LookAt(Vector3.Zero);
        // The tops lie at -0.02 for this large floor and at 0 for the two strips that cross above
        // it. The small part at -2 is hidden beneath all of them.
        Add(new Vector3(0, -0.52f, 0), new Vector3(200, 1, 200));
        Add(new Vector3(0, -0.5f, 0), new Vector3(6, 1, 100));
        Add(new Vector3(0, -0.5f, 0), new Vector3(100, 1, 3));
        Add(new Vector3(0, -2, 0), new Vector3(0.1f));
        var left = Cull();

        // The floors have their centers at -0.52 and -0.5, so only the small part can be below -1.
        Assert.DoesNotContain(_culler.Whole.ToArray(), part => part.Center.Y < -1);
        // The points lie where both strips cross, on the long strip only, on the wide strip only,
        // and on the large floor only. A single hit means that covered surfaces were removed
        // without leaving a hole.
        foreach (var point in (Vector3[])[new(0.3f, 0, 0.1f), new(1, 0, 4), new(5, 0, 0.5f), new(5, 0, 4)])
            Assert.Single(Cast(_camera.WorldToScreenPoint(point).AsVector2(), left));
    }

    /// <summary>
    /// The light comes from straight above, so a box at 30 throws its shadow down into the view,
    /// while the shadow of a box at -30 falls away from it.
    /// </summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(-30, false)]
    public void Part_out_of_view_casts_a_shadow_into_it_only_from_the_side_of_the_sun(float height, bool expected)
    {
        Add(new Vector3(0, height, 10), Vector3.One);

        Assert.False(_camera.Frustum.Intersects(_parts.Parts[0]));
        Assert.Equal(expected, _camera.Frustum.IntersectsShadow(_parts.Parts[0], toLight: Vector3.UnitY));
    }

    private void Add(Vector3 position, Vector3 size, Vector3 angles = default, float radius = 0) =>
        _parts.Add().SetPose(position, MathUtil.Euler(angles), size, radius);

    /// <summary>
    /// Parts that stay whole still have to be turned into triangles, but the pieces are already
    /// vertices, three to a triangle.
    /// </summary>
    private List<SurfaceVertex> Cull()
    {
        _culler.Cull(_camera, _parts.Parts);
        return [.. Triangles(_culler.Whole), .. _culler.Pieces];
    }

    /// <summary>The front faces, as the vertex shader generates them from the box mesh.</summary>
    private List<SurfaceVertex> Triangles(ReadOnlySpan<Part> parts)
    {
        var (shape, vertices) = (new Engine.Desktop.BoxShape(), new List<SurfaceVertex>());
        foreach (var part in parts.ToArray())
        foreach (var triangle in shape.Indices.Chunk(3))
        {
            // The shape stores two vectors for each vertex, axis and then corner, so vertex i is
            // found at 2i and 2i + 1.
            var points = Array.ConvertAll(triangle, i => Point(part, shape.Points[i * 2], shape.Points[i * 2 + 1]));
            // Orthographic rays are all parallel to the camera's forward direction. In perspective
            // the direction depends on where the triangle is.
            var view = _camera.Orthographic ? _camera.Transform.Forward : points[0] - _camera.Transform.Position;
            // With this vertex order the cross product of a front face points away from the
            // viewer, so a positive result is kept.
            if (Vector3.Dot(Vector3.Cross(points[1] - points[0], points[2] - points[0]), view) > 0)
                vertices.AddRange(points.Select(point => new SurfaceVertex(point, 0)));
        }
        return vertices;

        static Vector3 Point(Part part, Vector3 axis, Vector3 corner)
        {
            // The radius is capped at half the size, or a thin box would turn inside out. With
            // half 0.5 and radius 0.2, a coordinate ends at 0.3 + 0.2 = 0.5 where the axis is 1
            // and at 0.3 where it is 0.
            var rounding = Vector3.Min(new Vector3(part.Radius), part.Half);
            var local = new Vector4(corner * (part.Half - rounding) + axis * rounding, 1);
            return new(Vector4.Dot(part.RowX, local), Vector4.Dot(part.RowY, local), Vector4.Dot(part.RowZ, local));
        }
    }

    /// <summary>The distances at which a pixel's ray meets triangles between the near and far planes.</summary>
    private List<float> Cast(Vector2 pixel, List<SurfaceVertex> vertices)
    {
        var (ray, hits) = (_camera.ScreenPointToRay(pixel), new List<float>());
        // A slanted ray travels farther between the planes. With planes at 1 and 30 and a cosine
        // of 0.5, the length is 29 / 0.5 = 58.
        var length = (_camera.Far - _camera.Near) / Vector3.Dot(ray.Direction, _camera.Transform.Forward);
        for (var i = 0; i < vertices.Count; i += 3)
        {
            var corner = vertices[i].Position;
            var (u, v) = (vertices[i + 1].Position - corner, vertices[i + 2].Position - corner);
            var (normal, side) = (Vector3.Cross(u, v), Vector3.Cross(ray.Origin - corner, ray.Direction));
            var (a, b) = (Vector3.Dot(v, side), -Vector3.Dot(u, side));
            // Solves for the weights of the two edges in X and Y and for the distance in Z. A ray
            // parallel to the triangle divides by zero, and the infinite or NaN weights fail the
            // test below.
            var hit = new Vector3(a, b, Vector3.Dot(ray.Origin - corner, normal)) / -Vector3.Dot(ray.Direction, normal);
            if (hit is { X: >= 0, Y: >= 0, Z: > 0 } && hit.X + hit.Y <= 1 && hit.Z < length)
                hits.Add(hit.Z);
        }
        return hits;
    }
}
