/*
 * Tests a FeedbackSet loaded from a template: playing it has to move the camera and tint an image,
 * and stopping it has to undo both, whether it repeats or has already ended.
 */
namespace Tests;

public sealed class FeedbackTests : EngineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Feedback_shakes_and_flashes_until_it_ends_or_is_stopped(bool repeats)
    {
        Resources.AddText(
            "Hit",
            $$"""
            { "template": { "components": { "FeedbackSet": { "_repeats": {{(
                repeats ? "true" : "false"
            )}}, "_shake": 0.5, "_flash": "#FF000080" } } } }
            """
        );
        var eye = new SceneObject("eye").AddComponent<CameraBrain>().Transform;
        new SceneObject("camera").AddComponent<VirtualCamera>();
        var feedback = Instantiate(Resources.Load<FeedbackSet>("Hit")!);
        feedback.Play();
        Frames(2);
        Assert.True(eye.Position != Vector3.Zero);
        var flash = feedback.GetComponentInChildren<Image>()!;
        // The authored alpha of hexadecimal 80 is 128 / 255, about 0.502, so the upper limit of
        // 0.5 is met only once the flash has begun to fade.
        Assert.InRange(flash.Color.A, 0.3f, 0.5f);
        Frames(20);
        Assert.Equal(repeats, feedback.IsPlaying);
        feedback.Stop();
        Frames(1);
        Assert.Equal((Vector3.Zero, false), (eye.Position, flash.Enabled));
    }
}
