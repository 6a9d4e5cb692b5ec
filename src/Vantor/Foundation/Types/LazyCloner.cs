/*
 * Copies object graphs by reflection, passing the nesting depth along. Clone chooses a route by
 * runtime type: some values are returned as they are, plain structs are shallow-copied,
 * collections are rebuilt, and other objects get a new instance that CopyFields fills.
 * CopyEngineObject enters at CopyFields instead, because its target already exists. Copied objects
 * are not remembered, so an object referenced twice is copied twice, and a cycle ends only at the
 * depth limit.
 */
using System.Collections;
using System.Reflection;

namespace Vantor;

/// <summary>
/// Deep-copies values. Engine objects are shared and delegates are skipped. A null field that would need copying makes
/// the whole copy throw.
/// </summary>
public static class LazyCloner
{
    /// <summary>Exceeds any authored nesting, so reaching it indicates a reference cycle.</summary>
    private const int MaxDepth = 400;

    /// <summary>
    /// Non-public fields are included so that private state and the backing fields of automatic
    /// properties are copied.
    /// </summary>
    private const BindingFlags InstanceFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// MemberwiseClone is protected, so it is reached by reflection. The delegate is open: its
    /// argument becomes the instance to copy.
    /// </summary>
    private static readonly Func<object, object> ShallowCopy = typeof(object)
        .GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();
    /// <summary>
    /// HashSet has no non-generic interface for adding items, so CopySet is closed over the element
    /// type at run time.
    /// </summary>
    private static readonly MethodInfo SetCopy = typeof(LazyCloner).GetMethod(
        nameof(CopySet),
        BindingFlags.Static | BindingFlags.NonPublic
    )!;

    /// <summary>
    /// Caches the answers of IsPlain. The dictionary is shared and not synchronized, so cloning
    /// must stay on one thread.
    /// </summary>
    private static readonly Dictionary<Type, bool> PlainTypes = [];

    public static object? CloneRecursively(object? value) => Clone(value, 0);

    /// <summary>Deep-copies the fields of <paramref name="clonedType"/> from one engine object to another.</summary>
    public static void CopyEngineObject(EngineObject copied, EngineObject target, Type clonedType) =>
        CopyFields(copied, target, clonedType, 0);

