/*
 * Adds searching, looping, folding, spawning and shuffling to lists. The ForEach overloads all end
 * in the one loop that takes an index and a single extra argument: the others pack their delegate
 * and arguments into that argument and unpack them in a static lambda, which avoids allocating a
 * closure. The shorter Reduce hands its reducer to the longer one in the same way.
 * GetOrInstantiate searches with First and falls back on InstantiateAndAdd.
 */
namespace Drevno;

/// <summary>The operations that only read treat a null list as empty. Loops see items that are added while they run.</summary>
public static class ListExtensions
{
    /// <summary>True when the item was added.</summary>
    public static bool AddIfNotExists<T>(this IList<T> list, T item)
    {
        if (list.Contains(item))
            return false;
        list.Add(item);
        return true;
    }

    /// <summary>
    /// Changes the given list and returns that same list, not a copy, so that calls can be chained.
    /// </summary>
    public static List<T> ChainableAdd<T>(this List<T> list, T item)
    {
        list.Add(item);
        return list;
    }

    /// <summary>The default value when no item matches.</summary>
    public static T? First<T>(this IList<T>? list, Func<T, bool> predicate) =>
        list is null ? default : list.FirstOrDefault(predicate);

    /// <summary>Despite its name, true when no item matches.</summary>
    public static bool Some<T>(this IList<T>? list, Func<T, bool> predicate) =>
        EqualityComparer<T>.Default.Equals(list.First(predicate), default);

    public static void ForEach<T>(this IList<T>? list, Action<T> action) =>
        list.ForEach(static (item, _, action) => action(item), action);

    public static void ForEach<T>(this IList<T>? list, Action<T, int> action) =>
        list.ForEach(static (item, i, action) => action(item, i), action);

    public static void ForEach<T, T1>(this IList<T>? list, Action<T, T1> action, T1 arg1) =>
        list.ForEach(static (item, _, x) => x.action(item, x.arg1), (action, arg1));

    public static void ForEach<T, T1>(this IList<T>? list, Action<T, int, T1> action, T1 arg1)
    {
        // A null list makes the comparison false at once. Count is read again on every pass, so if
        // the action removes the current item, the next one slides into its place and is passed
        // over.
        for (var i = 0; i < list?.Count; i++)
            action(list[i], i, arg1);
    }

    public static void ForEach<T, T1, T2>(this IList<T>? list, Action<T, T1, T2> action, T1 arg1, T2 arg2) =>
        list.ForEach(static (item, _, x) => x.action(item, x.arg1, x.arg2), (action, arg1, arg2));

    public static void ForEach<T, T1, T2>(this IList<T>? list, Action<T, int, T1, T2> action, T1 arg1, T2 arg2) =>
        list.ForEach(static (item, i, x) => x.action(item, i, x.arg1, x.arg2), (action, arg1, arg2));

    public static void ForEach<T, T1, T2, T3>(
        this IList<T>? list,
        Action<T, T1, T2, T3> action,
        T1 arg1,
        T2 arg2,
        T3 arg3
    ) => list.ForEach(static (item, _, x) => x.action(item, x.arg1, x.arg2, x.arg3), (action, arg1, arg2, arg3));

    public static void ForEach<T, T1, T2, T3>(
        this IList<T>? list,
        Action<T, int, T1, T2, T3> action,
        T1 arg1,
        T2 arg2,
        T3 arg3
    ) => list.ForEach(static (item, i, x) => x.action(item, i, x.arg1, x.arg2, x.arg3), (action, arg1, arg2, arg3));

    /// <summary>
    /// Selects and acts item by item: the selector sees the second item only after the action has
    /// run on the first.
    /// </summary>
    public static void ForEach<T, TSelected>(
        this IList<T>? list,
        Func<T, TSelected> selector,
        Action<TSelected> action
    ) => list.ForEach(static (item, _, x) => x.action(x.selector(item)), (selector, action));

    public static void ForEach<T, TSelected, T1>(
        this IList<T>? list,
        Func<T, TSelected> selector,
        Action<TSelected, T1> action,
        T1 arg1
    ) => list.ForEach(static (item, _, x) => x.action(x.selector(item), x.arg1), (selector, action, arg1));

    public static TValue Reduce<T, TValue>(
        this IList<T>? list,
        Func<TValue, TValue, TValue> reducer,
        Func<T, TValue> getValue,
        TValue initial,
        Func<T, bool>? skip = null
    ) => list.Reduce(static (total, value, reducer) => reducer(total, value), getValue, initial, reducer, skip);

    /// <summary>
    /// Folds from the first item to the last, with initial as the running total, so an empty or
    /// fully skipped list returns initial unchanged. Values 3 and 5 with ReturnMaxFloat and initial
    /// 0 give 3, then 5; with ReturnMinFloat the 0 would win, so a minimum needs a high initial
    /// value.
    /// </summary>
    public static TValue Reduce<T, TValue, TArg>(
        this IList<T>? list,
        Func<TValue, TValue, TArg, TValue> reducer,
        Func<T, TValue> getValue,
        TValue initial,
        TArg arg,
        Func<T, bool>? skip = null
    )
    {
        // Without a skip function the test compares null with true, so every item counts. A
        // skipped item never reaches getValue.
        for (var i = 0; i < list?.Count; i++)
            if (skip?.Invoke(list[i]) != true)
                initial = reducer(initial, getValue(list[i]), arg);
        return initial;
    }

    /// <summary>
    /// Has the shape of a reducer for Reduce. One NaN among the values makes the whole result NaN,
    /// here and in ReturnMinFloat.
    /// </summary>
    public static float ReturnMaxFloat(float acc, float cur) => Math.Max(acc, cur);

    public static float ReturnMinFloat(float acc, float cur) => Math.Min(acc, cur);

    /// <summary>Moves the first matching component or scene object to the pose, or adds a new instance there.</summary>
    public static T GetOrInstantiate<T>(
        this IList<T> list,
        T template,
        Vector3 position,
        Quaternion rotation,
        Func<T, bool> condition
    )
        where T : EngineObject
    {
        if (list.First(condition) is not { } found)
            return list.InstantiateAndAdd(template, position, rotation);
        ((found as Component)?.SceneObject ?? found as SceneObject)?.Transform.SetPositionAndRotation(
            position,
            rotation
        );
        // An object that is neither a component nor a scene object is returned without being
        // moved.
        return found;
    }

    public static T InstantiateAndAdd<T>(this IList<T> list, T template, Vector3 position, Quaternion rotation)
        where T : EngineObject
    {
        var instance = Instantiate(template, position, rotation);
        list.Add(instance);
        return instance;
    }

    public static void Shuffle<T>(this IList<T> list)
    {
        // Works from the end down: everything above last has its final place, and each pass fills
        // position last from the items up to and including it.
        for (var last = list.Count - 1; last > 0; last--)
        {
            // The upper bound is excluded, hence last + 1: an item may stay where it is. Three
            // items draw from 3 and then 2 positions, which makes all 6 orders reachable.
            var other = Rng.Range(0, last + 1);
            (list[last], list[other]) = (list[other], list[last]);
        }
    }
}
