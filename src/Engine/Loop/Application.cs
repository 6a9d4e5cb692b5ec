namespace Engine;

/// <summary>Facts about the running program.</summary>
public static class Application
{
    private const string Device = "Device";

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
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "mind"
        );

    /// <summary>Tells this computer's player from all others, by a number that means nothing.</summary>
    public static string DeviceId
    {
        get
        {
            var settings = SaveStore.Settings;
            if (settings.Has(Device))
                return settings.GetText(Device);
            settings.Set(Device, Guid.NewGuid().ToString());
            settings.Save();
            return settings.GetText(Device);
        }
    }

    /// <summary>How the window shows a web page.</summary>
    internal static Action<string>? Browser { get; set; }

    public static int TargetFrameRate { get; set; } = 60;

    internal static bool MustQuit { get; private set; }

    /// <summary>Shows a web page in the player's browser.</summary>
    public static void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
            Browser?.Invoke(page.AbsoluteUri);
        else
            Log.Error($"{address} is no address of a web page");
    }

    /// <summary>Closes the window after this frame.</summary>
    public static void Quit() => MustQuit = true;
}
