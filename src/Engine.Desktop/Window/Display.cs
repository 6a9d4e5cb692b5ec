using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Checks that a window can be opened; the window library would crash without a display.</summary>
/// <remarks>The connection stays open: a virtual display resets when its last client disconnects, and drops clients
/// that connect meanwhile.</remarks>
internal static unsafe class Display
{
    /// <summary>The X server connection; 0 when there is no server or the system doesn't use one.</summary>
    public static nint Connection { get; } = OperatingSystem.IsLinux() ? Connect() : 0;

    public static bool IsThere() => FindProblem() is null;

    /// <summary>Returns why no window can be opened, or null.</summary>
    public static string? FindProblem()
    {
        if (!NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out _))
            return $"The game's window library doesn't support this system ({RuntimeInformation.RuntimeIdentifier}).";
        return Connection == 0 && OperatingSystem.IsLinux() ? "The game needs a display, and there is none." : null;
    }

    /// <summary>Prints a one-line error and exits with code 1 when OpenGL is missing or too old.</summary>
    public static void OpenWindow(int width, int height, string title)
    {
        // The window library only logs this failure and then crashes.
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&ExitOnFailure);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
    }

    // The codes mean that the API, the version or the pixel format is unavailable.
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
