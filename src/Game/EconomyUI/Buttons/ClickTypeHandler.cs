namespace Game;

/// <summary>Acts on the press, the release or the whole click of a pointer. A press by keyboard or pad counts as every kind.</summary>
public abstract class ClickTypeHandler : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>A button reports a mouse click in the frame of the release.</summary>
    private long _releaseFrame = -1;

    protected abstract ClickType ActsOn { get; }

    public abstract void TaskOnClick();

    public void PointerDown(PointerEvent pointer) => ActIf(ClickType.OnPointerDown);

    public void PointerUp(PointerEvent pointer)
    {
        _releaseFrame = Time.FrameCount;
        ActIf(ClickType.OnPointerUp);
    }

    public void PointerClick(PointerEvent pointer) => this.ClickWithoutButton(OnButtonClick);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        this.OnButtonPress(OnButtonClick);
    }

    private void OnButtonClick() => ActIf(_releaseFrame == Time.FrameCount ? ClickType.OnClick : ActsOn);

    private void ActIf(ClickType type)
    {
        if (type == ActsOn)
            TaskOnClick();
    }
}

public enum ClickType
{
    OnPointerDown,
    OnPointerUp,
    OnClick,
}
