/*
 * Returns float, int and bool values unchanged, so that code written against the generic interface
 * can handle primitives without a special case.
 */
namespace Vantor;

public interface IPrimitiveValueConverter<T>
{
    T FromValue(T value);
}

/// <summary>Identity converter for primitive values.</summary>
public sealed class PrimitiveValueConverter
    : IPrimitiveValueConverter<float>,
        IPrimitiveValueConverter<int>,
        IPrimitiveValueConverter<bool>
{
    public float FromValue(float value) => value;

    public int FromValue(int value) => value;

    public bool FromValue(bool value) => value;
}
