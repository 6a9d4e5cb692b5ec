namespace Engine;

/// <summary>Facts about the running program.</summary>
public static class Application
{
    static Application() =>
        Runtime.OnReset(() =>
        {
            IsPlaying = true;
            IsQuitting = MustQuit = false;
            TargetFrameRate = 60;
        });

    /// <summary>True in the game; tools and tests may clear it.</summary>
    public static bool IsPlaying { get; set; } = true;

    public static bool IsQuitting { get; internal set; }

    public static bool IsDevelopmentBuild { get; set; }

    /// <summary>Folder for everything that the game stores.</summary>
    public static string DataPath { get; set; } =
        System.IO.Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.Create
            ),
            "mind"
        );

    public static int TargetFrameRate { get; set; } = 60;

    internal static bool MustQuit { get; private set; }

    /// <summary>Closes the window after this frame.</summary>
    public static void Quit() => MustQuit = true;
}
