namespace Vantor.Flowix;

/// <summary>How graphs compare values: without tolerance and without boxing.</summary>
internal static class ExactEquality
{
    /// <summary>The type's own equality, except that a vector with a NaN component equals nothing.</summary>
    public static bool AreEqual<T>(T a, T b)
    {
        // The JIT keeps only the branch for T and removes the casts.
        if (typeof(T) == typeof(Vector2))
            return (Vector2)(object)a! == (Vector2)(object)b!;
        if (typeof(T) == typeof(Vector3))
            return (Vector3)(object)a! == (Vector3)(object)b!;
        if (typeof(T) == typeof(Vector4))
            return (Vector4)(object)a! == (Vector4)(object)b!;
        if (typeof(T) == typeof(Bounds))
            return AreEqual((Bounds)(object)a!, (Bounds)(object)b!);
        return EqualityComparer<T>.Default.Equals(a, b);
    }

    /// <summary>As <see cref="AreEqual{T}"/>, and a destroyed engine object also equals null.</summary>
    public static bool AreSame<T>(T a, T b) =>
        AreEqual(a, b) || !typeof(T).IsValueType && (a is null ? !Alive(b) : b is null && !Alive(a));

    private static bool AreEqual(Bounds a, Bounds b) => a.Center == b.Center && a.Size == b.Size;
}
