using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Tells whether a window can be opened at all; the window library itself would crash without a display.</summary>
internal static unsafe class Display
{
    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library))
            return false;
        var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, "XOpenDisplay");
        var close = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(library, "XCloseDisplay");
        var display = open(null);
        if (display != 0)
            close(display);
        return display != 0;
    }
}
