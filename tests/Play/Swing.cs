namespace Tests;

/// <summary>A number that somebody watches: its rate, and where it was seen to turn back.</summary>
internal struct Swing
{
    private float _value;
    private float _rate;
    private float _lowest = float.MinValue;
    private float _highest = float.MaxValue;

    public Swing(float value) => _value = value;

    public void Watch(float value, float seconds)
    {
        var rate = (value - _value) / seconds;
        if (_rate > 0 && rate < 0)
            _highest = Math.Max(_value, value);
        else if (_rate < 0 && rate > 0)
            _lowest = Math.Min(_value, value);
        // Whoever went further than ever will not turn where it did.
        if (value > _highest)
            _highest = float.MaxValue;
        if (value < _lowest)
            _lowest = float.MinValue;
        (_value, _rate) = (value, rate);
    }

    /// <summary>Where it will be if it goes on, and turns where it always did.</summary>
    public readonly float In(float seconds)
    {
        var value = _value + _rate * seconds;
        if (value > _highest)
            return Math.Max(2 * _highest - value, _lowest);
        return value < _lowest ? Math.Min(2 * _lowest - value, _highest) : value;
    }
}
