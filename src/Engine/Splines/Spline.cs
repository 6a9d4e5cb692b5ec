namespace Engine;

/// <summary>A smooth way through points. Places on it are given by a parameter from 0 at its start to 1 at its end, or by their distance.</summary>
public sealed class Spline : Component
{
    private const int SamplesBetweenPoints = 16;

    /// <summary>In the object's own space.</summary>
    [Serialized]
    private Vector3[] _points = [];

    /// <summary>Leads from the last point back to the first.</summary>
    [Serialized]
    private bool _isClosed;

    private Vector3[] _scaled = [];
    private Vector3 _scaledBy;

    /// <summary>Places at even steps of the parameter, and their distances from the start.</summary>
    private Vector3[] _samples = [];
    private float[] _distances = [];

    /// <summary>The array is taken as it is.</summary>
    public Vector3[] Points
    {
        get => _points;
        set
        {
            _points = value;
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

    /// <summary>In metres of the world.</summary>
    public float Length
    {
        get
        {
            Measure();
            return _distances[^1];
        }
    }

    private int Pieces => _isClosed && _scaled.Length > 2 ? _scaled.Length : _scaled.Length - 1;

    public Vector3 PositionAt(float parameter)
    {
        Measure();
        return ToWorld(Curve(parameter, out _));
    }

    /// <summary>Direction of travel, of length one; zero where all points are one.</summary>
    public Vector3 TangentAt(float parameter)
    {
        Measure();
        Curve(parameter, out var tangent);
        return MathUtil.Normalized(Transform.TransformDirection(tangent));
    }

    /// <summary>How far along the way a parameter lies.</summary>
    public float DistanceAt(float parameter)
    {
        Measure();
        var at = Math.Clamp(parameter, 0, 1) * (_samples.Length - 1);
        var sample = Math.Min((int)at, _samples.Length - 2);
        return MathUtil.Lerp(_distances[sample], _distances[sample + 1], at - sample);
    }

    /// <summary>The parameter at a distance from the start, held to the spline.</summary>
    public float ParameterAt(float distance)
    {
        Measure();
        var found = Array.BinarySearch(_distances, distance);
        var sample = Math.Clamp(found < 0 ? ~found - 1 : found, 0, _samples.Length - 2);
        var share = MathUtil.InverseLerp(_distances[sample], _distances[sample + 1], distance);
        return (sample + share) / (_samples.Length - 1);
    }

    /// <summary>The parameter of the place closest to a point of the world.</summary>
    public float NearestParameter(Vector3 point)
    {
        Measure();
        var local = Transform.InverseTransformDirection(point - Transform.Position);
        var (best, closest) = (0f, float.PositiveInfinity);
        for (var i = 0; i < _samples.Length - 1; i++)
        {
            var way = _samples[i + 1] - _samples[i];
            var length = way.LengthSquared();
            var share = length > 0 ? Math.Clamp(Vector3.Dot(local - _samples[i], way) / length, 0, 1) : 0;
            var distance = Vector3.DistanceSquared(local, _samples[i] + way * share);
            if (distance < closest)
                (best, closest) = (i + share, distance);
        }
        return Refine(local, best / (_samples.Length - 1));
    }

    /// <summary>Narrows down from the straight pieces between samples to the curve itself.</summary>
    private float Refine(Vector3 local, float parameter)
    {
        var reach = 0.5f / (_samples.Length - 1);
        var (from, to) = (Math.Max(0, parameter - reach), Math.Min(1, parameter + reach));
        for (var i = 0; i < 16; i++)
        {
            var third = (to - from) / 3;
            var before = Vector3.DistanceSquared(local, Curve(from + third, out _));
            if (before < Vector3.DistanceSquared(local, Curve(to - third, out _)))
                to -= third;
            else
                from += third;
        }
        return (from + to) / 2;
    }

    private Vector3 ToWorld(Vector3 local) => Transform.Position + Transform.TransformDirection(local);

    private void Measure()
    {
        var scale = Transform.LossyScale;
        if (_samples.Length > 0 && scale == _scaledBy)
            return;
        _scaledBy = scale;
        _scaled = Array.ConvertAll(_points, point => point * _scaledBy);
        var pieces = Math.Max(1, Pieces);
        _samples = new Vector3[pieces * SamplesBetweenPoints + 1];
        _distances = new float[_samples.Length];
        for (var i = 0; i < _samples.Length; i++)
        {
            _samples[i] = Curve((float)i / (_samples.Length - 1), out _);
            if (i > 0)
                _distances[i] = _distances[i - 1] + Vector3.Distance(_samples[i - 1], _samples[i]);
        }
    }

    /// <summary>A cubic through the two points around the parameter, leaning towards their neighbours without overshooting.</summary>
    private Vector3 Curve(float parameter, out Vector3 tangent)
    {
        tangent = Vector3.Zero;
        if (_scaled.Length < 2)
            return _scaled.Length == 1 ? _scaled[0] : Vector3.Zero;
        var at = Math.Clamp(parameter, 0, 1) * Pieces;
        var piece = Math.Min((int)at, Pieces - 1);
        var t = at - piece;
        var (before, a, b, after) = (Point(piece - 1), Point(piece), Point(piece + 1), Point(piece + 2));
        var middle = Pace(a, b);
        var leaving = Lean(before, a, b, Pace(before, a), middle) * middle;
        var arriving = Lean(a, b, after, middle, Pace(b, after)) * middle;
        var (square, cube) = (t * t, t * t * t);
        tangent = (a - b) * (6 * square - 6 * t) + leaving * (3 * square - 4 * t + 1) + arriving * (3 * square - 2 * t);
        return a * (2 * cube - 3 * square + 1)
            + b * (3 * square - 2 * cube)
            + leaving * (cube - 2 * square + t)
            + arriving * (cube - square);
    }

    /// <summary>Beyond the ends of an open spline, the way goes straight on.</summary>
    private Vector3 Point(int index)
    {
        var count = _scaled.Length;
        if (_isClosed && count > 2)
            return _scaled[(index + count) % count];
        if (index < 0)
            return _scaled[0] * 2 - _scaled[1];
        return index < count ? _scaled[index] : _scaled[^1] * 2 - _scaled[^2];
    }

    private static float Pace(Vector3 from, Vector3 to) => MathF.Max(MathF.Sqrt(Vector3.Distance(from, to)), 1e-4f);

    private static Vector3 Lean(Vector3 before, Vector3 at, Vector3 after, float paceIn, float paceOut) =>
        (at - before) / paceIn - (after - before) / (paceIn + paceOut) + (after - at) / paceOut;
}
