/*
 * Checks that the quality rating follows the measured frame rate and that the render settings
 * follow the rating. Tests feed the clock frames of a fixed length, 1 / fps, for long enough to
 * let the rating settle, then read the saved rating and the active render scale. The slow frame
 * rate, which a remote value can set, decides whether quality is lowered at all.
 */
using System.IO;

namespace Tests;

public sealed class QualityTests : ServiceTest
{
    private static int Rating => GameRun.Variable<intCVK, int>("Quality/Rating", "Quality/Saved").Value;

    [Theory]
    [InlineData(60, 1000, 1)]
    [InlineData(39.5f, 900, 0.69f)]
    [InlineData(34, 800, 0.61f)]
    [InlineData(15, 700, 0.5f)]
    public void Quality_settles_at_the_rating_that_fits_the_frame_rate(float fps, int rating, float renderScale)
    {
        Launch();
        Clock.Run(20, 1 / fps);
        Assert.Equal(rating, Rating);
        Assert.Equal(renderScale, RenderSettings.Active.RenderScale, 0.02f);
    }

    [Fact]
    public void Lowered_quality_is_saved_ignores_pauses_and_recovers()
    {
        Launch();
        Clock.Run(20, 1 / 15f);
        Time.Scale = 0;
        Clock.Run(20, 1 / 15f);
        Time.Scale = 1;
        // These 0.4 seconds are only 6 frames. The measured rate must already be near 15 again, so
        // the long pause may not have distorted it.
        Clock.Run(0.4f, 1 / 15f);
        Assert.InRange(GameRun.Variable<floatCVK, float>("Quality/FPS", "Quality/Blackboard").Value, 10, 16);

        Runtime.Quit();
        Runtime.Reset();
        GameRun.Open();
        // Three seconds at 45 fps leave the rating at 700, which shows that the second run took it
        // from the saved data.
        Clock.Run(3, 1 / 45f);
        Assert.Equal((700, 256), (Rating, RenderSettings.Active.ShadowResolution));
        Clock.Run(15, 1 / 90f);
        Assert.Equal(1000, Rating);
    }

    [Fact]
    public void A_slow_frame_rate_of_0_leaves_the_quality_alone_even_with_a_lowered_rating()
    {
        Launch();
        GameRun.Variable<floatCVK, float>("Quality/SlowFPS", "Quality/Blackboard").Value = 0;
        // A rating of 700 otherwise goes with a render scale of 0.5, as in the first test.
        GameRun.Variable<intCVK, int>("Quality/Rating", "Quality/Saved").Value = 700;
        Clock.Run(20, 1 / 15f);
        Assert.Equal(1, RenderSettings.Active.RenderScale);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(40, 0.5f)]
    public void Remote_slow_frame_rate_holds_from_the_first_start_even_if_it_arrives_late(
        int slowFPS,
        float renderScale
    )
    {
        // With consent required, the start waits at the dialog. The slow frames before the answer
        // must not lower the quality, whatever the file says.
        Services.Region = ConsentStatus.Applies;
        var game = new GameRun("");
        File.WriteAllText(LocalRemoteValues.FilePath, $"slowFrameRate = {slowFPS}");
        game.Start();
        Clock.Run(10, 1 / 15f);
        Assert.Equal(1, RenderSettings.Active.RenderScale);

        Services.Consent.Dialog!.GetComponent<ConsentDialog>()!.End(0);
        Clock.Run(20, 1 / 15f);

        Assert.Equal(renderScale, RenderSettings.Active.RenderScale);
    }
}
