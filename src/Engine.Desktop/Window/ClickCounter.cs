namespace Engine.Desktop;

/// <summary>
/// Counts the clicks that the system reports. The window library only polls button state, so it misses a click that
/// begins and ends between two polls, such as a tap on a touchpad.
/// </summary>
internal abstract class ClickCounter
{
    /// <summary>Completed clicks of a button.</summary>
    public int this[MouseButton button] => Counts[(int)button];

    protected int[] Counts { get; } = new int[3];

    /// <summary>Call it once the window is open, on its thread.</summary>
    public static ClickCounter Create() =>
        OperatingSystem.IsWindows() ? new HookClickCounter()
        : OperatingSystem.IsMacOS() ? new SessionClickCounter()
        : new ServerClickCounter();

    /// <summary>Whether a button is held anywhere on the screen, as far as the system reports it.</summary>
    public virtual bool IsDown(MouseButton button) => false;

    /// <summary>Updates the counts. Call it after each event poll.</summary>
    public abstract void Read();
}
