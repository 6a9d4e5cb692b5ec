/*
 * Checks presentation helpers that work on live engine objects: fitting an image into its parent,
 * freezing time for a screen capture, and steering 3D and 2D bodies. Each test builds its scene
 * objects, calls the helper and reads back sizes, time scale or motion. Where the result depends
 * on time, Runtime.Frame advances the engine in fixed steps.
 */
namespace Tests;

public sealed class PresentationTests : EngineTest
{
    /// <summary>
    /// The texture is twice as wide as high, and the padding of 0.1 leaves 90% of the box. A 400 ×
    /// 400 box is limited by width, giving 360 × 180, and a 400 × 100 box by height, giving 180 ×
    /// 90. Turned by 90 degrees, the image has only 100 for its width, giving 90 × 45.
    /// </summary>
    [Theory]
    [InlineData(0, 400, 400, 360, 180)]
    [InlineData(0, 400, 100, 180, 90)]
    [InlineData(90, 400, 100, 90, 45)]
    public void Image_fits_its_parent_and_keeps_its_aspect_ratio(float angle, float wide, float high, float x, float y)
    {
        var parent = Canvas.Create("parent").RectTransform;
        var box = MakeRect("box", parent);
        box.At(new(0.5f), default, new(wide, high));
        var imageRect = MakeRect("picture", box);
        imageRect.At(new(0.5f), default, default);
        imageRect.LocalEulerAngles = new(0, 0, angle);
        var image = imageRect.SceneObject.AddComponent<RawImage>();

        image.Texture = new Texture(200, 100);
        Assert.Equal(new Vector2(x, y), image.SizeToParent(box, imageRect, 0.1f));
        image.Texture = null;
        Assert.Equal(Vector2.Zero, image.SizeToParent(box, imageRect));
    }

    [Fact]
    public void Screen_capture_freezes_time_and_resumes_it_when_the_scene_is_left()
    {
        Time.Scale = 0.5f;
        var capture = new SceneObject().AddComponent<ScreenCapture>();
        Input.Set(Key.N, true);
        Runtime.Frame(0.02f);
        Assert.Equal(0, Time.Scale);
        // Leaving must bring back the 0.5 that was set before the capture, not the normal scale of
        // 1.
        DestroyNow(capture.SceneObject);
        Assert.Equal(0.5f, Time.Scale);
    }

    [Fact]
    public void Homing_body_accelerates_toward_its_target()
    {
        var body = new SceneObject("rocket").AddComponent<Rigidbody>();
        body.IsKinematic = true;
        var target = new SceneObject("target").Transform;
        target.Position = new(10, 0, 0);
        // Passed by ref, so the speed gained carries over from call to call. It must reach 10
        // within the 50 frames, which make up one second.
        var gained = 0f;
        for (var i = 0; i < 50; i++)
        {
            Runtime.Frame(0.02f);
            body.HomingMovement(1, 10, 5, 1, ref gained, target);
        }
        Assert.Equal(10, gained, 0.01f);
        Assert.InRange(body.Position.X, 1, 10);
        Assert.True(body.Transform.Forward.X > 0.9f);
    }

    /// <summary>
    /// The target lies along the X axis, at angle 0. A rotation of -200 equals 160, so the short
    /// way is -160 and the sign is negative, although 0 is greater than -200.
    /// </summary>
    [Theory]
    [InlineData(60, -1)]
    [InlineData(-100, 1)]
    [InlineData(-200, -1)]
    public void Aiming_a_2D_body_rotates_it_by_the_shorter_arc(float rotation, int way)
    {
        var body = new SceneObject("turret").AddComponent<Rigidbody2D>();
        body.Rotation = rotation;
        Runtime.Frame(0.01f);

        body.AimAtTarget(Vector2.UnitX, 1);

        // Aiming only sets the angular velocity; the rotation is unchanged because no frame has
        // run since.
        Assert.Equal(rotation, body.Rotation, 0.01f);
        Assert.Equal(way, Math.Sign(body.AngularVelocity));
    }

    private static RectTransform MakeRect(string name, Transform parent) =>
        (RectTransform)new SceneObject(name, parent).Transform;
}
