/*
 * The density is a text property on the root window of the X server: the constructor sets it to
 * 192 DPI, twice the usual 96, and Dispose overwrites it. Create the object before the window that
 * should be dense.
 */
using System.Runtime.InteropServices;
using Engine.Desktop;
using Raylib_cs;

namespace Tests;

/// <summary>Makes windows use two pixels per unit, as on a dense display, until it is disposed.</summary>
internal sealed partial class DenseScreen : IDisposable
{
    private const nint ResourceManager = 23;
    private const nint StringType = 31;

    public DenseScreen()
    {
        // Without the server's setting below, this flag has no effect.
        Raylib.SetConfigFlags(ConfigFlags.HighDpiWindow);
        Set("Xft.dpi:\t192\n");
    }

    public void Dispose() => Set("");

    private static void Set(string resources)
    {
        var display = Display.Connection;
        // Mode 0 replaces the whole property instead of adding to it. The count is in bytes of
        // format 8, which Length matches for ASCII text.
        XChangeProperty(
            display,
            XDefaultRootWindow(display),
            ResourceManager,
            StringType,
            8,
            0,
            resources,
            resources.Length
        );
        // Waits until the server has handled the change, so a window opened next finds it.
        XSync(display, 0);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XChangeProperty(
        nint display,
        nint window,
        nint property,
        nint type,
        int format,
        int mode,
        string data,
        int count
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);
}
