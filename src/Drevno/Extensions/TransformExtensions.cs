/*
 * Searches, walks and adjusts transform hierarchies. The ForEachChild overloads all end in the one
 * loop that takes an index and a single extra argument, into which the others pack their delegate
 * and arguments. TraverseAndExecute recurses through that loop, and TraverseExecuteAndCheck builds
 * on TraverseAndExecute.
 */
namespace Drevno;

public static class TransformExtensions
{
    /// <summary>Looks among the direct children first, then depth first below them.</summary>
    public static Transform? FindDeepChild(this Transform parent, string name)
    {
        var found = parent.Find(name);
        // Stops at the first hit. When no direct child matches, a match deep below child 0 wins
        // over one just below child 1. If nothing matches anywhere, the result stays null.
        for (var i = 0; found is null && i < parent.ChildCount; i++)
            found = parent.GetChild(i).FindDeepChild(name);
        return found;
    }

    /// <summary>Parents come before their children.</summary>
    public static void TraverseAndExecute(this Transform current, Action<Transform> action)
    {
        // Runs before the children are read, so children that the action adds to this node are
        // visited too.
        action(current);
        // The method passes itself as the callback and the action as its extra argument, so each
        // child repeats the same two steps.
        current.ForEachChild(TraverseAndExecute, action);
    }

    /// <summary>Visits the whole subtree, even after a false result.</summary>
    public static bool TraverseExecuteAndCheck(this Transform current, Func<Transform, bool> predicate)
    {
        var result = true;
        // Unlike &&, &= evaluates its right side even when result is already false, so the
        // predicate still runs on the remaining nodes.
        current.TraverseAndExecute(node => result &= predicate(node));
        return result;
    }

    public static void ForEachChild(this Transform parent, Action<Transform> action) =>
        parent.ForEachChild(static (child, _, action) => action(child), action);

    public static void ForEachChild(this Transform parent, Action<Transform, int> action) =>
        parent.ForEachChild(static (child, i, action) => action(child, i), action);

    public static void ForEachChild<T1>(this Transform parent, Action<Transform, T1> action, T1 arg1) =>
        parent.ForEachChild(static (child, _, x) => x.action(child, x.arg1), (action, arg1));

    public static void ForEachChild<T1>(this Transform parent, Action<Transform, int, T1> action, T1 arg1)
    {
        // ChildCount is read on every pass. If the action moves child 0 to another parent, the
        // former child 1 takes index 0 and the loop, now at 1, passes it over.
        for (var i = 0; i < parent.ChildCount; i++)
            action(parent.GetChild(i), i, arg1);
    }

    public static void ForEachChild<T1, T2>(
        this Transform parent,
        Action<Transform, T1, T2> action,
        T1 arg1,
        T2 arg2
    ) => parent.ForEachChild(static (child, _, x) => x.action(child, x.arg1, x.arg2), (action, arg1, arg2));

    public static void ForEachChild<T1, T2>(
        this Transform parent,
        Action<Transform, int, T1, T2> action,
        T1 arg1,
        T2 arg2
    ) => parent.ForEachChild(static (child, i, x) => x.action(child, i, x.arg1, x.arg2), (action, arg1, arg2));

    public static void ForEachChild<T1, T2, T3>(
        this Transform parent,
        Action<Transform, T1, T2, T3> action,
        T1 arg1,
        T2 arg2,
        T3 arg3
    ) =>
        parent.ForEachChild(
            static (child, _, x) => x.action(child, x.arg1, x.arg2, x.arg3),
            (action, arg1, arg2, arg3)
        );

    public static void ForEachChild<T1, T2, T3>(
        this Transform parent,
        Action<Transform, int, T1, T2, T3> action,
        T1 arg1,
        T2 arg2,
        T3 arg3
    ) =>
        parent.ForEachChild(
            static (child, i, x) => x.action(child, i, x.arg1, x.arg2, x.arg3),
            (action, arg1, arg2, arg3)
        );

    /// <summary>Keeps the world pose.</summary>
    public static Transform AddParent(this Transform transform, Transform? parent)
    {
        transform.SetParent(parent);
        // Returns the same transform so that calls can be chained.
        return transform;
    }

    /// <summary>
    /// Divides out the parent's world scale: a target of (2, 2, 2) below a parent scaled (4, 1, 2)
    /// gives a local scale of (0.5, 2, 1). Set the parent first, because a later change of parent
    /// or parent scale is not followed.
    /// </summary>
    public static void SetGlobalScale(this Transform transform, Vector3 scale) =>
        transform.LocalScale = MathUtil.Divide(scale, transform.Parent?.LossyScale ?? Vector3.One);
}
