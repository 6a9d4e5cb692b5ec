/*
 * Helpers for reading, converting, visiting and shrinking lists, sets and sequences. Several are
 * thin layers over one loop: the DoForeach overloads end in DoForeachIf, and RemoveIf and
 * RemoveIfAndDo end in DoAndRemoveIf. The loops that test and remove while walking forward step
 * their index back after a removal, so that the element sliding into the gap is not missed.
 * Actions declared nullable may be null, but the conditions are called unchecked.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Receives an element and its index. Changing the index repeats or skips elements.</summary>
public delegate void ForAction<in T>(T element, ref int index);

/// <summary>Receives an element of each list, their indices and both lists.</summary>
public delegate void DependentLoopAction<TLoop, TDepend>(
    TLoop element,
    TDepend dependent,
    int index,
    int dependentIndex,
    IReadOnlyList<TLoop> loopList,
    IReadOnlyList<TDepend> dependList
);

/// <summary>General extensions for lists, sets and collections.</summary>
public static partial class KListExtension
{
    /// <summary>
    /// The list must not be empty, and Range has to leave out its upper bound, because Count is not
    /// a valid index.
    /// </summary>
    public static T GetRandom<T>(this IReadOnlyList<T> list) => list[Rng.Range(0, list.Count)];

    /// <summary>
    /// Throws on an empty list, where the index becomes -1.
    /// </summary>
    public static T Latest<T>(this IReadOnlyList<T> list) => list[list.Count - 1];

    public static void RemoveLatest<T>(this IList<T> list) => list.RemoveAt(list.Count - 1);

    /// <summary>
    /// Gives -1 for an empty collection.
    /// </summary>
    public static int LastIndex<T>(this IReadOnlyCollection<T> collection) => collection.Count - 1;

    public static bool NotContains<T>(this ISet<T> set, T item) => !set.Contains(item);

    public static bool TryAdd<T>(this ISet<T> set, T item) => set.Add(item);

    public static bool TryRemove<T>(this ISet<T> set, T item) => set.Remove(item);

    public static bool ContainsAny<T>(this ISet<T> set, IEnumerable<T> items)
    {
        foreach (var item in items)
        {
            if (set.Contains(item))
                return true;
        }
        return false;
    }

    public static bool ConditionExists<T>(this IEnumerable<T> collection, Func<T, bool> condition) =>
        collection.Any(condition);

    public static bool ConditionNotExists<T>(this IEnumerable<T> collection, Func<T, bool> condition) =>
        !collection.Any(condition);

    public static bool TryFindFirstWith<T>(
        this IEnumerable<T> collection,
        Func<T, bool> condition,
        [MaybeNullWhen(false)] out T element
    )
    {
        foreach (var candidate in collection)
        {
            if (!condition(candidate))
                continue;
            element = candidate;
            return true;
        }
        // A found element may itself equal the default, so callers must go by the returned bool.
        element = default;
        return false;
    }

    /// <summary>Returns the matching elements, or null if there are none.</summary>
    public static List<T>? FindAllWith<T>(this IEnumerable<T> collection, Func<T, bool> condition)
    {
        List<T>? found = null;
        foreach (var element in collection)
        {
            // The list is created at the first match, so a search without a hit allocates none.
            if (condition(element))
                (found ??= []).Add(element);
        }
        return found;
    }

    public static T[] CreateArray<T>(this ISet<T> set) => [.. set];

    public static List<T> CreateList<T>(this ISet<T> set) => [.. set];

    public static HashSet<T> CreateSet<T>(this IEnumerable<T> collection) => [.. collection];

    public static object?[] GetBoxedArray<T>(this IReadOnlyList<T> list) => [.. list];

    public static List<object?> GetBoxedList<T>(this IReadOnlyList<T> list) => [.. list];

    /// <summary>
    /// Converts at once into an array, so later changes to the source do not show in the result.
    /// </summary>
    public static IReadOnlyCollection<TTo> GetCollectionAs<TFrom, TTo>(
        this IEnumerable<TFrom> collection,
        Func<TFrom, TTo> converter
    ) => collection.Select(converter).ToArray();

    /// <summary>Casts each element, using the default value for elements of another type.</summary>
    public static T?[] CastToArray<T>(this IEnumerable collection) =>
        collection.Cast<object?>().Select(element => element is T typed ? typed : default).ToArray();

    /// <summary>
    /// Positions are kept: "a" and 2 cast to int give 0 and 2, where ToListLower would give only 2.
    /// </summary>
    public static IReadOnlyCollection<T?> CastToCollection<T>(this IEnumerable collection) =>
        collection.CastToArray<T>();

    /// <summary>Returns only the elements of type <typeparamref name="T"/>.</summary>
    public static List<T> ToListLower<T>(this IEnumerable from) => [.. from.OfType<T>()];

    /// <summary>Casts all elements; throws if one has another type.</summary>
    public static List<T> ToListUpper<T>(this IEnumerable from) => [.. from.Cast<T>()];

    /// <summary>Casts all keys and values; throws if one has another type.</summary>
    public static Dictionary<TKey, TValue> GetDictionaryAs<TKey, TValue>(this IDictionary dictionary)
        where TKey : notnull
    {
        var converted = new Dictionary<TKey, TValue>(dictionary.Count);
        // A null value passes the cast if TValue accepts null, but throws for a plain value type
        // such as int.
        foreach (DictionaryEntry entry in dictionary)
            converted.Add((TKey)entry.Key, (TValue)entry.Value!);
        return converted;
    }

    public static List<T> DoForeach<T>(this List<T> list, Action<T>? action)
    {
        // The cast picks the IEnumerable overload; without it this method would call itself
        // without end.
        DoForeach((IEnumerable<T>)list, action);
        return list;
    }

    public static T[] DoForeach<T>(this T[] array, Action<T>? action)
    {
        DoForeach((IEnumerable<T>)array, action);
        return array;
    }

    /// <summary>
    /// A null action still enumerates the collection, so a lazy sequence is run through.
    /// </summary>
    public static void DoForeach<T>(this IEnumerable<T> collection, Action<T>? action) =>
        collection.DoForeachIf(action, _ => true);

    public static void DoForeachIf<T>(this IEnumerable<T> collection, Action<T>? action, Func<T, bool> predicate)
    {
        foreach (var element in collection)
        {
            if (predicate(element))
                action?.Invoke(element);
        }
    }

    public static void DoFor<T>(this IReadOnlyList<T> list, ForAction<T> action)
    {
        // The loop adds 1 after the action: setting the index to 1 while at element 4 continues
        // with element 2.
        for (var i = 0; i < list.Count; i++)
            action(list[i], ref i);
    }

    public static void DoFor(this int count, Action<int> action)
    {
        for (var i = 0; i < count; i++)
            action(i);
    }

    /// <summary>Invokes the action on the first element and removes it, until the list is empty.</summary>
    public static void DoAndRemove<T>(this List<T> list, Action<T>? action)
    {
        // The element is still in the list during the action and is then removed by position. An
        // action that removes it itself would make RemoveAt take the next one, or throw if none is
        // left. Elements appended by the action are processed too.
        while (list.Count > 0)
        {
            action?.Invoke(list[0]);
            list.RemoveAt(0);
        }
    }

    public static void DoAndRemoveIf<T>(
        this List<T> list,
        Action<T>? doAction,
        Action<T>? removeAction,
        Func<T, bool> removeCondition
    )
    {
        for (var i = 0; i < list.Count; i++)
        {
            var element = list[i];
            // Runs for each element before its condition is tested, so the condition sees what the
            // action changed.
            doAction?.Invoke(element);
            if (!removeCondition(element))
                continue;
            removeAction?.Invoke(element);
            // Removing index 1 of [a, b, c] moves c to index 1; i drops to 0 and the loop raises
            // it to 1, so c comes next.
            list.RemoveAt(i--);
        }
    }

    /// <summary>
    /// Changes the list in place and returns the same list for chaining.
    /// </summary>
    public static List<T> RemoveIf<T>(this List<T> list, Func<T, bool> predicate)
    {
        list.RemoveIfAndDo(predicate, null);
        return list;
    }

    public static void RemoveIfAndDo<T>(this List<T> list, Func<T, bool> condition, Action<T>? action) =>
        list.DoAndRemoveIf(null, action, condition);

    /// <summary>
    /// Invokes the action on each matching element. The action may remove that element from the list.
    /// </summary>
    public static void IterateRemovalDo<T>(this List<T> list, Func<T, bool> predicate, Action<T>? action)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (!predicate(list[i]))
                continue;
            // A smaller count after the action shows that the element was removed. The index goes
            // back by one only, which fits one removal per call: at i = 2 it drops to 1, and the
            // loop returns to 2.
            var count = list.Count;
            action?.Invoke(list[i]);
            if (list.Count < count)
                i--;
        }
    }

    /// <summary>
    /// Pairs each element of the second list with one of the first, cycling through the first if it is shorter.
    /// </summary>
    public static void DoDependentLoopAction<TLoop, TDepend>(
        this IReadOnlyList<TLoop> loopList,
        IReadOnlyList<TDepend> dependList,
        DependentLoopAction<TLoop, TDepend> loopAction
    )
    {
        // With 2 loop elements and 5 dependents the loop index runs 0, 1, 0, 1, 0. With 5 and 3 it
        // runs 0, 1, 2 and the last two loop elements are not used. The zero check also keeps the
        // modulo from dividing by zero.
        var shorter = Math.Min(loopList.Count, dependList.Count);
        if (shorter == 0)
            return;
        for (var j = 0; j < dependList.Count; j++)
            loopAction(loopList[j % shorter], dependList[j], j % shorter, j, loopList, dependList);
    }

    /// <summary>Inserts <paramref name="count"/> default elements at the front.</summary>
    public static void Move<T>(this List<T> list, int count) => list.InsertRange(0, new T[count]);

    /// <summary>Swaps two random elements, <paramref name="iteration"/> times.</summary>
    public static void RandomizeListOrder<T>(this IList<T> list, int iteration)
    {
        for (var n = 0; n < iteration; n++)
        {
            // Both indices can be the same, which makes that round change nothing. An iteration
            // moves at most two elements, so a low count leaves much of a long list in place.
            var i = Rng.Range(0, list.Count);
            var j = Rng.Range(0, list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public static bool TryGetAndAdd<T>(this ICollection<T> collection, Component component)
        where T : class => collection.TryGetAndAdd(component.SceneObject);

    public static bool TryGetAndAdd<T>(this ICollection<T> collection, SceneObject sceneObject)
        where T : class
    {
        // The result tells whether the component was found, not whether the collection grew: a set
        // that already holds it still gives true.
        if (!sceneObject.TryGetComponent<T>(out var found))
            return false;
        collection.Add(found);
        return true;
    }

    /// <summary>Returns a collection to its pool. Lists and sets are cleared.</summary>
    public static void PoolReturn<T>(this HashSet<T> set) => VHashSetPool<T>.Return(set);

    /// <summary>
    /// The caller must stop using the list afterwards, since the pool may hand it out again.
    /// </summary>
    public static void PoolReturn<T>(this List<T> list) => VListPool<T>.Return(list);

    public static void PoolReturn<T>(this T[] array) => VArrayPool<T>.Return(array);
}
