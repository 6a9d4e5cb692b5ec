namespace Drevno.UI;

/// <summary>Moves a progress value toward a target, in real time, and shows it on several displays.</summary>
public sealed class Progressor : Component
{
    [Serialized]
    private ProgressorTarget?[] progressorTargets = [];

    /// <summary>The duration of a change in seconds.</summary>
    [Serialized]
    public float Time;

    [Serialized]
    public bool Animated = true;

    /// <summary>Seconds before an animated change starts.</summary>
    [Serialized]
    public float Delay;

    /// <summary>Replay the last <see cref="ReanimateT"/> of the progress whenever it is enabled.</summary>
    [Serialized]
    public bool ReanimateOnEnable;

    /// <summary>The amount of progress that is replayed.</summary>
    [Serialized]
    public float ReanimateT = 0.25f;

    private Tween? sequence;
    private float targetVal;
    private float currentVal;

    /// <summary>Called when an animated change has finished.</summary>
    public Action<float>? OnReachedTargetValue { get; set; }

    /// <summary>Setting it starts an animated change.</summary>
    public float TargetValue
    {
        get => targetVal;
        set => SetValue(value, true);
    }

    public float GetCurrentValue() => currentVal;

    public void SetCurrentValue(float value)
    {
        currentVal = value;
        foreach (var target in progressorTargets)
            if (Alive(target))
                target.SetValue(value);
    }

    public void SetValue(float value, bool animated)
    {
        targetVal = value;
        sequence?.Stop();
        if (Animated && animated)
            sequence = Tweens
                .Float(this, currentVal, value, Time, SetCurrentValue)
                .After(Delay)
                .Unscaled()
                .OnDone(() => OnReachedTargetValue?.Invoke(currentVal));
        else
            SetCurrentValue(value);
    }

    protected override void WhenEnabled()
    {
        if (ReanimateOnEnable)
        {
            SetCurrentValue(Math.Max(targetVal - ReanimateT, 0));
            Animated = true;
            SetValue(targetVal, true);
        }
        Log.Info($"Progressor target Length : {progressorTargets.Length} name {Name}", this);
    }
}
