using Engine.Desktop;
using Game;
using Vantor;

namespace App;

/// <summary>Puts engine, framework and game together and runs them.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is ["--check"])
            return ContentCheck.Run();
        if (arguments is ["--font", var font, var letters])
        {
            FontBaker.Bake(font, letters);
            return 0;
        }
        if (!Arguments.TryRead(arguments, out var options))
            return 2;
        Log.Writer = Console.Out;
        return GameWindow.Run(options.Window, () => Scenes.Load(options.Scene), () => Prepare(options.Scene));
    }

    /// <summary>Takes the first steps, and reads what the first seconds show.</summary>
    private static void Prepare(string scene)
    {
        RuntimeInitializer.Initialize();
        Scenes.Prepare(scene);
        if (Resources.Load<LevelListConfig>("Levels/List") is { TotalLevelCount: > 0 } levels)
            Scenes.Prepare(levels.GetLevel(0));
    }
}
