/*
 * Measures slopes and areas of animation curves and builds derivative curves. Derivative samples
 * slopes through GetPointSlopes and Differentiate, thins them with Simplify when smoothing is
 * above 0, then gives each remaining point a key. Integrate approximates by sampling, while
 * AreaUnderCurve reads only the keys.
 */
namespace Drevno;

public static class AnimationCurveExtensions
{
    private const float SampleOffset = 0.000001f;

    /// <summary>The slope, from samples that stay within the given range.</summary>
    public static float Differentiate(this AnimationCurve curve, float x, float xMin, float xMax)
    {
        // At an end of the range one sample falls on x itself, so the slope becomes one-sided. If
        // both samples coincide, FractionOf turns 0 / 0 into 0.
        var (a, b) = (Math.Max(xMin, x - SampleOffset), Math.Min(xMax, x + SampleOffset));
        return (curve.Evaluate(b) - curve.Evaluate(a)).FractionOf(b - a);
    }

    public static float Differentiate(this AnimationCurve curve, float x) =>
        curve.Keys.Count == 0 ? 0 : curve.Differentiate(x, curve.Keys[0].Time, curve.Length);

    /// <summary>Evenly spaced slopes from 0 up to, but not including, 1.</summary>
    public static IEnumerable<float> GetPointSlopes(this AnimationCurve curve, int resolution) =>
        Enumerable.Range(0, resolution).Select(i => curve.Differentiate((float)i / resolution));

    /// <summary>A curve through the slopes.</summary>
    /// <param name="smoothing">Samples within this distance of a straight line get no key.</param>
    public static AnimationCurve Derivative(this AnimationCurve curve, int resolution = 100, float smoothing = 0)
    {
        Vector2[] points =
        [
            .. curve.GetPointSlopes(resolution).Select((slope, i) => new Vector2((float)i / resolution, slope)),
        ];
        if (smoothing > 0)
            points = Simplify(points, smoothing);
        return new AnimationCurve([.. points.Select(Key)]);

        CurveKey Key(Vector2 point, int i)
        {
            // Neighbours are the points left after thinning. Between (0, 0) and (0.5, 4) a middle
            // point gets tangent 8; an end point uses its one neighbour, and a lone point gets 0.
            var span = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var tangent = span.Y.FractionOf(span.X);
            return new CurveKey(point.X, point.Y, tangent, tangent);
        }
    }

    /// <summary>By the trapezoidal rule.</summary>
    public static float Integrate(this AnimationCurve curve, float xStart, float xEnd, int sliceCount)
    {
        var width = (xEnd - xStart).FractionOf(sliceCount);
        // The two ends border one slice each and count half. For y = x from 0 to 1 in 2 slices:
        // 0.5 * (0.5 + 0.5) = 0.5.
        var sum = (curve.Evaluate(xStart) + curve.Evaluate(xEnd)) / 2;
        for (var i = 1; i < sliceCount; i++)
            sum += curve.Evaluate(xStart + i * width);
        return width * sum;
    }

    /// <inheritdoc cref="Integrate"/>
    public static float IntegrateNew(this AnimationCurve curve, float xStart, float xEnd, int sliceCount) =>
        curve.Integrate(xStart, xEnd, sliceCount);

    /// <summary>The exact area, with time scaled by <paramref name="w"/> and values by <paramref name="h"/>.</summary>
    public static float AreaUnderCurve(this AnimationCurve curve, float w, float h)
    {
        var area = 0f;
        foreach (var (from, to) in curve.Keys.Zip(curve.Keys.Skip(1)))
        {
            var span = to.Time - from.Time;
            // Integral of the cubic between two keys: the mean value plus a tangent correction.
            // Values 0 and 0 with slopes 1 and -1 over a span of 1 give 2 / 12.
            area += span * ((from.Value + to.Value) / 2 + (from.Out - to.In) * span / 12);
        }
        return area * w * h;
    }

    // Ramer-Douglas-Peucker.
    private static Vector2[] Simplify(Vector2[] points, float tolerance)
    {
        if (points.Length < 3)
            return points;
        var direction = MathUtil.Normalized(points[^1] - points[0]);
        // Both ends are left out, so each half is shorter than the input and the recursion ends.
        var farthest = Enumerable.Range(1, points.Length - 2).MaxBy(DistanceToChord);
        // The split point closes the left half and opens the right one, so [1..] drops its second
        // copy.
        return DistanceToChord(farthest) <= tolerance
            ? [points[0], points[^1]]
            : [.. Simplify(points[..(farthest + 1)], tolerance), .. Simplify(points[farthest..], tolerance)[1..]];

        float DistanceToChord(int i) =>
            MathF.Abs(Vector2.Dot(points[i] - points[0], new Vector2(-direction.Y, direction.X)));
    }
}
