namespace Game;

/// <summary>Drives the gesture recognizers: a drag rotates an object, and the last swipe is drawn and measured.</summary>
public sealed class GestureDisplay : Component, IFrameTick
{
    /// <summary>Meters in front of the camera at which a swipe is drawn.</summary>
    private const float Depth = 4;

    [Serialized]
    private DragInput _drag;

    [Serialized]
    private SwipeInput _swipe;

    /// <summary>Drags rotate the object only when they began here.</summary>
    [Serialized]
    private TouchablePlace _dragArea;

    [Serialized]
    private Transform _turned;

    [Serialized]
    private LineRenderer _line;

    [Serialized]
    private Text _text;

    private readonly TouchDownInput _touchDown = new();

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _touchDown.onTouchDown += () => _line.PositionCount = 0;
        _swipe.onSwipeEnd += Show;
    }

    void IFrameTick.FrameTick()
    {
        _touchDown.Update();
        _drag.UpdateAll();
        _swipe.UpdateSwipe();
        if (_dragArea.IsBeingTouched)
            _turned.Rotation = MathUtil.Euler(_drag.DeltaVector.Y, -_drag.DeltaVector.X, 0) * _turned.Rotation;
    }

    private void Show(SwipeInput.Data swipe)
    {
        _line.SetPositions(
            Array.ConvertAll(swipe.Points, point => Camera.Main!.ScreenToWorldPoint(new Vector3(point, Depth)))
        );
        _text.Value = $"{swipe.OriginToEndDistance:F0} pixels in {swipe.SwipeDuration:F1} s";
    }
}
