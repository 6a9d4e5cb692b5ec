namespace Engine;

/// <summary>Information about the running application.</summary>
public static class Application
{
    private const string DeviceIdKey = "Device";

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

    /// <summary>The folder for everything that the game stores.</summary>
    public static string DataPath { get; set; } =
        System.IO.Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "mind"
        );

    /// <summary>A random ID that identifies this installation.</summary>
    public static string DeviceId
    {
        get
        {
            var settings = SaveStore.Settings;
            if (settings.Has(DeviceIdKey))
                return settings.GetText(DeviceIdKey);
            settings.Set(DeviceIdKey, Guid.NewGuid().ToString());
            settings.Save();
            return settings.GetText(DeviceIdKey);
        }
    }

    /// <summary>Opens a URL; set by the window.</summary>
    internal static Action<string>? Browser { get; set; }

    public static int TargetFrameRate { get; set; } = 60;

    internal static bool MustQuit { get; private set; }

    /// <summary>Opens a web page in the player's browser.</summary>
    public static void OpenUrl(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            Browser?.Invoke(uri.AbsoluteUri);
        else
            Log.Error($"{address} is not a web URL");
    }

    /// <summary>Closes the window after this frame.</summary>
    public static void Quit() => MustQuit = true;
}
