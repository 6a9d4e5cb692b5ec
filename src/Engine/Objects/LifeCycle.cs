namespace Engine;

/// <summary>
/// Runs the created, enabled, started and disabled callbacks of all components, each in its own error boundary.
/// </summary>
internal static class LifeCycle
{
    private static readonly List<Component> PendingStarts = [];
    private static readonly Stack<List<Component>> Buffers = new();
    private static int _nextStart;

    static LifeCycle() =>
        Runtime.OnReset(() =>
        {
            PendingStarts.Clear();
            _nextStart = 0;
        });

    /// <summary>Activates an object's tree: all created callbacks, then all enabled ones, parents first.</summary>
    public static void Wake(SceneObject root)
    {
        if (root.IsTemplate || !root.ActiveInHierarchy)
            return;
        var components = Rent();
        AddActive(root, components);
        Wake(components);
        Release(components);
    }

    /// <summary>Activates the trees of a scene together.</summary>
    public static void Wake(IReadOnlyList<SceneObject> roots)
    {
        var components = Rent();
        foreach (var root in roots)
            AddActive(root, components);
        Wake(components);
        Release(components);
    }

    /// <summary>Disables a tree that left the active hierarchy, and stops its routines.</summary>
    public static void Sleep(SceneObject root)
    {
        if (root.IsTemplate)
            return;
        var components = Rent();
        AddAll(root, components);
        foreach (var component in components)
        {
            // An earlier disabled callback may have reactivated it.
            if (component.SceneObject.ActiveInHierarchy)
                continue;
            if (component is Transform)
                component.SceneObject.DeactivationCount++;
            Disable(component);
            RoutineRunner.StopAll(component);
        }
        Release(components);
    }

    public static void Added(Component component)
    {
        if (component.SceneObject is { IsTemplate: true } or { IsDestroyed: true })
            return;
        Create(component);
        Enable(component);
    }

    public static void ActiveChanged(SceneObject target)
    {
        if (target.ActiveSelf)
            Wake(target);
        else if (target.Transform.Parent is null || target.Transform.Parent.SceneObject.ActiveInHierarchy)
            Sleep(target);
    }

    public static void Reparented(SceneObject target, bool wasActive)
    {
        var isActive = target.ActiveInHierarchy;
        if (isActive && !wasActive)
            Wake(target);
        else if (wasActive && !isActive)
            Sleep(target);
    }

    public static void EnabledChanged(Component component)
    {
        if (component.Enabled)
            Enable(component);
        else
            Disable(component);
    }

    /// <summary>Runs all pending start callbacks, including those queued while it runs.</summary>
    public static void RunStarts()
    {
        while (_nextStart < PendingStarts.Count)
        {
            var component = PendingStarts[_nextStart++];
            component.Stage &= ~ComponentStage.StartQueued;
            if (component.IsDestroyed || !component.IsInPlay)
                continue;
            component.Stage |= ComponentStage.Started;
            Boundary.Run(component, static component => component.RaiseStarted());
        }
        PendingStarts.Clear();
        _nextStart = 0;
    }

    public static void Disable(Component component)
    {
        if (!component.IsInPlay)
            return;
        component.Stage &= ~ComponentStage.Enabled;
        Ticks.Remove(component);
        Boundary.Run(component, static component => component.RaiseDisabled());
    }

    /// <summary>Rents an empty list; return it with <see cref="Release"/>.</summary>
    public static List<Component> Rent() => Buffers.TryPop(out var buffer) ? buffer : [];

    public static void Release(List<Component> components)
    {
        components.Clear();
        Buffers.Push(components);
    }

    private static void AddActive(SceneObject node, List<Component> found)
    {
        if (!node.ActiveSelf)
            return;
        found.AddRange(node.ComponentList);
        foreach (var child in node.Transform.Children)
            AddActive(child.SceneObject, found);
    }

    private static void AddAll(SceneObject node, List<Component> found)
    {
        found.AddRange(node.ComponentList);
        foreach (var child in node.Transform.Children)
            AddAll(child.SceneObject, found);
    }

    private static void Wake(List<Component> components)
    {
        foreach (var component in components)
            Create(component);
        foreach (var component in components)
            Enable(component);
    }

    private static void Create(Component component)
    {
        if (component.WasCreated || component.IsClosing || !component.SceneObject.ActiveInHierarchy)
            return;
        component.Stage |= ComponentStage.Created;
        Boundary.Run(component, static component => component.RaiseCreated());
    }

    private static void Enable(Component component)
    {
        if (!component.WasCreated || component.IsInPlay || component.IsClosing || !component.IsActiveAndEnabled)
            return;
        component.Stage |= ComponentStage.Enabled;
        if ((component.Stage & (ComponentStage.Started | ComponentStage.StartQueued)) == 0)
        {
            component.Stage |= ComponentStage.StartQueued;
            PendingStarts.Add(component);
        }
        Ticks.Add(component);
        Boundary.Run(component, static component => component.RaiseEnabled());
    }
}
