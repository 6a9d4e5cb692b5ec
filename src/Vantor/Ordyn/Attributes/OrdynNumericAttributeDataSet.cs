namespace Vantor;

/// <summary>A numeric attribute of a main, such as health, clamped to bounds that can change at run time.</summary>
/// <remarks>Content usually sets only "value", from which the current and base values and their maxima are filled.</remarks>
public class OrdynNumericAttributeDataSet : MBDataSet
{
    [Serialized, Word("value")]
    private float _current = 100;

    [Serialized, Word("value")]
    private float _currentMax = 100;

    [Serialized]
    private float _currentMin;

    /// <summary>The unmodified value, from which modifiers are computed.</summary>
    [Serialized, Word("value")]
    private float _base = 100;

    /// <summary>The maximum that a return to the base values restores.</summary>
    [Serialized, Word("value")]
    private float _baseMax = 100;

    /// <summary>The minimum that a return to the base values restores.</summary>
    [Serialized]
    private float _baseMin = 100;

    private readonly CallbackList<Action<IMainBehaviour, float, float>> _minimumReached = new();
    private bool _minimumWasReached;
    private bool _maximumWasReached;

    public OrdynNumericAttributeDataSet() { }

    public OrdynNumericAttributeDataSet(float current, float max, float min)
    {
        _current = _base = current;
        _currentMax = _baseMax = max;
        _currentMin = _baseMin = min;
    }

    /// <summary>Raised after any change of the value or of a bound.</summary>
    public event Action<IMainBehaviour>? onAnyCurrentChanged;

    /// <summary>May replace the new value, even with one out of bounds; the last handler's result is used.</summary>
    public event Func<IMainBehaviour, float, float, float>? onDelegateValue;

    /// <summary>This and the events below pass the main, the old and the new value.</summary>
    public event Action<IMainBehaviour, float, float>? onCurrentChanged;

    /// <summary>Raised once each time the value reaches the bound.</summary>
    public event Action<IMainBehaviour, float, float>? onMinimumReached
    {
        add => _minimumReached.Add(value);
        remove => _minimumReached.Remove(value);
    }

    /// <summary>Raised once each time the value reaches the bound.</summary>
    public event Action<IMainBehaviour, float, float>? onMaximumReached;

    public event Action<IMainBehaviour, float, float>? onCurrentMaxChanged;

    public event Action<IMainBehaviour, float, float>? onCurrentMinChanged;

    public float Current
    {
        get => _current;
        set
        {
            var old = _current;
            var now = value < _currentMin ? _currentMin : Math.Min(value, _currentMax);
            now = onDelegateValue?.Invoke(Main, old, now) ?? now;
            _current = now;
            var reachesMinimum = Reaches(now == _currentMin, ref _minimumWasReached);
            var reachesMaximum = Reaches(now == _currentMax, ref _maximumWasReached);
            if (reachesMinimum)
                _minimumReached.Raise(Main, old, now);
            if (reachesMaximum)
                onMaximumReached?.Invoke(Main, old, now);
            RaiseChanged(old, now, onCurrentChanged);
        }
    }

    /// <summary>Setting it doesn't clamp the value until the value is next written.</summary>
    public float CurrentMax
    {
        get => _currentMax;
        set
        {
            var old = _currentMax;
            _currentMax = value;
            RaiseChanged(old, value, onCurrentMaxChanged);
        }
    }

    /// <summary>Setting it doesn't clamp the value until the value is next written.</summary>
    public float CurrentMin
    {
        get => _currentMin;
        set
        {
            var old = _currentMin;
            _currentMin = value;
            RaiseChanged(old, value, onCurrentMinChanged);
        }
    }

    public float Base
    {
        get => _base;
        set => _base = value;
    }

    public float BaseMax
    {
        get => _baseMax;
        set => _baseMax = value;
    }

    public float BaseMin
    {
        get => _baseMin;
        set => _baseMin = value;
    }

    public bool IsMinimum => _current <= _currentMin;

    public bool IsMaximum => _current >= _currentMax;

    /// <summary>0 at the minimum, 1 at the maximum; 1 if the bounds are equal.</summary>
    public float CurrentPercentage =>
        _currentMax == _currentMin ? 1 : VMath.GetPercentage(_currentMin, _currentMax, _current);

    public void SetCurrentMaximum() => Current = _currentMax;

    public void SetCurrentMinimum() => Current = _currentMin;

    public float GetCurrentMaximum() => _currentMax;

    public float GetCurrentMinimum() => _currentMin;

    /// <summary>Increases the maximum if the value exceeds it.</summary>
    public void SetCurrentOverflowing(float value)
    {
        if (value > _currentMax)
            CurrentMax = value;
        Current = value;
    }

    /// <summary>Resets the bounds and sets the value to the maximum without raising events.</summary>
    public void SetAll(float max, float min)
    {
        _base = _baseMax = _currentMax = _current = max;
        _baseMin = _currentMin = min;
    }

    public void CopyAllFrom(OrdynNumericAttributeDataSet other)
    {
        (_baseMax, _baseMin) = (other._baseMax, other._baseMin);
        CopyCurrentFrom(other);
    }

    public void CopyCurrentFrom(OrdynNumericAttributeDataSet other)
    {
        CurrentMax = other._currentMax;
        CurrentMin = other._currentMin;
        Current = other._current;
    }

    /// <summary>Restores the base bounds and keeps the current fraction.</summary>
    public void ReturnToBaseValuesByCurrentPercentage()
    {
        var fraction = Math.Clamp(CurrentPercentage, 0, 1);
        CurrentMax = _baseMax;
        CurrentMin = _baseMin;
        Current = _currentMin + (_currentMax - _currentMin) * fraction;
    }

    /// <summary>Both flags are updated before events are raised, so that a handler may write the value again.</summary>
    private static bool Reaches(bool isAtBound, ref bool wasAtBound)
    {
        var reaches = isAtBound && !wasAtBound;
        wasAtBound = isAtBound;
        return reaches;
    }

    private void RaiseChanged(float old, float now, Action<IMainBehaviour, float, float>? handlers)
    {
        if (now == old)
            return;
        handlers?.Invoke(Main, old, now);
        onAnyCurrentChanged?.Invoke(Main);
    }
}
