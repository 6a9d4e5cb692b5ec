using System.Diagnostics.CodeAnalysis;

namespace Vantor;

public static class VariableBlackboardExtensions
{
    /// <summary>Logs nothing if the key is missing.</summary>
    public static bool TryGet<T>(
        this IVariableBlackboard blackboard,
        IVariableKeyProvider<T> key,
        out IVariable<T>? variable
    )
    {
        var exists = blackboard.HasKey(key, true);
        variable = exists ? blackboard.Get(key, false) : null;
        return exists;
    }

    /// <summary>Writes the value only if the variable exists.</summary>
    public static void TrySet<T>(this IVariableBlackboard blackboard, IVariableKeyProvider<T> key, [AllowNull] T value)
    {
        if (blackboard.TryGet(key, out var variable) && variable is not null)
            variable.Value = value;
    }

    /// <summary>
    /// Adds a variable created by the key, or writes the value to the existing one without raising events.
    /// </summary>
    public static void Install<T>(
        this IVariableBlackboard blackboard,
        CustomVariableKey<T>? key,
        T value,
        bool allMustBeDelegated = false
    )
    {
        if (blackboard.Refuses(key))
            return;
        var variable = key.CreateVariable(value);
        variable.AllMustBeDelegated = allMustBeDelegated;
        blackboard.SetValueOrCreateNewAndSet(key, variable);
    }

    /// <summary>Logs an error and returns true if the key is missing.</summary>
    internal static bool Refuses(this IVariableBlackboard blackboard, [NotNullWhen(false)] CustomVariableKey? key)
    {
        if (Alive(key))
            return false;
        Log.Error($"Key is null! {blackboard.Name} ignoring this one!", blackboard);
        return true;
    }
}
