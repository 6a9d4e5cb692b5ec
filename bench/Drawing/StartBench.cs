using System.Diagnostics;
using System.IO;
using Raylib_cs;

namespace Bench;

/// <summary>From process start to the end of the first picture, against a process that only opens a window.</summary>
internal static class StartBench
{
    public const string EmptyWindow = "--empty-window";
    private const int Rounds = 7;

    public static void Run()
    {
        var (empty, game) = (new List<double>(), new List<double>());
        for (var i = 0; i < Rounds; i++)
        {
            empty.Add(Run("Bench.dll", EmptyWindow));
            game.Add(Run("mind.dll", "--seconds", "0"));
        }
        empty.Sort();
        game.Sort();
        var (least, most) = (empty[Rounds / 2], game[Rounds / 2]);
        Table.Add("process start to the game's first picture", most * 1e6, "to an empty window", least * 1e6, 3);
    }

    public static void OpenEmptyWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(1280, 720, "empty");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.White);
        Raylib.EndDrawing();
        Raylib.CloseWindow();
    }

    private static double Run(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, program), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        var began = Stopwatch.GetTimestamp();
        using var process = Process.Start(start)!;
        process.OutputDataReceived += static (_, _) => { };
        process.ErrorDataReceived += static (_, _) => { };
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        process.WaitForExit();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
