using System.Collections;

namespace Game;

/// <summary>Raises a channel on one kind of click. A press by keyboard or pad counts as every kind.</summary>
public sealed class RQRaiseEventOnClickType : Component, IPointerDown, IPointerUp, IPointerClick
{
    [Serialized]
    private ClickType clickType;

    /// <summary>Seconds of real time.</summary>
    [Serialized]
    private float _eventRaiseDelay;

    [Serialized]
    private EventSignalContainer _event;

    /// <summary>A button reports a mouse click in the frame of the release.</summary>
    private long _releaseFrame = -1;

    public enum ClickType
    {
        OnPointerDown,
        OnPointerUp,
        OnClick,
    }

    public void TaskOnClick() => StartRoutine(RaiseLater());

    public void PointerDown(PointerEvent pointer) => RaiseIf(ClickType.OnPointerDown);

    public void PointerUp(PointerEvent pointer)
    {
        _releaseFrame = Time.FrameCount;
        RaiseIf(ClickType.OnPointerUp);
    }

    public void PointerClick(PointerEvent pointer) => this.ClickWithoutButton(OnButtonClick);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        this.OnButtonPress(OnButtonClick);
    }

    private void OnButtonClick() => RaiseIf(_releaseFrame == Time.FrameCount ? ClickType.OnClick : clickType);

    private void RaiseIf(ClickType type)
    {
        if (type == clickType)
            TaskOnClick();
    }

    private IEnumerator RaiseLater()
    {
        yield return Yielders.GetRealtime(_eventRaiseDelay);
        _event.Raise();
    }
}
