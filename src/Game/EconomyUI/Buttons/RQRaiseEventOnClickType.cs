/*
 * Waits out a delay between the click that the base class lets through and the raising of the
 * event. Each matching click starts its own routine, so two quick clicks raise it twice.
 */
using System.Collections;

namespace Game;

/// <summary>Raises a channel on one kind of click.</summary>
public sealed class RQRaiseEventOnClickType : ClickTypeHandler
{
    [Serialized]
    private ClickType clickType;

    /// <summary>Seconds of real time.</summary>
    [Serialized]
    private float _eventRaiseDelay;

    [Serialized]
    private EventSignalContainer _event;

    public enum ClickType
    {
        OnPointerDown,
        OnPointerUp,
        OnClick,
    }

    /// <summary>
    /// Converts by number, so both enums must keep the same order.
    /// </summary>
    protected override Game.ClickType ActsOn => (Game.ClickType)clickType;

    public override void TaskOnClick() => StartRoutine(RaiseLater());

    private IEnumerator RaiseLater()
    {
        yield return Yielders.GetRealtime(_eventRaiseDelay);
        _event.Raise();
    }
}
