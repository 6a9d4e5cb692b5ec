namespace Engine;

/// <summary>A named event at a normalized time of an animation.</summary>
public readonly record struct AnimationEventPoint(string Name, float At);

/// <summary>The named events of a playing state, each with one replaceable callback, and the callback for its end.</summary>
public sealed class AnimationEvents
{
    private readonly AnimationEventPoint[] _points;
    private readonly Action?[] _callbacks;

    public AnimationEvents(IEnumerable<AnimationEventPoint> points)
    {
        _points = points.OrderBy(point => point.At).ToArray();
        _callbacks = new Action?[_points.Length];
    }

    private AnimationEvents(AnimationEvents other)
    {
        _points = other._points;
        _callbacks = (Action?[])other._callbacks.Clone();
        End = other.End;
    }

    /// <summary>The number of named events.</summary>
    public int Capacity => _points.Length;

    /// <summary>
    /// Raised once per playback, when the time first reaches the end. Handlers can be added and removed at any time.
    /// </summary>
    public Action? End { get; set; }

    public string NameAt(int index) => _points[index].Name;

    /// <summary>The event's normalized time.</summary>
    public float TimeAt(int index) => _points[index].At;

    public void SetCallback(int index, Action? callback) => _callbacks[index] = callback;

    public AnimationEvents Copy() => new(this);

    internal void Raise(int index) => _callbacks[index]?.Invoke();
}
