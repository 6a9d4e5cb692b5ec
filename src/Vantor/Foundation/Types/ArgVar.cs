namespace Vantor;

/// <summary>A value handed around by reference, so that each receiver may replace it for the next.</summary>
public sealed class ArgVar<T>
{
    public T value;
}
