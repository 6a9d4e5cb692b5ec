using System.Collections;

namespace Vantor;

/// <summary>Adds objects to global blackboard variables and removes them again.</summary>
internal static class GlobalPush
{
    /// <summary>
    /// Writes an object to the variable, creating it if needed. Returns false if the blackboard is missing.
    /// </summary>
    public static bool Put(BlackboardKey? blackboardKey, CustomVariableKey key, EngineObject? value)
    {
        if (GlobalBlackboardKeeper.Get(blackboardKey) is not { } blackboard)
            return false;
        if (Variable(blackboard, key) is { } variable)
            variable.BoxedValue = ToValueType(value, key.ValueType);
        return true;
    }

    /// <summary>
    /// Adds objects to the variable's collection, creating it if needed. Returns false if the blackboard is missing.
    /// </summary>
    public static bool Add(BlackboardKey? blackboardKey, CustomVariableKey key, IEnumerable<EngineObject?> values)
    {
        if (GlobalBlackboardKeeper.Get(blackboardKey) is not { } blackboard)
            return false;
        if (Variable(blackboard, key) is not { } variable || key is not IListCustomVariableKey listKey)
            return true;
        var collection = variable.BoxedValue ??= listKey.GetTypedBoxedListFromObjectList([]);
        foreach (var value in values)
            listKey.AddTo(collection, ToValueType(value, listKey.ElementType));
        return true;
    }

    /// <summary>
    /// Sets the variable to null, whatever its current value. Returns false if the blackboard or variable is missing.
    /// </summary>
    public static bool Clear(BlackboardKey? blackboardKey, CustomVariableKey key)
    {
        if (Existing(blackboardKey, key) is not { } variable)
            return false;
        variable.BoxedValue = null;
        return true;
    }

    /// <summary>
    /// Removes one occurrence of each object. Returns false if the blackboard or variable is missing.
    /// </summary>
    public static bool Remove(BlackboardKey? blackboardKey, CustomVariableKey key, IEnumerable<EngineObject?> values)
    {
        if (Existing(blackboardKey, key) is not { } variable)
            return false;
        if (key is IListCustomVariableKey listKey && variable.BoxedValue is IEnumerable collection)
            foreach (var value in values)
                listKey.RemoveFrom(collection, FindPushed(value, listKey.ElementType, collection));
        return true;
    }

    /// <summary>Returns a validation error if the objects do not match the key, otherwise null.</summary>
    public static string? ContentError(CustomVariableKey? key, bool isList, IEnumerable<EngineObject?> values)
    {
        if (key is null)
            return null;
        var listKey = key as IListCustomVariableKey;
        if (listKey is null == isList)
            return $"{key.Name} is {(isList ? "not a list key" : "a list key")}";
        var type = listKey?.ElementType ?? key.ValueType;
        return values.Any(value => value is not null && !type.IsInstanceOfType(ToValueType(value, type)))
            ? $"{key.Name} takes {TypeNames.Of(type)}"
            : null;
    }

    private static IVariable? Existing(BlackboardKey? blackboardKey, CustomVariableKey key) =>
        GlobalBlackboardKeeper.Get(blackboardKey) is { } blackboard && blackboard.HasKey(key, true)
            ? key.FindIn(blackboard)
            : null;

    private static IVariable? Variable(IVariableBlackboard blackboard, CustomVariableKey key)
    {
        if (!blackboard.HasKey(key, true))
            blackboard.CreateAdd(key);
        return key.FindIn(blackboard);
    }

    /// <summary>
    /// Finds the element that was added for a value. Searches the collection because GetComponent no longer finds a
    /// destroyed component.
    /// </summary>
    private static EngineObject? FindPushed(EngineObject? value, Type type, IEnumerable collection) =>
        value is SceneObject && !type.IsInstanceOfType(value)
            ? collection.OfType<Component>().FirstOrDefault(component => component.SceneObject == value)
            : value;

    /// <summary>Converts a scene object to its component if the variable holds components.</summary>
    private static EngineObject? ToValueType(EngineObject? value, Type type) =>
        value is SceneObject sceneObject && !type.IsInstanceOfType(value) ? sceneObject.GetComponent(type) : value;
}
