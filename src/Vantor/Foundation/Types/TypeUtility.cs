namespace Vantor;

/// <summary>Type categories and the equality checks used to detect value changes.</summary>
public static class TypeUtility
{
    /// <summary>Two rotations are equal if their dot product exceeds this.</summary>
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

    /// <summary>
    /// Exact comparison; NaN never equals anything. Returns false unless the type is int, float, double or bool.
    /// </summary>
    public static bool EvaluateNumberEqualityKnownType(object value1, object value2, Type type) =>
        type == typeof(int) ? (int)value1 == (int)value2
        : type == typeof(float) ? (float)value1 == (float)value2
        : type == typeof(bool) ? (bool)value1 == (bool)value2
        : type == typeof(double) && (double)value1 == (double)value2;

    /// <summary>
    /// Compares with a tolerance of 0.00001; a quaternion and its negation differ. Returns false for non-vector types.
    /// </summary>
    public static bool EvaluateVectorEqualityKnownType(object value1, object value2, Type type) =>
        type == typeof(Vector3) ? MathUtil.Near((Vector3)value1, (Vector3)value2)
        : type == typeof(Vector2) ? MathUtil.Near((Vector2)value1, (Vector2)value2)
        : type == typeof(Quaternion) ? IsSame((Quaternion)value1, (Quaternion)value2)
        : type == typeof(Vector4) && MathUtil.Near((Vector4)value1, (Vector4)value2);

    /// <summary>
    /// Compares numbers exactly, vectors approximately and other types by their own equality, without boxing.
    /// </summary>
    public static bool AreEqual<T>(T value1, T value2)
    {
        // The JIT compiler keeps only the matching branch for each value type.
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

    /// <summary>Casts to <typeparamref name="T"/>.</summary>
    /// <exception cref="InvalidCastException">
    /// The value has another type, or is null and the target is a value type.
    /// </exception>
    public static T Unbox<T>(object? value) =>
        value is null && default(T) is not null
            ? throw new InvalidCastException($"There is no {typeof(T).Name} to take")
            : (T)value!;

    /// <summary>
    /// Returns every loaded type assignable to <typeparamref name="T"/>, including itself and abstract types.
    /// </summary>
    public static List<Type> GetAllTypesFromBaseType<T>() =>
        AppDomain
            .CurrentDomain.GetAssemblies()
            .SelectMany(assembly => assembly.GetTypes())
            .Where(typeof(T).IsAssignableFrom)
            .ToList();

    private static bool IsSame(Quaternion a, Quaternion b) => Quaternion.Dot(a, b) > SameRotation;
}
