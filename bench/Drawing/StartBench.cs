using System.Diagnostics;
using System.IO;
using Engine.Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>From process start to the first frame and to the start page, against a process that only opens a window.</summary>
internal static class StartBench
{
    public const string EmptyWindow = "--empty-window";

    /// <summary>Returns the nanoseconds that the empty window takes.</summary>
    public static double Run()
    {
        // Simulates a returning player at level 1: the intro was seen and consent was given or refused.
        var saves = Directory.CreateTempSubdirectory("mind-bench-").FullName;
        string[] settings = ["{", "\"FirstTime\": \"1\",", "\"ConsentAds\": \"0\"", "}"];
        File.WriteAllLines(
            Path.Combine(Directory.CreateDirectory(Path.Combine(saves, "mind")).FullName, "settings"),
            settings
        );
        // The release build; the script rebuilds it if it is out of date.
        var root = Path.GetDirectoryName(Resources.Folder)!;
        var game = Path.Combine(root, "artifacts/play/mind.dll");
        using (
            var build = Process.Start(
                new ProcessStartInfo(Path.Combine(root, "play"), "--help") { RedirectStandardOutput = true }
            )!
        )
            build.WaitForExit();

        Compare("process start to the game's first frame", () => Launch(saves, null, game, "--seconds", "0"));
        // A launch precompiles what the last complete one needed, so that one has to get as far as a player does.
        Launch(saves, null, game, "--seconds", "3");
        var emptyWindow = Compare(
            "process start to the start page",
            () => Launch(saves, GameWindow.FirstSceneMessage, game)
        );
        Directory.Delete(saves, recursive: true);
        return emptyWindow;

        double Compare(string name, Action launch) =>
            Comparison
                .Run(
                    name,
                    launch,
                    "to an empty window",
                    () => Launch(saves, null, "Bench.dll", EmptyWindow),
                    uses: 1,
                    limit: 2,
                    allocates: true,
                    samples: 7
                )
                .Beside;
    }

    public static void OpenEmptyWindow()
    {
        DrawingBench.OpenWindow();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.White);
        Raylib.EndDrawing();
        Raylib.CloseWindow();
    }

    /// <summary>Runs a program until it logs the given line, or to its end.</summary>
    private static void Launch(string saves, string? untilLine, string program, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, program), .. arguments])
        {
            Environment = { ["XDG_DATA_HOME"] = saves },
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(start)!;
        while (process.StandardOutput.ReadLine() is { } line)
            if (untilLine is not null && line.StartsWith(untilLine))
            {
                process.Kill();
                process.WaitForExit();
                return;
            }
        process.WaitForExit();
        if (process.ExitCode != 0 || untilLine is not null)
            throw new InvalidOperationException($"{program} ended with {process.ExitCode}");
    }
}
