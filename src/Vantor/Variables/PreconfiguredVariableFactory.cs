namespace Vantor;

/// <summary>Creates the variable class that suits a value type.</summary>
public static class PreconfiguredVariableFactory
{
    internal static readonly IReadOnlyDictionary<Type, Type> KindsOfPlainValues = new Dictionary<Type, Type>
    {
        [typeof(float)] = typeof(FloatVariable),
        [typeof(bool)] = typeof(BoolVariable),
        [typeof(int)] = typeof(IntVariable),
        [typeof(double)] = typeof(DoubleVariable),
        [typeof(Vector3)] = typeof(Vector3Variable),
        [typeof(Vector2)] = typeof(Vector2Variable),
        [typeof(Quaternion)] = typeof(QuaternionVariable),
    };

    private static readonly Dictionary<Type, Type> Kinds = new(KindsOfPlainValues);

    /// <summary>Returns null if the variable class for that type cannot hold a <typeparamref name="T"/>.</summary>
    public static CustomVariable<T>? Create<T>(Type valueType)
    {
        if (!Kinds.TryGetValue(valueType, out var kind))
        {
            if (!valueType.IsClass)
                return new CustomVariable<T>();
            Kinds[valueType] = kind = GenericKind(valueType).MakeGenericType(valueType);
        }
        return Activator.CreateInstance(kind) as CustomVariable<T>;
    }

    private static Type GenericKind(Type valueType) =>
        typeof(Component).IsAssignableFrom(valueType) ? typeof(ComponentVariable<>)
        : typeof(EngineObject).IsAssignableFrom(valueType) ? typeof(EngineObjectVariable<>)
        : typeof(ClassVariable<>);
}
