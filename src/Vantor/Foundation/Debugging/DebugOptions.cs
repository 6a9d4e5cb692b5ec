/*
 * Holds a debug switch that a Runtime.OnReset callback turns off again.
 */
namespace Vantor;

public static class DebugOptions
{
    static DebugOptions() => Runtime.OnReset(() => CanPanelSignalsDebug = false);

    public static bool CanPanelSignalsDebug { get; set; }
}
