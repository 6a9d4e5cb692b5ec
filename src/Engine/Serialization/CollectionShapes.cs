/*
 * Copies and builds the collections that authored fields hold. A non-null field value reaches
 * CopyOf through ReferenceShape.Copy, while a null one is replaced by Empty. List, array and set
 * shapes pass each item through the shared Copy helper, which defers to the item's own shape; maps
 * instead turn into boxed entries that Make puts into a new map. Make also builds collections from
 * loose boxed values, as OpenShape does for lists it can't instantiate.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Lists, arrays and sets: each owner gets its own collection with copied items.</summary>
internal abstract class ItemsShape(Type type, Type item) : ReferenceShape(type)
{
    public Shape Item { get; } = Of(item);

    public abstract object Make(IReadOnlyList<object?> items);

    public override object Empty() => Make([]);

    protected T Copy<T>(ref readonly T item)
    {
        if (Item.IsPlain)
            return item;
        // A struct starts from its parameterless constructor, which decides the fields that aren't
        // authored. A reference starts as null, so the item's shape has no instance to reuse; a
        // null source item becomes that shape's Empty value, which may be an object.
        var copy = typeof(T).IsValueType ? Activator.CreateInstance<T>() : default!;
        Item.Copy(ref Unsafe.As<T, byte>(ref Unsafe.AsRef(in item)), ref Unsafe.As<T, byte>(ref copy));
        return copy;
    }
}

internal sealed class ListShape<T>() : ItemsShape(typeof(List<T>), typeof(T))
{
    public override object CopyOf(object value, object? target)
    {
        var source = (List<T>)value;
        var copy = target as List<T>;
        // The target's list is reused unless it is the source itself, which Clear would empty
        // before its items are read.
        if (copy is null || copy == source)
            copy = new List<T>(source.Count);
        else
            copy.Clear();
        if (Item.IsPlain)
            copy.AddRange(source);
        else
            foreach (ref readonly var item in CollectionsMarshal.AsSpan(source))
                copy.Add(Copy(in item));
        return copy;
    }

    public override object Make(IReadOnlyList<object?> items) => items.Select(item => (T)item!).ToList();
}

internal sealed class ArrayShape<T>() : ItemsShape(typeof(T[]), typeof(T))
{
    public override object CopyOf(object value, object? target)
    {
        var source = (T[])value;
        // An empty array has no items to change, so owners can share it.
        if (source.Length == 0)
            return source;
        var copy = new T[source.Length];
        for (var i = 0; i < copy.Length; i++)
            copy[i] = Copy(in source[i]);
        return copy;
    }

    public override object Make(IReadOnlyList<object?> items) => items.Select(item => (T)item!).ToArray();
}

internal sealed class CollectionShape<TCollection, T>() : ItemsShape(typeof(TCollection), typeof(T))
    where TCollection : ICollection<T>
{
    public override object CopyOf(object value, object? target)
    {
        // Only the items carry over; anything else comes from the parameterless constructor, which
        // may be private.
        var copy = (TCollection)Copier.New(Type);
        foreach (var item in (TCollection)value)
            copy.Add(Copy(in item));
        return copy;
    }

    public override object Make(IReadOnlyList<object?> items)
    {
        var collection = (TCollection)Copier.New(Type);
        foreach (var item in items)
            collection.Add((T)item!);
        return collection;
    }
}

/// <summary>Maps: keys and values are copied.</summary>
internal abstract class MapShape(Type type, Type key, Type value) : ReferenceShape(type)
{
    public Shape Key { get; } = Of(key);

    public Shape Value { get; } = Of(value);

    public abstract object Make(IEnumerable<(object Key, object? Value)> entries);

    public abstract IEnumerable<(object Key, object? Value)> Entries(object map);

    public override object Empty() => Copier.New(Type);

    /// <summary>
    /// Unlike list items, null values stay null here, because CopyValue returns null for null.
    /// </summary>
    public override object CopyOf(object value, object? target) =>
        Make(Entries(value).Select(entry => (Copier.CopyValue(entry.Key)!, Copier.CopyValue(entry.Value))));
}

internal sealed class MapShape<TMap, TKey, TValue>() : MapShape(typeof(TMap), typeof(TKey), typeof(TValue))
    where TMap : IDictionary<TKey, TValue>
{
    public override object Make(IEnumerable<(object Key, object? Value)> entries)
    {
        var map = (TMap)Copier.New(Type);
        // The indexer lets a later duplicate win where Add would throw: ("a", 1), ("a", 2) gives a
        // = 2.
        foreach (var (key, value) in entries)
            map[(TKey)key] = (TValue)value!;
        return map;
    }

    /// <summary>
    /// Evaluated lazily, so the map must not change until the entries have been consumed.
    /// </summary>
    public override IEnumerable<(object Key, object? Value)> Entries(object map) =>
        ((TMap)map).Select(entry => ((object)entry.Key!, (object?)entry.Value));
}
