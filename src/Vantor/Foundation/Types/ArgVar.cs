namespace Vantor;

/// <summary>A value passed by reference, so that each receiver can replace it for the next.</summary>
public sealed class ArgVar<T>
{
    public T value;
}
