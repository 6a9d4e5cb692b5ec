/*
 * Tracks a distance in meters and converts it to a spline parameter each frame, which keeps the
 * speed constant although equal parameter steps cover unequal distances. FrameTick advances the
 * distance, lets HandleEnd correct it past an end, poses the object and raises the event last.
 */
namespace Engine;

/// <summary>Moves its object along a spline at constant speed.</summary>
public sealed class SplineFollower : Component, IFrameTick
{
    [Serialized]
    private Spline? _spline;

    /// <summary>Meters per second.</summary>
    [Serialized]
    private float _speed = 1;

    [Serialized]
    private SplineEnd _atEnd;

    /// <summary>Rotates to face the direction of travel.</summary>
    [Serialized]
    private bool _facesForward = true;

    [Serialized]
    private bool _playsAtStart = true;

    private readonly CallbackList<Action> _ended = new();
    /// <summary>
    /// Flipped by each Return at an end; pausing and playing again keep it.
    /// </summary>
    private bool _isReversed;

    /// <summary>Raised each time an end is reached.</summary>
    public event Action Ended
    {
        add => _ended.Add(value);
        remove => _ended.Remove(value);
    }

    public Spline? Spline
    {
        get => _spline;
        set => _spline = value;
    }

    public float Speed
    {
        get => _speed;
        set => _speed = MathUtil.Finite(value, _speed);
    }

    public SplineEnd AtEnd
    {
        get => _atEnd;
        set => _atEnd = value;
    }

    public bool IsPlaying { get; private set; }

    /// <summary>Meters from the start of the spline.</summary>
    public float Distance { get; set; }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_playsAtStart)
            Play();
    }

    /// <summary>Resumes from the current position, or restarts if it has stopped at the end.</summary>
    public void Play()
    {
        // Stopping leaves the distance exactly at the length; without this reset, the next tick
        // would pass the end and stop again.
        if (_atEnd == SplineEnd.Stop && Alive(_spline) && _speed > 0 && Distance >= _spline.Length)
            Distance = 0;
        IsPlaying = true;
    }

    public void Pause() => IsPlaying = false;

    public void FrameTick()
    {
        if (!IsPlaying || !Alive(_spline))
            return;
        var length = _spline.Length;
        Distance += (_isReversed ? -_speed : _speed) * Time.Delta;
        // Resting exactly on an end doesn't count as passing it.
        var isPastEnd = Distance > length || Distance < 0;
        if (isPastEnd)
            HandleEnd(length);
        var parameter = _spline.ParameterAt(Distance);
        Transform.Position = _spline.PositionAt(parameter);
        if (_facesForward && _spline.TangentAt(parameter) is var tangent && tangent != Vector3.Zero)
            Transform.Rotation = MathUtil.LookRotation(_isReversed ? -tangent : tangent);
        if (!isPastEnd)
            return;
        // Raised after the object is posed and the state updated, so a handler can call Play to
        // continue.
        _ended.Raise();
    }

    private void HandleEnd(float length)
    {
        switch (_atEnd)
        {
            case SplineEnd.Loop when length > 0:
                Distance = MathUtil.Repeat(Distance, length);
                break;
            case SplineEnd.Return when length > 0:
                // Reflects the overshoot: on a 10 m spline, 10.3 becomes 9.7 and -0.3 becomes 0.3.
                // The clamp covers a step longer than the spline.
                Distance = Math.Clamp(Distance < 0 ? -Distance : 2 * length - Distance, 0, length);
                _isReversed = !_isReversed;
                break;
            // Also takes Loop and Return on a spline of zero length, which has no room to wrap or
            // reflect.
            default:
                Distance = Math.Clamp(Distance, 0, length);
                IsPlaying = false;
                break;
        }
    }
}
