using Engine.Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>The engine's picture of a crowd against the same one drawn without an engine. Needs a display.</summary>
internal static class DrawingBench
{
    private const int Figures = 50;

    public static void Run()
    {
        Runtime.Reset();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(1280, 720, "bench");
        var plain = new PlainCrowd(Figures);
        var scene = new CrowdScene(Figures);
        var picture = new FrameRenderer();
        var time = 0f;
        Comparison.Run(
            "the picture of a crowd of 850 parts",
            () =>
            {
                scene.Pose(time);
                picture.Draw();
            },
            "the same drawn by hand",
            () => plain.Draw(time += 1 / 60f),
            uses: 1,
            limit: 1.1,
            samples: 151
        );
        Raylib.CloseWindow();
        Runtime.Reset();
    }
}
