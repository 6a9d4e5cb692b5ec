namespace Engine;

/// <summary>Takes objects apart: all disabled calls of a tree, then all destroyed calls, and only then the objects count as gone.</summary>
internal static class Destruction
{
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

    /// <summary>Carries out all requests that are due, those made meanwhile included.</summary>
    public static void RunDue()
    {
        for (var i = 0; i < Requests.Count; i++)
        {
            var (target, due) = Requests[i];
            if (due > Time.Now)
                continue;
            Requests.RemoveAt(i--);
            Now(target);
        }
    }

    public static void Now(EngineObject? target)
    {
        if (!EngineObject.Alive(target))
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
                target.DestroyRequested = true;
                Tell(target);
                target.IsDestroyed = true;
                break;
        }
    }

    /// <summary>Destroys several trees as one: what one of them still needs of another is there until the last call.</summary>
    public static void Trees(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots)
            root.DestroyRequested = true;
        var all = new List<Component>();
        foreach (var root in roots)
        {
            var components = LifeCycle.GatherAll(root);
            all.AddRange(components);
            LifeCycle.Release(components);
        }
        foreach (var component in all)
        {
            LifeCycle.Disable(component);
            RoutineRunner.StopAll(component);
        }
        foreach (var component in all)
            if (component.Stage.HasFlag(ComponentStage.Created) && !component.IsDestroyed)
                Tell(component);
        foreach (var component in all)
        {
            component.IsDestroyed = true;
            component.SceneObject.IsDestroyed = true;
        }
        foreach (var root in roots)
            root.Transform.Detach();
    }

    private static void Component(Component component)
    {
        component.DestroyRequested = true;
        LifeCycle.Disable(component);
        RoutineRunner.StopAll(component);
        if (component.Stage.HasFlag(ComponentStage.Created))
            Tell(component);
        component.IsDestroyed = true;
        component.SceneObject.ComponentList.Remove(component);
    }

    private static void Tell(EngineObject target)
    {
        try
        {
            target.RaiseDestroyed();
        }
        catch (Exception error)
        {
            Log.Error(error, target);
        }
    }
}
