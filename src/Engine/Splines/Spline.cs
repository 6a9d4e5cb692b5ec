/*
 * Turns control points into a curve that can be queried by parameter or by distance. Every public
 * query first calls UpdateSamples, which rebuilds the scaled points, samples and running distances
 * if they are stale. Evaluate computes positions from the scaled points; the samples only convert
 * between parameter and distance and give NearestParameter its first estimate. Scale is part of
 * the cached data, while position and rotation are applied per query, so moving or turning the
 * object needs no rebuild.
 */
namespace Engine;

/// <summary>
/// A smooth curve through points. Positions on it are addressed by a parameter from 0 to 1, or by distance.
/// </summary>
public sealed class Spline : Component
{
    private const int SamplesBetweenPoints = 16;

    /// <summary>In local space.</summary>
    [Serialized]
    private Vector3[] _points = [];

    /// <summary>Connects the last point back to the first.</summary>
    [Serialized]
    private bool _isClosed;

    /// <summary>
    /// The points times the object's scale, not yet rotated or moved, so distances between them are
    /// already in world meters.
    /// </summary>
    private Vector3[] _scaled = [];
    private Vector3 _cachedScale;

    /// <summary>Positions at even parameter steps, and their distances from the start.</summary>
    private Vector3[] _samples = [];
    private float[] _distances = [];

    /// <summary>The array is not copied.</summary>
    public Vector3[] Points
    {
        get => _points;
        set
        {
            _points = value;
            // An empty array marks the cache as stale. Changing elements of the points in place
            // doesn't do this; assign the array again after such an edit.
            _samples = [];
        }
    }

    public bool IsClosed
    {
        get => _isClosed;
        set
        {
            _isClosed = value;
            _samples = [];
        }
    }

    /// <summary>In world-space meters.</summary>
    public float Length
    {
        get
        {
            UpdateSamples();
            return _distances[^1];
        }
    }

    /// <summary>
    /// Closing takes at least three points: four points make four segments when closed and three
    /// when open, but two make one either way.
    /// </summary>
    private int SegmentCount => _isClosed && _scaled.Length > 2 ? _scaled.Length : _scaled.Length - 1;

    public Vector3 PositionAt(float parameter)
    {
        UpdateSamples();
        return ToWorld(Evaluate(parameter, out _));
    }

    /// <summary>The normalized direction of travel; zero if all points coincide.</summary>
    public Vector3 TangentAt(float parameter)
    {
        UpdateSamples();
        Evaluate(parameter, out var tangent);
        return MathUtil.Normalized(Transform.TransformDirection(tangent));
    }

    /// <summary>The distance from the start at a parameter.</summary>
    public float DistanceAt(float parameter)
    {
        UpdateSamples();
        var at = Math.Clamp(parameter, 0, 1) * (_samples.Length - 1);
        // With 33 samples, parameter 0.51 gives 16.32, which lies between samples 16 and 17. The
        // minimum keeps parameter 1 in the last pair, at fraction 1.
        var sample = Math.Min((int)at, _samples.Length - 2);
        return MathUtil.Lerp(_distances[sample], _distances[sample + 1], at - sample);
    }

    /// <summary>The parameter at a distance from the start, clamped to the spline.</summary>
    public float ParameterAt(float distance)
    {
        UpdateSamples();
        var found = Array.BinarySearch(_distances, distance);
        // On a miss, the search returns the complement of the first larger entry's index, so the
        // sample before it starts the interval. For distances 0, 1, 2, 3 and a distance of 1.4,
        // that is sample 1. The clamp leaves a next sample to interpolate toward.
        var sample = Math.Clamp(found < 0 ? ~found - 1 : found, 0, _samples.Length - 2);
        var fraction = MathUtil.InverseLerp(_distances[sample], _distances[sample + 1], distance);
        return (sample + fraction) / (_samples.Length - 1);
    }

    /// <summary>The parameter of the position closest to a world point.</summary>
    public float NearestParameter(Vector3 point)
    {
        UpdateSamples();
        // The samples already contain the scale, so only position and rotation are undone here.
        var local = Transform.InverseTransformDirection(point - Transform.Position);
        var (best, closest) = (0f, float.PositiveInfinity);
        for (var i = 0; i < _samples.Length - 1; i++)
        {
            var chord = _samples[i + 1] - _samples[i];
            var length = chord.LengthSquared();
            // Projects the point onto the chord. Coincident samples have a zero length, which must
            // not be divided by.
            var fraction = length > 0 ? Math.Clamp(Vector3.Dot(local - _samples[i], chord) / length, 0, 1) : 0;
            var distance = Vector3.DistanceSquared(local, _samples[i] + chord * fraction);
            if (distance < closest)
                (best, closest) = (i + fraction, distance);
        }
        return Refine(local, best / (_samples.Length - 1));
    }

