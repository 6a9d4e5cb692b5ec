using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Tells whether a window can be opened at all; the window library itself would crash without a display.</summary>
/// <remarks>The connection stays open: a virtual screen starts anew when its last client leaves, and breaks off whoever comes then.</remarks>
internal static unsafe class Display
{
    /// <summary>The connection to the X server; 0 where there is none or the system needs none.</summary>
    public static nint Connection { get; } = OperatingSystem.IsLinux() ? Connect() : 0;

    public static bool IsThere() => Connection != 0 || !OperatingSystem.IsLinux();

    /// <summary>Ends the process with one line and exit code 1 where OpenGL is missing or too old.</summary>
    public static void OpenWindow(int width, int height, string title)
    {
        // The library only logs that failure, and then crashes.
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&ExitOnFailure);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
    }

    // The codes stand for a missing API, version and pixel format.
    private static string[] ContextFailures => ["Failed to initialize", "Error: 65542", "Error: 65543", "Error: 65545"];

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void ExitOnFailure(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (!ContextFailures.Any(message.Contains))
            return;
        Console.Error.WriteLine("The game needs OpenGL 3.3, and this display doesn't offer it.");
        Environment.Exit(1);
    }

    private static nint Connect()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library))
            return 0;
        var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, "XOpenDisplay");
        return open(null);
    }
}
