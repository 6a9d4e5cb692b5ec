using Engine.Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>Compares the engine's rendering of a crowd with hand-written rendering. Needs a display.</summary>
internal static class DrawingBench
{
    private const int Figures = 50;

    /// <summary>Returns the nanoseconds that the engine takes to draw the crowd.</summary>
    public static double Run()
    {
        Runtime.Reset();
        OpenWindow();
        var plain = new PlainCrowd(Figures);
        var scene = new CrowdScene(Figures);
        var renderer = new FrameRenderer();
        var time = 0f;
        var times = Comparison.Run(
            "rendering a crowd of 850 parts",
            () =>
            {
                scene.Pose(time);
                renderer.Draw();
            },
            "the same drawn by hand",
            () => plain.Draw(time += 1 / 60f),
            uses: 1,
            limit: 1.1,
            samples: 151
        );
        Raylib.CloseWindow();
        Runtime.Reset();
        return times.Ours;
    }

    public static void OpenWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(1280, 720, "bench");
    }
}
