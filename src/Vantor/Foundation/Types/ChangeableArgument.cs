namespace Vantor;

/// <summary>An optional override for a value.</summary>
public record struct ChangeableArgument<T>
{
    /// <summary>Enables the override.</summary>
    [Serialized]
    public bool CanChange;

    [Serialized]
    public T Value;

    public readonly T Get(T inValue) => CanChange ? Value : inValue;
}
