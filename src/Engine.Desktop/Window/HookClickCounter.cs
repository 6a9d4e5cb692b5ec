using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Counts clicks on Windows, with a hook that sees each mouse message as the window library takes it.</summary>
internal sealed unsafe partial class HookClickCounter : ClickCounter
{
    private const int MouseHook = 7;
    private const int LeftButtonDown = 0x201;

    /// <summary>Each button has a message for down, up and double click, in the order of <see cref="MouseButton"/>.</summary>
    private const int MessagesPerButton = 3;
    private static readonly int[] Releases = new int[3];
    private static nint _hook;

    public HookClickCounter()
    {
        if (_hook != 0)
            UnhookWindowsHookEx(_hook);
        Array.Clear(Releases);
        _hook = SetWindowsHookExW(MouseHook, &Hook, 0, GetCurrentThreadId());
    }

    public override void Read() => Releases.CopyTo(Counts, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Hook(int code, nint message, nint details)
    {
        var (button, change) = Math.DivRem((int)message - LeftButtonDown, MessagesPerButton);
        if (code == 0 && change == 1 && button < Releases.Length)
            Releases[button]++;
        return CallNextHookEx(0, code, message, details);
    }

    [LibraryImport("user32")]
    private static partial nint SetWindowsHookExW(
        int kind,
        delegate* unmanaged[Stdcall]<int, nint, nint, nint> callback,
        nint module,
        uint thread
    );

    [LibraryImport("user32")]
    private static partial int UnhookWindowsHookEx(nint hook);

    [LibraryImport("user32")]
    private static partial nint CallNextHookEx(nint hook, int code, nint message, nint details);

    [LibraryImport("kernel32")]
    private static partial uint GetCurrentThreadId();
}
