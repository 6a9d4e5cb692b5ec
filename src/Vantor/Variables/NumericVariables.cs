namespace Vantor;

/// <summary>A numeric variable of any type, read and written as a float.</summary>
public interface INumericVariable : IVariable
{
    float GetFloatValue();

    /// <summary>Writes the nearest representable value and returns the resulting value.</summary>
    float SetWithFloat(float f);
}

public abstract class NumericVariable<T> : CustomVariable<T>, INumericVariable
{
    public abstract float GetFloatValue();

    public float SetWithFloat(float f)
    {
        Value = FromFloat(f);
        return GetFloatValue();
    }

    protected abstract T FromFloat(float f);
}

public sealed class IntVariable : NumericVariable<int>
{
    public override bool ContributionSupported => true;

    public override float GetFloatValue() => Value;

    protected override int FromFloat(float f) => (int)MathF.Round(f, MidpointRounding.ToEven);

    protected override ContributionHandler<int> InitializeContribution() => new IntContributionHandler().For(this);
}

/// <summary>Accepts contributions but does not sum them: each one replaces the value.</summary>
public sealed class FloatVariable : NumericVariable<float>
{
    public override bool ContributionSupported => true;

    public override float GetFloatValue() => Value;

    protected override float FromFloat(float f) => f;
}

public sealed class DoubleVariable : NumericVariable<double>
{
    public override float GetFloatValue() => (float)Value;

    protected override double FromFloat(float f) => f;
}
