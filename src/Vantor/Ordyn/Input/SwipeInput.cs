namespace Vantor;

/// <summary>Records the pointer's path from press to release. Its owner calls <see cref="UpdateSwipe"/> every frame.</summary>
public sealed class SwipeInput : PointerReader
{
    /// <summary>With <see cref="_referencePixels"/> and the screen size, sets the least distance between two points.</summary>
    [Serialized]
    private float _perPointDistance = 0.1f;

    /// <summary>Scales the point distance, which is then divided by the screen's span in pixels.</summary>
    [Serialized]
    private float _referencePixels = 300;

    private readonly List<Vector2> _points = [];
    private float _swipeElapsed;
    private bool _wasTouching;

    public event Action? onTouchDown;
    public event Action<Data>? onSwipeEnd;

    /// <summary>The last swipe. During a swipe, only its origin has been updated.</summary>
    public Data Current { get; private set; }

    private float PointSpacing => _perPointDistance * _referencePixels / ScreenSpan;

    public void UpdateSwipe()
    {
        var position = InputPosition.AsVector2();
        (var wasTouching, _wasTouching) = (_wasTouching, IsTouching);
        if (IsTouching)
        {
            if (!wasTouching)
                Begin(position);
            if (_points.Count == 0 || Vector2.Distance(position, _points[^1]) > PointSpacing)
                _points.Add(position);
            _swipeElapsed += Time.Delta;
        }
        else if (wasTouching)
            End(position);
    }

    private void Begin(Vector2 position)
    {
        onTouchDown?.Invoke();
        _points.Clear();
        Current = Current with { Origin = position };
        _swipeElapsed = 0;
    }

    private void End(Vector2 position)
    {
        var offset = position - Current.Origin;
        Current = new(
            Current.Origin,
            position,
            [.. _points],
            MathUtil.Normalized(offset),
            offset.Length(),
            PointSpacing * _points.Count,
            _swipeElapsed
        );
        onSwipeEnd?.Invoke(Current);
    }

    /// <summary>One swipe, in screen pixels and seconds.</summary>
    /// <param name="SwipeApproxDistance">The number of points times their least distance.</param>
    public readonly record struct Data(
        Vector2 Origin,
        Vector2 End,
        Vector2[] Points,
        Vector2 OriginToEndDirection,
        float OriginToEndDistance,
        float SwipeApproxDistance,
        float SwipeDuration
    );
}
