namespace Vantor;

/// <summary>Groups of value types, and the tests by which a written value counts as changed.</summary>
public static class TypeUtility
{
    /// <summary>Below this four-dimensional dot product two rotations differ.</summary>
    private const float SameRotation = 1 - 1e-6f;

    private static readonly HashSet<Type> NumericTypes =
    [
        typeof(decimal),
        typeof(byte),
        typeof(sbyte),
        typeof(short),
        typeof(ushort),
        typeof(int),
        typeof(float),
        typeof(double),
        typeof(bool),
    ];
    private static readonly HashSet<Type> SingleCalculationTypes =
    [
        typeof(int),
        typeof(float),
        typeof(double),
        typeof(bool),
    ];
    private static readonly HashSet<Type> VectorTypes =
    [
        typeof(Vector2),
        typeof(Vector3),
        typeof(Vector4),
        typeof(Quaternion),
    ];

    public static bool IsNumericType(Type type) => NumericTypes.Contains(type);

    public static bool IsSingleCalculationType(Type type) => SingleCalculationTypes.Contains(type);

    public static bool IsVectorType(Type type) => VectorTypes.Contains(type);

    /// <summary>Exact; a NaN differs from everything. False for all but the single-calculation types.</summary>
    public static bool EvaluateNumberEqualityKnownType(object value1, object value2, Type type) =>
        type == typeof(int) ? (int)value1 == (int)value2
        : type == typeof(float) ? (float)value1 == (float)value2
        : type == typeof(bool) ? (bool)value1 == (bool)value2
        : type == typeof(double) && (double)value1 == (double)value2;

    /// <summary>Within 0.00001; a rotation and its negation differ. False for all but the vector types.</summary>
    public static bool EvaluateVectorEqualityKnownType(object value1, object value2, Type type) =>
        type == typeof(Vector3) ? MathUtil.Near((Vector3)value1, (Vector3)value2)
        : type == typeof(Vector2) ? MathUtil.Near((Vector2)value1, (Vector2)value2)
        : type == typeof(Quaternion) ? IsSame((Quaternion)value1, (Quaternion)value2)
        : type == typeof(Vector4) && MathUtil.Near((Vector4)value1, (Vector4)value2);

    /// <summary>The rules above, and a type's own equality for all others, without boxing.</summary>
    public static bool AreEqual<T>(T value1, T value2)
    {
        // The compiler keeps one of these branches for each value type.
        if (typeof(T) == typeof(float))
            return (float)(object)value1! == (float)(object)value2!;
        if (typeof(T) == typeof(double))
            return (double)(object)value1! == (double)(object)value2!;
        if (typeof(T) == typeof(Vector3))
            return MathUtil.Near((Vector3)(object)value1!, (Vector3)(object)value2!);
        if (typeof(T) == typeof(Vector2))
            return MathUtil.Near((Vector2)(object)value1!, (Vector2)(object)value2!);
        if (typeof(T) == typeof(Quaternion))
            return IsSame((Quaternion)(object)value1!, (Quaternion)(object)value2!);
        if (typeof(T) == typeof(Vector4))
            return MathUtil.Near((Vector4)(object)value1!, (Vector4)(object)value2!);
        return EqualityComparer<T>.Default.Equals(value1, value2);
    }

    /// <summary>The value as a <typeparamref name="T"/>; one that doesn't fit, and none for a plain value, is refused.</summary>
    /// <exception cref="InvalidCastException"/>
    public static T Unbox<T>(object? value) =>
        value is null && default(T) is not null
            ? throw new InvalidCastException($"There is no {typeof(T).Name} to take")
            : (T)value!;

    /// <summary>Every known type that can stand for <typeparamref name="T"/>, itself and abstract ones included.</summary>
    public static List<Type> GetAllTypesFromBaseType<T>() =>
        AppDomain
            .CurrentDomain.GetAssemblies()
            .SelectMany(assembly => assembly.GetTypes())
            .Where(typeof(T).IsAssignableFrom)
            .ToList();

    private static bool IsSame(Quaternion a, Quaternion b) => Quaternion.Dot(a, b) > SameRotation;
}
