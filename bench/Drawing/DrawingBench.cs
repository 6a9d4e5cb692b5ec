using System.Diagnostics;
using Engine.Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>The engine's picture of a crowd against the same one drawn without an engine. Needs a display.</summary>
internal static class DrawingBench
{
    private const int Figures = 50;
    private const int Frames = 150;

    public static void Run()
    {
        Runtime.Reset();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(1280, 720, "bench");
        var plain = new PlainCrowd(Figures);
        var scene = new CrowdScene(Figures);
        var picture = new Picture();
        var (plainTimes, engineTimes) = (new List<double>(), new List<double>());
        for (var frame = 0; frame < Frames; frame++)
        {
            var time = frame / 60f;
            Measure(plainTimes, () => plain.Draw(time));
            Measure(
                engineTimes,
                () =>
                {
                    scene.Pose(time);
                    picture.Draw();
                }
            );
        }
        var (byHand, byEngine) = (Median(plainTimes), Median(engineTimes));
        Table.Add("the picture of a crowd of 850 parts", byEngine * 1e6, "the same drawn by hand", byHand * 1e6, 1.1);
        Raylib.CloseWindow();
        Runtime.Reset();
    }

    private static void Measure(List<double> times, Action draw)
    {
        var start = Stopwatch.GetTimestamp();
        draw();
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static double Median(List<double> times)
    {
        times.Sort();
        return times[times.Count / 2];
    }
}
