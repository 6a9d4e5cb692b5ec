using System.Diagnostics.CodeAnalysis;

namespace Vantor;

public static class VariableBlackboardExtensions
{
    /// <summary>Quiet about a key that isn't there.</summary>
    public static bool TryGet<T>(
        this IVariableBlackboard blackboard,
        IVariableKeyProvider<T> key,
        out IVariable<T>? variable
    )
    {
        var isThere = blackboard.HasKey(key, true);
        variable = isThere ? blackboard.Get(key, false) : null;
        return isThere;
    }

    /// <summary>Writes only into a variable that is there.</summary>
    public static void TrySet<T>(this IVariableBlackboard blackboard, IVariableKeyProvider<T> key, [AllowNull] T value)
    {
        if (blackboard.TryGet(key, out var variable) && variable is not null)
            variable.Value = value;
    }

    /// <summary>
    /// Gives the blackboard a variable of the key's own kind, or silently writes the value into the one it has.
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

    /// <summary>Reports a key that was never authored.</summary>
    internal static bool Refuses(this IVariableBlackboard blackboard, [NotNullWhen(false)] CustomVariableKey? key)
    {
        if (Alive(key))
            return false;
        Log.Error($"Key is null! {blackboard.Name} ignoring this one!", blackboard);
        return true;
    }
}