    /// <summary>Refines an estimate from the sampled polyline by ternary search on the curve.</summary>
    private float Refine(Vector3 local, float parameter)
    {
        // Searches half a sample step to either side, cut off at 0 and 1 even on a closed spline.
        // Each pass keeps two thirds of the range, so 16 passes leave about 0.15% of it.
        var range = 0.5f / (_samples.Length - 1);
        var (from, to) = (Math.Max(0, parameter - range), Math.Min(1, parameter + range));
        for (var i = 0; i < 16; i++)
        {
            var third = (to - from) / 3;
            var before = Vector3.DistanceSquared(local, Evaluate(from + third, out _));
            if (before < Vector3.DistanceSquared(local, Evaluate(to - third, out _)))
                to -= third;
            else
                from += third;
        }
        return (from + to) / 2;
    }

    private Vector3 ToWorld(Vector3 local) => Transform.Position + Transform.TransformDirection(local);

    private void UpdateSamples()
    {
        var scale = Transform.LossyScale;
        // Built samples are never empty, so an empty array can only mean that a rebuild is due.
        if (_samples.Length > 0 && scale == _cachedScale)
            return;
        _cachedScale = scale;
        // Must precede the sampling loop, because SegmentCount and Evaluate read the scaled
        // points.
        _scaled = Array.ConvertAll(_points, point => point * _cachedScale);
        // Fewer than two points still count as one segment, which yields 17 equal samples and a
        // length of zero, so queries can index the arrays without checks.
        var segments = Math.Max(1, SegmentCount);
        _samples = new Vector3[segments * SamplesBetweenPoints + 1];
        _distances = new float[_samples.Length];
        for (var i = 0; i < _samples.Length; i++)
        {
            _samples[i] = Evaluate((float)i / (_samples.Length - 1), out _);
            if (i > 0)
                _distances[i] = _distances[i - 1] + Vector3.Distance(_samples[i - 1], _samples[i]);
        }
    }

    /// <summary>Evaluates the centripetal Catmull-Rom segment that contains the parameter.</summary>
    private Vector3 Evaluate(float parameter, out Vector3 tangent)
    {
        tangent = Vector3.Zero;
        if (_scaled.Length < 2)
            return _scaled.Length == 1 ? _scaled[0] : Vector3.Zero;
        var at = Math.Clamp(parameter, 0, 1) * SegmentCount;
        // Segments get equal shares of the parameter, whatever their length. With four segments,
        // 0.6 gives 2.4: segment 2 at t = 0.4. Parameter 1 stays in the last segment, at t = 1.
        var segment = Math.Min((int)at, SegmentCount - 1);
        var t = at - segment;
        var (before, a, b, after) = (Point(segment - 1), Point(segment), Point(segment + 1), Point(segment + 2));
        var interval = KnotInterval(a, b);
        // KnotTangent is per unit of knot interval; multiplying by this segment's interval
        // converts it to t, which runs from 0 to 1.
        var startTangent = KnotTangent(before, a, b, KnotInterval(before, a), interval) * interval;
        var endTangent = KnotTangent(a, b, after, interval, KnotInterval(b, after)) * interval;
        var (square, cube) = (t * t, t * t * t);
        // The derivative of the returned polynomial with respect to t; it is not normalized.
        tangent =
            (a - b) * (6 * square - 6 * t)
            + startTangent * (3 * square - 4 * t + 1)
            + endTangent * (3 * square - 2 * t);
        return a * (2 * cube - 3 * square + 1)
            + b * (3 * square - 2 * cube)
            + startTangent * (cube - 2 * square + t)
            + endTangent * (cube - square);
    }

    /// <summary>Extrapolates linearly beyond the ends of an open spline.</summary>
    private Vector3 Point(int index)
    {
        var count = _scaled.Length;
        // Adding the count keeps the remainder from going negative: with four points, index -1
        // gives 3 and index 5 gives 1.
        if (_isClosed && count > 2)
            return _scaled[(index + count) % count];
        if (index < 0)
            return _scaled[0] * 2 - _scaled[1];
        return index < count ? _scaled[index] : _scaled[^1] * 2 - _scaled[^2];
    }

    /// <summary>
    /// The square root of the distance makes the curve centripetal. The lower bound keeps
    /// coincident points from causing a division by zero in KnotTangent.
    /// </summary>
    private static float KnotInterval(Vector3 from, Vector3 to) =>
        MathF.Max(MathF.Sqrt(Vector3.Distance(from, to)), 1e-4f);

    /// <summary>
    /// With equal intervals this reduces to (after - before) / (2 * interval); unequal ones give
    /// the nearer neighbor more weight.
    /// </summary>
    private static Vector3 KnotTangent(
        Vector3 before,
        Vector3 at,
        Vector3 after,
        float intervalIn,
        float intervalOut
    ) => (at - before) / intervalIn - (after - before) / (intervalIn + intervalOut) + (after - at) / intervalOut;
}
