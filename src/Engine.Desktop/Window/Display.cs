using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Tells whether a window can be opened at all; the window library itself would crash without a display.</summary>
/// <remarks>The connection stays open: a virtual screen starts anew when its last client leaves, and breaks off whoever comes then.</remarks>
internal static unsafe class Display
{
    private static readonly nint Connection = OperatingSystem.IsLinux() ? Connect() : 1;

    public static bool IsThere() => Connection != 0;

    private static nint Connect()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library))
            return 0;
        var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, "XOpenDisplay");
        return open(null);
    }
}
