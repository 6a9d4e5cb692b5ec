namespace Engine;

/// <summary>
/// Destroys objects: first all disabled callbacks of a tree, then all destroyed callbacks, and only then are the
/// objects marked destroyed.
/// </summary>
internal static class Destruction
{
    /// <summary>The maximum number of passes, since destroy callbacks may add objects to the tree.</summary>
    private const int MaxPasses = 8;

    private static readonly List<(EngineObject Target, double Due)> Requests = [];

    static Destruction() => Runtime.OnReset(Requests.Clear);

    public static void Request(EngineObject? target, float delay)
    {
        if (!EngineObject.Alive(target))
            return;
        if (delay <= 0)
        {
            if (target.DestroyRequested)
                return;
            target.DestroyRequested = true;
        }
        Requests.Add((target, delay <= 0 ? 0 : Time.Now + delay));
    }

    /// <summary>Executes all due requests, including those made while it runs.</summary>
    public static void RunDue()
    {
        var kept = 0;
        for (var i = 0; i < Requests.Count; i++)
            if (Requests[i].Due > Time.Now)
                Requests[kept++] = Requests[i];
            else
                Now(Requests[i].Target);
        Requests.RemoveRange(kept, Requests.Count - kept);
    }

    public static void Now(EngineObject? target)
    {
        if (!EngineObject.Alive(target) || target.IsClosing)
            return;
        switch (target)
        {
            case Transform transform:
                Log.Error("A transform can't be destroyed without its object", transform);
                break;
            case SceneObject root:
                Trees([root]);
                break;
            case Component component:
                Component(component);
                break;
            default:
                target.DestroyRequested = target.IsClosing = true;
                Notify(target);
                target.IsDestroyed = true;
                break;
        }
    }

    /// <summary>
    /// Destroys several trees together, so that references between them stay valid until the last callback.
    /// </summary>
    public static void Trees(ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots)
            root.DestroyRequested = true;
        var all = LifeCycle.Rent();
        foreach (var root in roots)
            Gather(root, all);
        var first = 0;
        for (var pass = 0; pass < MaxPasses && first < all.Count; pass++)
        {
            for (var i = first; i < all.Count; i++)
            {
                LifeCycle.Disable(all[i]);
                RoutineRunner.StopAll(all[i]);
            }
            for (var i = first; i < all.Count; i++)
                Notify(all[i]);
            // Also destroy whatever the callbacks added below these objects, even where they were reparented.
            first = all.Count;
            for (var i = 0; i < first; i++)
                if (all[i] is Transform node)
                    Gather(node.SceneObject, all);
        }
        foreach (var component in all)
            component.IsDestroyed = component.SceneObject.IsDestroyed = true;
        foreach (var component in all)
            (component as Transform)?.Isolate();
        LifeCycle.Release(all);
    }

    private static void Gather(SceneObject node, List<Component> found)
    {
        node.IsClosing = true;
        foreach (var component in node.ComponentList)
        {
            if (component.IsClosing)
                continue;
            component.IsClosing = true;
            found.Add(component);
        }
        foreach (var child in node.Transform.Children)
            Gather(child.SceneObject, found);
    }

    private static void Component(Component component)
    {
        component.DestroyRequested = component.IsClosing = true;
        LifeCycle.Disable(component);
        RoutineRunner.StopAll(component);
        Notify(component);
        component.IsDestroyed = true;
        component.SceneObject.ComponentList.Remove(component);
    }

    private static void Notify(EngineObject target) => Boundary.Run(target, static target => target.RaiseDestroyed());

    private static void Notify(Component target) =>
        Boundary.Run(
            target,
            target.WasCreated ? static target => target.RaiseDestroyed() : static target => target.RaiseDiscarded()
        );
}
