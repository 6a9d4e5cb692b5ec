namespace Vantor;

/// <summary>Serializes values to and from JSON, and persists global blackboards between sessions.</summary>
public static class VSerialization
{
    /// <summary>
    /// The JSON refers to engine objects by their index in the list. A value passed as <see cref="object"/> is read
    /// back as its own type.
    /// </summary>
    public static void SerixSerialize<T>(
        T value,
        out List<EngineObject> serializationObjects,
        out string serializationJson
    )
    {
        var type = typeof(T) == typeof(object) && value is not null ? value.GetType() : typeof(T);
        serializationJson = ObjectText.Write(value, type, serializationObjects = []);
    }

    /// <exception cref="FormatException">
    /// The JSON is not a valid value of this type; the value is left unchanged.
    /// </exception>
    public static void SerixDeserialize<T>(
        ref T value,
        IReadOnlyList<EngineObject> serializationObjects,
        string serializationJson
    ) => value = (T)ObjectText.Read(serializationJson, typeof(T), serializationObjects)!;

    /// <summary>
    /// Writes a global blackboard's save file and outputs the JSON of the last value written. The blackboards that it is
    /// saved after are written first.
    /// </summary>
    /// <returns>False if the file, or one that must be written before it, could not be written.</returns>
    public static bool PrepareBlackboardSave(BlackboardKey? key, out string serializationString) =>
        PrepareBlackboardSave(key, [], out serializationString);

    /// <summary>
    /// Loads a global blackboard's saved values without raising events. Engine object references are resolved against
    /// those in each variable's current value.
    /// </summary>
    public static void ReadBlackboardSave(BlackboardKey? key)
    {
        if (FindPersisted(key, "read", "Reading") is not { } blackboard)
            return;
        var store = new SaveStore(FileOf(key!));
        ForEachPersisted(
            blackboard,
            (id, variable) =>
            {
                if (!store.Has(id))
                    return;
                var isComplete = false;
                try
                {
                    isComplete = Read(variable, store.GetText(id));
                }
                finally
                {
                    if (!isComplete)
                        store.MarkDamaged();
                }
            }
        );
    }

    /// <param name="visited">The blackboards that are not written again.</param>
    private static bool PrepareBlackboardSave(
        BlackboardKey? key,
        HashSet<BlackboardKey> visited,
        out string serializationString
    )
    {
        var (last, isWritten) = ("", true);
        if (FindPersisted(key, "write", "Writing") is { } blackboard)
        {
            visited.Add(key!);
            foreach (var earlier in key!.SavedAfter)
                if (!visited.Contains(earlier))
                    PrepareBlackboardSave(earlier, visited, out _);
            var store = new SaveStore(FileOf(key), key.SavedAfter.Where(Alive).Select(FileOf));
            ForEachPersisted(
                blackboard,
                (id, variable) => store.Set(id, last = ObjectText.Write(variable.BoxedValue, variable.ValueType, []))
            );
            isWritten = store.Save();
        }
        serializationString = last;
        return isWritten;
    }

    /// <summary>Returns false if the value dropped a part of the text, as an inventory does with invalid entries.</summary>
    private static bool Read(IVariable variable, string text)
    {
        var (type, objects) = (variable.ValueType, new List<EngineObject>());
        ObjectText.Write(variable.BoxedValue, type, objects);
        var value = ObjectText.Read(text, type, objects);
        if (value is null && variable.BoxedValue is ValueType or IRequiredValue)
            throw new FormatException("null is not a valid value");
        variable.BoxedValue = value;
        return type.IsValueType || ObjectText.Write(value, type, []) == text;
    }

    private static string FileOf(BlackboardKey key) => key.BlackboardID + ".save";

    private static IVariableBlackboard? FindPersisted(BlackboardKey? key, string action, string actionLabel)
    {
        if (!Alive(key))
        {
            Log.Info("Key is null!");
            return null;
        }
        if (!GlobalBlackboardKeeper.Contains(key))
        {
            Log.Info($"{key.BlackboardID} not contained, ignoring {action}...");
            return null;
        }
        if (key.DoNotPersist)
            return null;
        Log.Info($"{actionLabel} Blackboard Data = {key.BlackboardID}");
        return GlobalBlackboardKeeper.Get(key);
    }

    /// <summary>A variable that fails to save or load keeps its value and does not affect the others.</summary>
    private static void ForEachPersisted(IVariableBlackboard blackboard, Action<string, IVariable> action)
    {
        foreach (var (id, variable) in blackboard.StringKeyDictionary)
        {
            var type = variable.ValueType;
            if (type.IsAbstract || type.IsInterface || typeof(EngineObject).IsAssignableFrom(type))
                continue;
            try
            {
                action(id, variable);
            }
            catch (Exception error)
            {
                Log.Error($"Could not save or load {id}: {error.Message}", variable);
            }
        }
    }
}
