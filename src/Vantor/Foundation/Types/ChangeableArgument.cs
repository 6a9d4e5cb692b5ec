namespace Vantor;

/// <summary>A value that replaces another one only when it is switched on.</summary>
public record struct ChangeableArgument<T>
{
    [Serialized]
    public bool CanChange;

    [Serialized]
    public T Value;

    public readonly T Get(T inValue) => CanChange ? Value : inValue;
}
