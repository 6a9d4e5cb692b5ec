namespace Engine;

/// <summary>A keyframe; the tangents are slopes in value per second.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A Hermite curve over time. It is constant before the first key and after the last.</summary>
public sealed class AnimationCurve : ICheckedContent
{
    [Serialized]
    private CurveKey[] _keys = [];

    private int _lastSegment;

    public AnimationCurve() { }

    public AnimationCurve(params CurveKey[] keys) => _keys = keys.OrderBy(key => key.Time).ToArray();

    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>The time of the last key.</summary>
    public float Length => _keys.Length == 0 ? 0 : _keys[^1].Time;

    public static AnimationCurve Linear(float fromTime, float fromValue, float toTime, float toValue)
    {
        var slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
        return new(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    /// <summary>A curve with flat tangents at both ends.</summary>
    public static AnimationCurve EaseInOut(float fromTime, float fromValue, float toTime, float toValue) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    string? ICheckedContent.ContentError
    {
        get
        {
            for (var i = 1; i < _keys.Length; i++)
                if (_keys[i].Time < _keys[i - 1].Time)
                    return $"the key at {_keys[i].Time} comes after the one at {_keys[i - 1].Time}";
            return null;
        }
    }

    public float Evaluate(float time)
    {
        var keys = _keys;
        if (keys.Length == 0)
            return 0;
        if (!(time > keys[0].Time))
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        // Time usually moves forward, so start the search at the last segment used.
        var i = _lastSegment;
        if (i >= keys.Length - 1 || keys[i].Time > time)
            i = 0;
        while (keys[i + 1].Time <= time)
            i++;
        _lastSegment = i;
        return Interpolate(keys[i], keys[i + 1], time);
    }

    /// <summary>Returns a deep copy.</summary>
    public AnimationCurve Copy() => new((CurveKey[])_keys.Clone());

    private static float Interpolate(in CurveKey from, in CurveKey to, float time)
    {
        var span = to.Time - from.Time;
        if (!float.IsFinite(from.Out) || !float.IsFinite(to.In))
            return from.Value;
        var t = (time - from.Time) / span;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * from.Value
            + (t3 - 2 * t2 + t) * span * from.Out
            + (3 * t2 - 2 * t3) * to.Value
            + (t3 - t2) * span * to.In;
    }
}
