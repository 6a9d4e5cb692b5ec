namespace Vantor;

public interface IPrimitiveValueConverter<T>
{
    T FromValue(T value);
}

/// <summary>Leaves plain values as they are.</summary>
public sealed class PrimitiveValueConverter
    : IPrimitiveValueConverter<float>,
        IPrimitiveValueConverter<int>,
        IPrimitiveValueConverter<bool>
{
    public float FromValue(float value) => value;

    public int FromValue(int value) => value;

    public bool FromValue(bool value) => value;
}
