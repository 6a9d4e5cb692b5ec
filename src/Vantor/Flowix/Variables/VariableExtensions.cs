namespace Vantor.Flowix;

/// <summary>Lets nodes treat a missing variable as one that reads the default and ignores writes.</summary>
internal static class VariableExtensions
{
    public static T? ValueOrDefault<T>(this IVariable<T>? variable) => variable is null ? default : variable.Value;

    /// <summary>The input is read only when there is a variable to write.</summary>
    public static void WriteFrom<T>(this IVariable<T>? variable, ValueInput<T> input)
    {
        if (variable is not null)
            variable.Value = input.Value;
    }
}
