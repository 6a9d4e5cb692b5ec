using Engine.Desktop;

namespace Tests;

public sealed class FramePacerTests
{
    private const int Frames = 60 * 600;

    /// <summary>Ten minutes at a target of 60 frames per second, on displays that are never exactly that fast.</summary>
    [Theory]
    [InlineData(59.94)]
    [InlineData(60)]
    [InlineData(60.05)]
    public void Display_near_the_target_rate_gets_a_frame_at_every_refresh(double refreshRate)
    {
        var random = new Random(1);
        var pacer = new FramePacer();
        var (now, last) = (0.0, 0.0);
        for (var i = 0; i < Frames; i++)
        {
            // Rendering takes 8 to 14 ms; the swap then waits for the next refresh, and returns up to 1 ms late.
            var refresh = Math.Ceiling((now + 0.008 + 0.006 * random.NextDouble()) * refreshRate);
            Assert.Equal(i == 0 ? refresh : last + 1, refresh);
            last = refresh;
            now = refresh / refreshRate + 0.001 * random.NextDouble();
            now = Math.Max(now, pacer.Next(now, 1 / 60.0));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(75)]
    [InlineData(144)]
    public void Other_displays_get_the_target_rate_on_average(double refreshRate)
    {
        var pacer = new FramePacer();
        var now = 0.0;
        for (var i = 0; i < Frames; i++)
        {
            now += 0.005;
            if (refreshRate > 0)
                now = Math.Ceiling(now * refreshRate) / refreshRate;
            // Sleeping ends a little late.
            now = Math.Max(now, pacer.Next(now, 1 / 60.0) + 0.0003);
        }
        Assert.Equal(60, Frames / now, 0.1);
    }
}