    private static object? Clone(object? value, int depth)
    {
        if (depth > MaxDepth)
            throw new InvalidOperationException("The value has a reference cycle and could not be cloned!");
        // Tested before the collection checks, so an engine object that is also a list stays
        // shared.
        if (value is null or EngineObject or string)
            return value;
        var type = value.GetType();
        if (IsPlain(type))
            return ShallowCopy(value);
        // Must precede the IList check: arrays implement IList but have a fixed size, so Add would
        // throw.
        if (value is Array array)
            return CopyArray(array, depth);
        if (value is IList list)
            return CopyList(list, type, depth);
        if (value is IDictionary dictionary)
            return CopyDictionary(dictionary, type, depth);
        // Without DoNotWrapExceptions, a failure in CopySet would arrive inside a
        // TargetInvocationException, and CopyField would unwrap the wrong layer.
        if (ElementOfSet(type) is { } element)
            return SetCopy
                .MakeGenericMethod(element)
                .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [value, depth], null);
        // Classes need a parameterless constructor, which may be private and does run. A struct
        // stays boxed in this variable, so the fields set by reflection are kept.
        var copy = Activator.CreateInstance(type, nonPublic: true)!;
        CopyFields(value, copy, type, depth);
        return copy;
    }

    private static void CopyFields(object source, object copy, Type type, int depth)
    {
        foreach (var field in type.GetFields(InstanceFields))
        {
            // Skipped fields keep what the target already has, so the source's subscribers are not
            // carried over.
            if (IsEventType(field.FieldType))
                continue;
            // This route accepts null, so an unset string or engine object field does not fail the
            // copy.
            if (typeof(EngineObject).IsAssignableFrom(field.FieldType) || IsCopiedShallow(field.FieldType))
                CopyShallow(field, source, copy, type);
            else
                CopyField(field, source, copy, depth);
        }
    }

    private static void CopyShallow(FieldInfo field, object source, object copy, Type type)
    {
        try
        {
            field.SetValue(copy, field.GetValue(source));
        }
        catch (Exception error)
        {
            throw new InvalidOperationException(
                $"Object type = {type.FullName}, fieldType = {field.FieldType.FullName} {field.Name} could not be set!",
                error
            );
        }
    }

    private static void CopyField(FieldInfo field, object source, object copy, int depth)
    {
        try
        {
            var value = field.GetValue(source);
            // An empty nullable struct also reads as null, so an int? without a value passes,
            // while a null list throws.
            if (value is null && Nullable.GetUnderlyingType(field.FieldType) is null)
                throw new InvalidOperationException("The field is null.");
            field.SetValue(copy, Clone(value, depth + 1));
        }
        catch (Exception error)
        {
            // Passing on the inner error avoids a chain as deep as the nesting. If c fails inside
            // b inside a, the final message names a and carries the cause of c's failure, without
            // naming b.
            throw new InvalidOperationException($"{field.Name} could not be cloned!", error.InnerException ?? error);
        }
    }

    private static Array CopyArray(Array source, int depth)
    {
        var copy = (Array)source.Clone();
        // Array.Clone has already copied the elements shallowly, which is enough for primitives
        // and strings.
        if (source.Length == 0 || IsCopiedShallow(FirstOf(source)))
            return copy;
        // A single index requires a one-dimensional array here; arrays returned above may have any
        // rank.
        for (var i = 0; i < copy.Length; i++)
            copy.SetValue(Clone(source.GetValue(i), depth + 1), i);
        return copy;
    }

    private static IList CopyList(IList source, Type type, int depth)
    {
        var copy = (IList)Activator.CreateInstance(type, nonPublic: true)!;
        // In a List<object> that starts with 3, later objects are shared too, so items should be
        // of one kind. A null first item leads to cloning each item.
        var isShallow = IsCopiedShallow(FirstOf(source));
        foreach (var item in source)
            copy.Add(isShallow ? item : Clone(item, depth + 1));
        return copy;
    }

    private static IDictionary CopyDictionary(IDictionary source, Type type, int depth)
    {
        var copy = (IDictionary)Activator.CreateInstance(type, nonPublic: true)!;
        var isShallow = IsCopiedShallow(FirstOf(source.Values));
        // Keys are shared rather than cloned, so lookups by the same key object still work.
        foreach (DictionaryEntry entry in source)
            copy.Add(entry.Key, isShallow ? entry.Value : Clone(entry.Value, depth + 1));
        return copy;
    }

    private static HashSet<T> CopySet<T>(HashSet<T> source, int depth)
    {
        // Using the runtime type preserves a class derived from HashSet.
        var copy = (HashSet<T>)Activator.CreateInstance(source.GetType(), nonPublic: true)!;
        var isShallow = IsCopiedShallow(FirstOf(source));
        foreach (var item in source)
            copy.Add(isShallow ? item : (T)Clone(item, depth + 1)!);
        return copy;
    }

    /// <summary>The type of the first element decides whether a collection's elements are cloned.</summary>
    private static Type? FirstOf(IEnumerable items)
    {
        foreach (var item in items)
            return item?.GetType();
        return null;
    }

    private static bool IsCopiedShallow(Type? type) => type is not null && (type.IsPrimitive || type == typeof(string));

    private static bool IsEventType(Type type) =>
        typeof(Delegate).IsAssignableFrom(type)
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(CallbackList<>));

    /// <summary>Returns the element type of a hash set, or null for any other type.</summary>
    private static Type? ElementOfSet(Type? type)
    {
        // Walks up the base types, so a class derived from HashSet<int> yields int.
        while (type is not null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>)))
            type = type.BaseType;
        return type?.GetGenericArguments()[0];
    }

    /// <summary>Whether a type contains only value types, so that a shallow copy is sufficient.</summary>
    private static bool IsPlain(Type type)
    {
        if (!type.IsValueType)
            return false;
        // The primitive test must come before the field scan: int holds a field of type int, so
        // the recursion would not end. A struct with a string field is not plain, because string
        // is a reference type.
        if (!PlainTypes.TryGetValue(type, out var plain))
            PlainTypes[type] = plain =
                type.IsPrimitive
                || type.IsEnum
                || type.GetFields(InstanceFields).All(field => IsPlain(field.FieldType));
        return plain;
    }
}
