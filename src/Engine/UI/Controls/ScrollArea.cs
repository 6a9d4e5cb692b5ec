namespace Engine;

/// <summary>Shows a part of a larger content, which a drag or the wheel moves. Put a <see cref="Mask"/> beside it.</summary>
[RequiresRectTransform]
public sealed class ScrollArea : Component, IDrag, IScroll, IAfterFrameTick
{
    private const float WheelStep = 60;

    [Serialized]
    private RectTransform _content;

    [Serialized]
    private bool _horizontal;

    private float _speed;
    private float _dragged;

    public RectTransform Content
    {
        get => _content;
        set => _content = value;
    }

    private int Axis => _horizontal ? 0 : 1;

    public void Drag(PointerEvent pointer) => _dragged += pointer.Delta[Axis] / Canvas.Scale;

    public void Scroll(PointerEvent pointer) => _speed -= pointer.Scroll.Y * WheelStep * 8 * (_horizontal ? -1 : 1);

    /// <summary>Moves the content so far that a part of it shows whole.</summary>
    public void Reveal(RectTransform part)
    {
        if (!Alive(_content) || !part.IsChildOf(_content))
            return;
        var (own, rect) = ((RectTransform)Transform, part.Rect);
        var low = own.InverseTransformPoint(part.TransformPoint(new Vector3(rect.Min, 0)));
        var high = own.InverseTransformPoint(part.TransformPoint(new Vector3(rect.XMax, rect.YMax, 0)));
        var (first, last) = (own.Rect.Min[Axis], own.Rect.Min[Axis] + own.Size[Axis]);
        _speed = 0;
        _dragged = Math.Max(0, first - low[Axis]) - Math.Max(0, high[Axis] - last);
    }

    /// <summary>After the frame's other calls, so that content that they moved out of range is never drawn there.</summary>
    public void AfterFrameTick()
    {
        if (!Alive(_content))
            return;
        var seconds = Time.UnscaledDelta;
        if (_dragged != 0 && seconds > 0)
            _speed = _dragged / seconds;
        var step = _dragged != 0 ? _dragged : _speed * seconds;
        _dragged = 0;
        _speed *= MathF.Exp(-8 * seconds);
        var position = _content.AnchoredPosition;
        var room = Math.Max(0, _content.Size[Axis] - ((RectTransform)Transform).Size[Axis]);
        position[Axis] = _horizontal
            ? Math.Clamp(position[Axis] + step, -room, 0)
            : Math.Clamp(position[Axis] + step, 0, room);
        _content.AnchoredPosition = position;
    }
}
