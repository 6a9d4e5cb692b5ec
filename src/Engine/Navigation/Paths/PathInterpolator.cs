namespace Engine;

/// <summary>A cursor on a polyline. Distances are measured in the ground plane.</summary>
public sealed class PathInterpolator
{
    /// <summary>Meters along the path for each meter beside it.</summary>
    private const float RejoinDistance = 5;

    private List<Vector3>? _points;
    private int _segment;
    private float _fraction;

    /// <summary>The length of all segments after the current one.</summary>
    private float _lengthAhead;

    public bool IsValid => _points is not null;

    /// <summary>Requires a path, as does <see cref="EndPoint"/>.</summary>
    public Vector3 Position => Vector3.Lerp(_points![_segment], _points[_segment + 1], _fraction);

    public Vector3 EndPoint => _points![^1];

    /// <summary>0 without a path.</summary>
    public float RemainingDistance => IsValid ? Math.Max(0, _lengthAhead + Length(_segment) * (1 - _fraction)) : 0;

    /// <summary>Saves and restores the cursor on the current path.</summary>
    internal (int Segment, float Fraction, float LengthAhead) Cursor
    {
        get => (_segment, _fraction, _lengthAhead);
        set => (_segment, _fraction, _lengthAhead) = value;
    }

    private int LastSegment => _points!.Count - 2;

    /// <summary>Moves to the start of a list of at least two points, which is kept and not copied; null clears.</summary>
    public void SetPath(List<Vector3>? points)
    {
        if (points is { Count: < 2 })
            throw new ArgumentException("A path needs at least two points.", nameof(points));
        (_points, _segment, _fraction, _lengthAhead) = (points, 0, 0, 0);
        for (var i = 1; IsValid && i <= LastSegment; i++)
            _lengthAhead += Length(i);
    }

    /// <summary>Slides forward or backward for as long as that brings the cursor closer to the point.</summary>
    public void MoveToLocallyClosestPoint(Vector3 point)
    {
        if (!IsValid)
            return;
        while (_segment < LastSegment && DistanceTo(_segment + 1, point) <= DistanceTo(_segment, point))
            _lengthAhead -= Length(++_segment);
        while (_segment > 0 && DistanceTo(_segment - 1, point) < DistanceTo(_segment, point))
            _lengthAhead += Length(_segment--);
        _fraction = Math.Clamp(Project(_segment, point), 0, 1);
    }

    /// <summary>Advances to where the path leaves a circle, or farther when its center is off the path.</summary>
    public void MoveToCircleIntersection(Vector3 center, float radius)
    {
        if (!IsValid)
            return;
        while (
            _segment < LastSegment
            && (Project(_segment, center) >= 1 || GroundPlane.Distance(_points![_segment + 1], center) <= radius)
        )
            _lengthAhead -= Length(++_segment);
        var (closest, length) = (Project(_segment, center), Length(_segment));
        var offset = GroundPlane.Distance(Vector3.Lerp(_points![_segment], _points[_segment + 1], closest), center);
        var halfChord = MathF.Sqrt(Math.Max(0, radius * radius - offset * offset));
        // An agent that swerved rejoins the path at a shallow angle instead of turning straight back into what it avoided.
        var lead = Math.Max(halfChord, Math.Min(offset * RejoinDistance, (1 - closest) * length * 0.6f));
        _fraction = length > 0 ? Math.Clamp(closest + lead / length, 0, 1) : 1;
    }

    /// <summary>Appends the cursor's position and all points after it.</summary>
    public void GetRemainingPath(List<Vector3> buffer)
    {
        if (!IsValid)
            return;
        buffer.Add(Position);
        for (var i = _segment + 1; i < _points!.Count; i++)
            buffer.Add(_points[i]);
    }

    private float Length(int segment) => GroundPlane.Distance(_points![segment], _points[segment + 1]);

    /// <summary>The fraction along a segment's infinite line that is closest to the point.</summary>
    private float Project(int segment, Vector3 point)
    {
        var along = GroundPlane.ToPlane(_points![segment + 1] - _points[segment]);
        var lengthSquared = along.LengthSquared();
        return lengthSquared > 1e-10f
            ? Vector2.Dot(GroundPlane.ToPlane(point - _points[segment]), along) / lengthSquared
            : 1;
    }

    private float DistanceTo(int segment, Vector3 point) =>
        GroundPlane.Distance(
            Vector3.Lerp(_points![segment], _points[segment + 1], Math.Clamp(Project(segment, point), 0, 1)),
            point
        );
}
