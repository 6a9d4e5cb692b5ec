namespace Vantor;

/// <summary>A measure of a pool's use and the seconds that it stands for.</summary>
public record struct UsagePair(float UsageValue, float DeltaTime);

/// <summary>Averages how many objects a pool needs over windows of time. Below zero, spare ones have lain idle.</summary>
public sealed class UsageCalculator
{
    /// <summary>Samples closer together than this are dropped.</summary>
    private const double ShortestInterval = 1;

    private readonly List<UsagePair> _usageBuffer = [];
    private double _lastCalculationTime;
    private float _totalIntervalTime;

    [Serialized]
    public float AverageCalculateInterval = 15;

    /// <summary>The average of the last full window; 0 until there was one.</summary>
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
