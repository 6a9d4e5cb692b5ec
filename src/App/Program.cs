using System.IO;
using System.Runtime;
using Engine.Desktop;
using Game;
using Vantor;

namespace App;

/// <summary>The entry point: wires up the engine, the framework and the game, and runs them.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is ["--check"])
            return ContentCheck.Run();
        if (arguments is ["--font", var font, var atlas])
            return BakeFont(font, atlas);
        if (arguments is ["--help" or "-h"])
        {
            Console.WriteLine(Arguments.Usage);
            return 0;
        }
        if (!Arguments.TryRead(arguments, out var options))
            return 2;
        if (!Directory.Exists(Resources.Folder))
            return Fail($"There is no content folder at {Resources.Folder}");
        // The first scene ships with the game, and looking it up would hold up the window.
        if (options.IsSingleScene && !Scenes.Exists(options.Scene))
            return Fail(Resources.Errors is [var error, ..] ? error : $"There is no scene named {options.Scene}");
        Log.Writer = Console.Out;
#if DEBUG
        Application.IsDevelopmentBuild = true;
#endif
        PostponeGarbageCollection();
        if (options.IsSingleScene)
            DataFolder.Protect();
        else
            DataFolder.Claim();
        if (DataFolder.IsWritable)
        {
            // Precompiles, on another core, the code that the last launch used.
            ProfileOptimization.SetProfileRoot(Application.DataPath);
            ProfileOptimization.StartProfile("startup.profile");
        }
        // Opening a single scene doesn't count as a first launch, so skip the consent dialog.
        if (options.IsSingleScene)
            Services.Region = ConsentStatus.DoesNotApply;
        Rng.Seed((int)DateTime.UtcNow.Ticks);
        return GameWindow.Run(
            options.Window,
            start: () => Scenes.Load(options.Scene),
            prepare: () => Prepare(options),
            // Any earlier, it would compete with start-up for the runtime's locks and crowd it out of the profile.
            shown: () => Precompiler.Start(typeof(RQMain).Assembly, typeof(MainBehaviour).Assembly)
        );
    }

    /// <summary>
    /// Most of what start-up allocates stays alive, so collecting would only move it. The collection between the first
    /// two levels ends this, or else the budget does.
    /// </summary>
    private static void PostponeGarbageCollection()
    {
        const long Megabyte = 1 << 20;
        if (Environment.Is64BitProcess)
            GC.TryStartNoGCRegion(totalSize: 200 * Megabyte, lohSize: 40 * Megabyte);
    }

    private static int BakeFont(string font, string atlas)
    {
        try
        {
            FontBaker.Bake(font, atlas);
            return 0;
        }
        catch (Exception error)
        {
            return Fail($"The font atlas could not be built: {error.Message}");
        }
    }

    private static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return 1;
    }

    /// <summary>Runs the initializers and preloads the scenes that are shown first.</summary>
    private static void Prepare(Arguments options)
    {
        RuntimeInitializer.Initialize();
        Scenes.Prepare(options.Scene);
        if (!options.IsSingleScene)
            Scenes.Prepare("Start");
        PreloadSceneProcess.Prepare();
        if (Resources.Load<LevelListConfig>("Levels/List") is { TotalLevelCount: > 0 } levels)
            Scenes.Prepare(levels.GetLevel(0));
    }
}
