namespace Vantor;

/// <summary>How all fields read and write what they found. While nothing is playing, reads are empty and writes are ignored.</summary>
internal static class VariableAccess
{
    public static T ValueOr<T>(this IVariable<T>? variable, T fallback) =>
        !Application.IsPlaying ? default!
        : variable is null ? fallback
        : variable.Value;

    /// <summary>False when there is no variable, so that the value may go elsewhere.</summary>
    public static bool TryWrite<T>(this IVariable<T>? variable, T? value)
    {
        if (!Application.IsPlaying)
            return true;
        if (variable is not null)
            variable.Value = value;
        return variable is not null;
    }
}
