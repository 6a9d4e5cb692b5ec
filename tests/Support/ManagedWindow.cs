/*
 * Finds a window by its title with the xdotool program, then acts on it through direct Xlib calls.
 * The constructor blocks until a visible window matches and keeps its ID, which Close and Minimize
 * use on the connection taken from Display. Both end with XSync, so the X server has processed the
 * request when they return.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Desktop;

namespace Tests;

/// <summary>Does to a window what a window manager would do.</summary>
internal sealed unsafe partial class ManagedWindow
{
    private const int ClientMessage = 33;
    private const int Bits = 32;
    private const int Iconic = 3;

    private readonly nint _display = Display.Connection;
    private readonly nint _window;

    /// <summary>Waits for the window.</summary>
    /// <param name="title">The whole title of the only window that has it.</param>
    public ManagedWindow(string title)
    {
        // The title becomes part of a regular expression, so characters such as dots and brackets
        // act as pattern syntax. ReadToEnd returns once xdotool has closed its output; Parse
        // accepts the trailing newline but throws on two IDs.
        using var search = Process.Start(
            new ProcessStartInfo("xdotool", ["search", "--sync", "--onlyvisible", "--name", $"^{title}$"])
            {
                RedirectStandardOutput = true,
            }
        )!;
        _window = nint.Parse(search.StandardOutput.ReadToEnd());
    }

    /// <summary>Requests what the title bar's button and its key request.</summary>
    public void Close()
    {
        // This asks the application to close itself; the window isn't destroyed here.
        var message = new Message
        {
            Type = ClientMessage,
            Window = _window,
            Kind = Atom("WM_PROTOCOLS"),
            Format = Bits,
            Protocol = Atom("WM_DELETE_WINDOW"),
        };
        // XSendEvent returns zero if the event couldn't be converted to the wire format.
        Assert.NotEqual(0, XSendEvent(_display, _window, 0, 0, &message));
        XSync(_display, 0);
    }

    public void Minimize()
    {
        // For format 32, Xlib reads C longs, not 32-bit integers, so the items must be nint on
        // 64-bit Linux.
        var state = stackalloc nint[] { Iconic, 0 };
        XChangeProperty(_display, _window, Atom("WM_STATE"), Atom("WM_STATE"), Bits, 0, state, 2);
        XSync(_display, 0);
    }

    private nint Atom(string name) => XInternAtom(_display, name, 0);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeProperty(
        nint display,
        nint window,
        nint property,
        nint type,
        int format,
        int mode,
        nint* data,
        int count
    );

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
        /// <summary>
        /// The offsets follow XClientMessageEvent with 8-byte longs and pointers. The fields
        /// between Type and Window stay zero.
        /// </summary>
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
