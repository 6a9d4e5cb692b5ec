/*
 * Holds an amount and its maximum, and changes the amount by steps or as a fraction of the
 * maximum.
 */
namespace Vantor;

/// <summary>A progress value between 0 and a maximum.</summary>
public sealed class Progresser
{
    [Serialized]
    private float currentValue;

    [Serialized]
    private float maxValue = 1;

    public Progresser() { }

    public Progresser(float maxValue) => this.maxValue = maxValue;

    public float CurrentValue => currentValue;

    public float MaxValue => maxValue;

    /// <summary>
    /// A fraction, not a number up to 100: 3 of 4 reads as 0.75, and setting 0.5 stores 2.
    /// </summary>
    public float Percentage
    {
        get => currentValue / maxValue;
        set => currentValue = maxValue * value;
    }

    public void IncreaseProgress(float value) => currentValue = Math.Min(maxValue, currentValue + value);

    public void DecreaseProgress(float value) => currentValue = Math.Max(0, currentValue - value);
}
