using System.Collections;

namespace Vantor;

/// <summary>Puts objects into variables of global blackboards, and takes them back.</summary>
internal static class GlobalPush
{
    /// <summary>Writes one object into the variable, which is made when missing; false when there is no such blackboard.</summary>
    public static bool Put(BlackboardKey? blackboardKey, CustomVariableKey key, EngineObject? value)
    {
        if (GlobalBlackboardKeeper.Get(blackboardKey) is not { } blackboard)
            return false;
        if (Variable(blackboard, key) is { } variable)
            variable.BoxedValue = Fit(value, key.ValueType);
        return true;
    }

    /// <summary>Adds objects to the variable's collection, as <see cref="Put"/> writes one.</summary>
    public static bool Add(BlackboardKey? blackboardKey, CustomVariableKey key, IEnumerable<EngineObject?> values)
    {
        if (GlobalBlackboardKeeper.Get(blackboardKey) is not { } blackboard)
            return false;
        if (Variable(blackboard, key) is not { } variable || key is not IListCustomVariableKey listKey)
            return true;
        var collection = variable.BoxedValue ??= listKey.GetTypedBoxedListFromObjectList([]);
        foreach (var value in values)
            listKey.AddTo(collection, Fit(value, listKey.ElementType));
        return true;
    }

    /// <summary>Empties the variable, whatever it holds by now; false when the blackboard or the variable is missing.</summary>
    public static bool Clear(BlackboardKey? blackboardKey, CustomVariableKey key)
    {
        if (Existing(blackboardKey, key) is not { } variable)
            return false;
        variable.BoxedValue = null;
        return true;
    }

    /// <summary>Removes each object once; false when the blackboard or the variable is missing.</summary>
    public static bool Remove(BlackboardKey? blackboardKey, CustomVariableKey key, IEnumerable<EngineObject?> values)
    {
        if (Existing(blackboardKey, key) is not { } variable)
            return false;
        if (key is IListCustomVariableKey listKey && variable.BoxedValue is IEnumerable collection)
            foreach (var value in values)
                listKey.RemoveFrom(collection, Pushed(value, listKey.ElementType, collection));
        return true;
    }

    /// <summary>What is wrong with a key and the objects meant for it.</summary>
    public static string? ContentError(CustomVariableKey? key, bool isList, IEnumerable<EngineObject?> values)
    {
        if (key is null)
            return null;
        var listKey = key as IListCustomVariableKey;
        if (listKey is null == isList)
            return $"{key.Name} names {(isList ? "no list" : "a list")}";
        var type = listKey?.ElementType ?? key.ValueType;
        return values.Any(value => value is not null && !type.IsInstanceOfType(Fit(value, type)))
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
            blackboard.InsertVariable(key, key.CreateBaseVariable());
        return key.FindIn(blackboard);
    }

    /// <summary>The element that was added for a value. Its object no longer finds a destroyed component, so the collection is searched.</summary>
    private static EngineObject? Pushed(EngineObject? value, Type type, IEnumerable collection) =>
        value is SceneObject && !type.IsInstanceOfType(value)
            ? collection.OfType<Component>().FirstOrDefault(component => component.SceneObject == value)
            : value;

    /// <summary>A scene object stands for its component where the variable holds components.</summary>
    private static EngineObject? Fit(EngineObject? value, Type type) =>
        value is SceneObject sceneObject && !type.IsInstanceOfType(value) ? sceneObject.GetComponent(type) : value;
}
