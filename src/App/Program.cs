using Engine.Desktop;
using Game;

namespace App;

/// <summary>Puts engine, framework and game together and runs them.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is ["--check"])
            return ContentCheck.Run();
        if (!Arguments.TryRead(arguments, out var options))
            return 2;
        Log.Writer = Console.Out;
        return GameWindow.Run(options.Window, () => Start(options.Scene));
    }

    private static void Start(string scene)
    {
        RuntimeInitializer.Initialize();
        Scenes.Load(scene);
    }
}
