using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Desktop;

namespace Tests;

/// <summary>Sends the request with which a window manager closes a window, whether by its button or by a key.</summary>
internal static unsafe partial class CloseButton
{
    private const int ClientMessage = 33;
    private const int Bits = 32;

    /// <param name="title">The whole title of the only window that has it.</param>
    public static void Press(string title)
    {
        var display = Display.Connection;
        var message = new Message
        {
            Type = ClientMessage,
            Window = Find(title),
            Kind = XInternAtom(display, "WM_PROTOCOLS", 0),
            Format = Bits,
            Protocol = XInternAtom(display, "WM_DELETE_WINDOW", 0),
        };
        Assert.NotEqual(0, XSendEvent(display, message.Window, 0, 0, &message));
        XSync(display, 0);
    }

    private static nint Find(string title)
    {
        using var search = Process.Start(
            new ProcessStartInfo("xdotool", ["search", "--name", $"^{title}$"]) { RedirectStandardOutput = true }
        )!;
        return nint.Parse(search.StandardOutput.ReadToEnd());
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagate, nint mask, Message* message);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    /// <summary>A client message, sized for the largest member of the event union.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Message
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public nint Window;

        [FieldOffset(40)]
        public nint Kind;

        [FieldOffset(48)]
        public int Format;

        [FieldOffset(56)]
        public nint Protocol;
    }
}
