using System.Diagnostics;
using System.IO;
using Engine.Desktop;

namespace Bench;

internal static class Program
{
    private const string NoWindow = "--no-window";
    private const string OnlyGraphs = "--graphs";
    private const string OnlyFight = "--fight";
    private const string OnlyVacuum = "--vacuum";
    private const string OnlyLevels = "--levels";
    private const string OnlyHud = "--hud";

    private static void Main(string[] arguments)
    {
        if (arguments is [StartBench.EmptyWindow])
        {
            StartBench.OpenEmptyWindow();
            return;
        }
        if (arguments is [FightBench.FirstFight])
        {
            FightBench.PlayFirstFight();
            return;
        }
        if (arguments is [OnlyGraphs])
        {
            GraphBench.Run();
            Table.Print();
            return;
        }
        if (arguments is [OnlyFight])
        {
            var step = PhysicsBench.Run();
            AnimationBench.Run(step);
            FightBench.Run(step);
            ShardBench.Run(step);
            Table.Print();
            return;
        }
        if (arguments is [OnlyVacuum])
        {
            FightBench.RunVacuum(PhysicsBench.Run());
            Table.Print();
            return;
        }
        if (arguments is [OnlyHud])
        {
            HudBench.Run(PhysicsBench.Run());
            Table.Print();
            return;
        }
        if (!Display.IsThere() && !arguments.Contains(NoWindow) && RunOnVirtualScreen(arguments))
            return;
        double? crowd = Display.IsThere() ? DrawingBench.Run() : null;
        double? emptyWindow = Display.IsThere() ? StartBench.Run() : null;
        var physicsStep = PhysicsBench.Run();
        LevelBench.Run(physicsStep, crowd, emptyWindow);
        if (arguments.Contains(OnlyLevels))
        {
            Table.Print();
            return;
        }
        CopyBench.Run();
        SteadyBench.Run();
        VariableBench.Run();
        BlackboardBench.Run();
        FieldBench.Run();
        EventBench.Run();
        GraphBench.Run();
        FoundationBench.Run();
        MainBench.Run(physicsStep);
        MenuBench.Run();
        NavigationBench.Run(physicsStep);
        AnimationBench.Run(physicsStep);
        FightBench.Run(physicsStep);
        ShardBench.Run(physicsStep);
        FightBench.RunVacuum(physicsStep);
        HudBench.Run(physicsStep);
        ViewConeBench.Run(physicsStep);
        Table.Print();
        if (!Display.IsThere())
            Console.WriteLine("There is no display, so nothing was drawn.");
    }

    /// <summary>Restarts the benchmarks on a virtual display; returns false if that fails.</summary>
    private static bool RunOnVirtualScreen(string[] arguments)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Bench.dll");
        try
        {
            string[] screen = ["-a", "-s", "-screen 0 1280x720x24"];
            using var again = Process.Start("xvfb-run", [.. screen, "dotnet", program, NoWindow, .. arguments]);
            again.WaitForExit();
            return again.ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }
}
