using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Counts clicks on macOS, which keeps a counter for each kind of event.</summary>
internal sealed unsafe class SessionClickCounter : ClickCounter
{
    private const string Library = "/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics";
    private const int Session = 0;

    /// <summary>The event type of each button's release, in the order of <see cref="MouseButton"/>.</summary>
    private static readonly int[] Releases = [2, 4, 26];
    private readonly delegate* unmanaged<int, int, uint> _count;
    private readonly int[] _start = new int[Releases.Length];
    private readonly int[] _latest = new int[Releases.Length];

    public SessionClickCounter()
    {
        if (
            !NativeLibrary.TryLoad(Library, out var library)
            || !NativeLibrary.TryGetExport(library, "CGEventSourceCounterForEventType", out var count)
        )
            return;
        _count = (delegate* unmanaged<int, int, uint>)count;
        for (var i = 0; i < Releases.Length; i++)
            _start[i] = (int)_count(Session, Releases[i]);
    }

    /// <summary>Reports each click one read late, because the counter can be ahead of the window's events.</summary>
    public override void Read()
    {
        if (_count is null)
            return;
        _latest.CopyTo(Counts, 0);
        for (var i = 0; i < Releases.Length; i++)
            _latest[i] = (int)_count(Session, Releases[i]) - _start[i];
    }
}
