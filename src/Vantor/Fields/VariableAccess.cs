namespace Vantor;

/// <summary>
/// Read and write helpers shared by all fields. Outside play, reads return the type's default and writes are ignored.
/// </summary>
internal static class VariableAccess
{
    public static T ValueOr<T>(this IVariable<T>? variable, T fallback) =>
        !Application.IsPlaying ? default!
        : variable is null ? fallback
        : variable.Value;

    /// <summary>Returns false if there is no variable, so that the caller can store the value elsewhere.</summary>
    public static bool TryWrite<T>(this IVariable<T>? variable, T? value)
    {
        if (!Application.IsPlaying)
            return true;
        if (variable is not null)
            variable.Value = value;
        return variable is not null;
    }
}
