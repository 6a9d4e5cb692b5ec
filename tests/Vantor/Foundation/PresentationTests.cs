namespace Tests;

public sealed class PresentationTests
{
    public PresentationTests() => Runtime.Reset();

    [Theory]
    [InlineData(0, 400, 400, 360, 180)]
    [InlineData(0, 400, 100, 180, 90)]
    [InlineData(90, 400, 100, 90, 45)]
    public void A_picture_fits_into_its_parent_undistorted(float turn, float wide, float high, float x, float y)
    {
        var parent = Canvas.Create("parent").Area;
        var box = Place("box", parent);
        box.At(new(0.5f), default, new(wide, high));
        var picture = Place("picture", box);
        picture.At(new(0.5f), default, default);
        picture.LocalEulerAngles = new(0, 0, turn);
        var image = picture.SceneObject.AddComponent<RawImage>();

        image.Texture = new Texture(200, 100);
        Assert.Equal(new Vector2(x, y), image.SizeToParent(box, picture, 0.1f));
        image.Texture = null;
        Assert.Equal(Vector2.Zero, image.SizeToParent(box, picture));
    }

    [Fact]
    public void A_developer_stops_time_and_leaving_the_scene_resumes_it()
    {
        Time.Scale = 0.5f;
        var capture = new SceneObject().AddComponent<ScreenCapture>();
        Input.Set(Key.N, true);
        Runtime.Frame(0.02f);
        Assert.Equal(0, Time.Scale);
        DestroyNow(capture.SceneObject);
        Assert.Equal(0.5f, Time.Scale);
    }

    [Fact]
    public void A_homing_body_gains_speed_towards_its_target()
    {
        var body = new SceneObject("rocket").AddComponent<Rigidbody>();
        body.IsKinematic = true;
        var target = new SceneObject("target").Transform;
        target.Position = new(10, 0, 0);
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

    private static RectTransform Place(string name, Transform parent) =>
        (RectTransform)new SceneObject(name, parent).Transform;
}
