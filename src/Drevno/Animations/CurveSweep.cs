namespace Drevno;

/// <summary>Samples a curve from 0 to 1 and back.</summary>
internal struct CurveSweep
{
    private float _time;
    private bool _isReturning;

    /// <summary>Returns the curve's value at the new time, negated on the way back.</summary>
    public float Advance(AnimationCurve curve, float seconds, float duration, bool returns = true)
    {
        _time += (_isReturning ? -seconds : seconds) / Durations.Positive(duration);
        if (_time is < 0 or > 1)
            _isReturning = returns && _time > 1;
        _time = Math.Clamp(_time, 0, 1);
        return curve.Evaluate(_time) * (_isReturning ? -1 : 1);
    }
}
