using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Tells whether a window can be opened at all; the window library itself would crash without a display.</summary>
/// <remarks>The connection stays open: a virtual screen starts anew when its last client leaves, and breaks off whoever comes then.</remarks>
internal static unsafe class Display
{
    /// <summary>The connection to the X server; 0 where there is none or the system needs none.</summary>
    public static nint Connection { get; } = OperatingSystem.IsLinux() ? Connect() : 0;

    public static bool IsThere() => Connection != 0 || !OperatingSystem.IsLinux();

    private static nint Connect()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library))
            return 0;
        var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, "XOpenDisplay");
        return open(null);
    }
}
