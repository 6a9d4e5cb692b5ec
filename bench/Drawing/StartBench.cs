using System.Diagnostics;
using System.IO;
using Raylib_cs;

namespace Bench;

/// <summary>From process start to the end of the first picture, against a process that only opens a window.</summary>
internal static class StartBench
{
    public const string EmptyWindow = "--empty-window";

    public static void Run()
    {
        // The game starts as for a new player, whatever this machine's own has reached.
        var saves = Directory.CreateTempSubdirectory("mind-bench-").FullName;
        Comparison.Run(
            "process start to the game's first picture",
            () => Run(saves, "mind.dll", "--seconds", "0"),
            "to an empty window",
            () => Run(saves, "Bench.dll", EmptyWindow),
            uses: 1,
            limit: 3,
            allocates: true,
            samples: 7
        );
        Directory.Delete(saves, recursive: true);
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

    private static void Run(string saves, string program, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, program), .. arguments])
        {
            Environment = { ["XDG_DATA_HOME"] = saves },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        process.OutputDataReceived += static (_, _) => { };
        process.ErrorDataReceived += static (_, _) => { };
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program} ended with {process.ExitCode}");
    }
}
