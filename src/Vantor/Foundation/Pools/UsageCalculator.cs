namespace Vantor;

/// <summary>A pool usage sample and the interval it covers, in seconds.</summary>
public record struct UsagePair(float UsageValue, float DeltaTime);

/// <summary>Averages a pool's usage over time windows. A negative average means that objects were idle.</summary>
public sealed class UsageCalculator
{
    /// <summary>Minimum time between samples, in seconds; earlier samples are dropped.</summary>
    private const double ShortestInterval = 1;

    private readonly List<UsagePair> _usageBuffer = [];
    private double _lastCalculationTime;
    private float _totalIntervalTime;

    /// <summary>Length of an averaging window, in seconds.</summary>
    [Serialized]
    public float AverageCalculateInterval = 15;

    /// <summary>The average of the last complete window; 0 until the first one completes.</summary>
    public float AverageUsageCount { get; private set; }

    public void SetInitial() => _lastCalculationTime = Time.Now;

    public void EvaluateUsage(float usageValue)
    {
        var elapsed = Time.Now - _lastCalculationTime;
        if (elapsed <= ShortestInterval)
            return;
        _usageBuffer.Add(new UsagePair(usageValue, (float)elapsed));
        _totalIntervalTime += (float)elapsed;
        _lastCalculationTime = Time.Now;
        if (_totalIntervalTime <= AverageCalculateInterval)
            return;
        AverageUsageCount = 0;
        foreach (var (value, seconds) in _usageBuffer)
            AverageUsageCount += value * seconds / _totalIntervalTime;
        _usageBuffer.Clear();
        _totalIntervalTime = 0;
    }
}
