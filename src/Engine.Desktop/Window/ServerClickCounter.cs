/*
 * Listens to mouse buttons across the whole X screen, over a connection separate from the window
 * library's, so draining its queue takes no events from the window. The constructor subscribes to
 * raw presses and releases. After that, each read empties the queue without blocking and turns
 * every press and release pair into one completed click. Clicks outside the game's window are
 * counted too, so the caller must sort them out, with the help of the held state kept here.
 */
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Counts clicks from the X server's raw events; without such a server it counts nothing.</summary>
internal sealed unsafe partial class ServerClickCounter : ClickCounter
{
    private const int RawPress = 15;
    private const int RawRelease = 16;
    private const int GenericEvent = 35;
    private const int AllMasterDevices = 1;

    /// <summary>The server's number of each button, in the order of <see cref="MouseButton"/>.</summary>
    private static readonly int[] Numbers = [1, 3, 2];
    private readonly nint _display;
    private readonly bool[] _isDown = new bool[Numbers.Length];

    public ServerClickCounter()
    {
        // The library is probed first because a native call into a missing one would throw. If any
        // condition fails, the field stays 0, reads do nothing and the counts stay at zero.
        if (Display.Connection != 0 && NativeLibrary.TryLoad("libXi.so.6", out _) && Subscribe(Display.Connection))
            _display = Display.Connection;
    }

    public override bool IsDown(MouseButton button) => _isDown[(int)button];

    public override void Read()
    {
        if (_display == 0)
            return;
        while (XPending(_display) > 0)
        {
            Event next;
            XNextEvent(_display, &next);
            // Raw events carry their details in separately fetched data, which must be freed after
            // use; a fetch that returns 0 leaves nothing to free.
            if (next.Type != GenericEvent || XGetEventData(_display, &next) == 0)
                continue;
            Count(next.Kind, next.Data->Button);
            XFreeEventData(_display, &next);
        }
    }

    private static bool Subscribe(nint display)
    {
        // Up to version 2.0, a button release is delivered only to the window that was clicked.
        var (major, minor) = (2, 2);
        if (XIQueryVersion(display, &major, &minor) != 0)
            return false;
        // Bit n selects event type n: 15 and 16 give 0x18000, which fits the four bytes passed as
        // the mask's length.
        var bits = 1 << RawPress | 1 << RawRelease;
        var mask = new Mask(AllMasterDevices, sizeof(int), &bits);
        var hasSubscribed = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1) == 0;
        // The request would wait until the first read, which is after the first and slowest frame.
        XFlush(display);
        return hasSubscribed;
    }

    private void Count(int kind, int number)
    {
        // Server button 3 is at index 1, for example; numbers not listed, such as the wheel's 4
        // and 5, give -1 and are ignored.
        var button = Array.IndexOf(Numbers, number);
        if (button < 0)
            return;
        // A release counts only after a press seen here, so a button already held at subscription
        // adds no click.
        if (kind == RawRelease && _isDown[button])
            Counts[button]++;
        _isDown[button] = kind == RawPress;
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Event* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* next);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* next);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, int* major, int* minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, Mask* masks, int count);

    private readonly struct Mask(int device, int length, int* bits)
    {
        public readonly int Device = device;
        public readonly int Length = length;
        public readonly int* Bits = bits;
    }

    /// <summary>An X event, sized for the largest member of the union.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)]
        public int Type;

        /// <summary>
        /// The offsets here and in the button data assume 8-byte pointers and longs.
        /// </summary>
        [FieldOffset(36)]
        public int Kind;

        [FieldOffset(48)]
        public ButtonData* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonData
    {
        [FieldOffset(56)]
        public int Button;
    }
}
