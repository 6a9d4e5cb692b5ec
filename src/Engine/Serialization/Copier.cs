namespace Engine;

/// <summary>Creates objects and copies them by their authored fields.</summary>
public static class Copier
{
    private static readonly Stack<List<(Component Source, Component Copy)>> Buffers = new();

    /// <summary>A deep copy of a plain value, by its authored fields; engine objects in it stay shared.</summary>
    public static T CopyValue<T>(T value) => (T)CopyValue(value, null)!;

    /// <summary>Creates an object whose strings, lists and plain objects are empty instead of null.</summary>
    internal static object Create(Type type)
    {
        var created = New(type);
        AuthoredFields.Of(type).Fill(ref FieldAddress.Of(created));
        return created;
    }

    internal static object New(Type type) => Activator.CreateInstance(type, nonPublic: true)!;

    internal static object? CopyValue(object? value, object? target)
    {
        if (value is null)
            return null;
        var shape = Shape.Of(value.GetType());
        if (shape.IsPlain)
            return value;
        if (shape is ReferenceShape reference)
            return reference.CopyOf(value, target);
        var copy = New(shape.Type);
        shape.Copy(ref FieldAddress.Of(value), ref FieldAddress.Of(copy));
        return copy;
    }

    internal static T Instantiate<T>(T source, Transform? parent)
        where T : EngineObject => Instantiate(source, parent, null);

    internal static T Instantiate<T>(T source, Vector3 position, Quaternion rotation, Transform? parent)
        where T : EngineObject => Instantiate(source, parent, (position, rotation));

    /// <summary>
    /// Copies trees together, so that references between them point into the copies. No callbacks run yet.
    /// </summary>
    internal static SceneObject[] CopyTrees(IReadOnlyList<SceneObject> roots, bool asTemplates, bool underRect = false)
    {
        var pairs = Buffers.TryPop(out var buffer) ? buffer : [];
        try
        {
            var copies = new SceneObject[roots.Count];
            for (var i = 0; i < copies.Length; i++)
                copies[i] = CopyNode(roots[i], asTemplates, pairs, underRect);
            foreach (var (source, _) in pairs)
                (source as IStoreNotice)?.BeforeStore();
            CopyFields(pairs);
            return copies;
        }
        finally
        {
            pairs.Clear();
            Buffers.Push(pairs);
        }
    }

    /// <summary>
    /// Copies a tree's objects and components without their authored values, and lists the component pairs.
    /// </summary>
    /// <param name="underRect">Whether the copy goes under a rect transform, so that all of its objects need one
    /// too.</param>
    internal static SceneObject CopyNode(
        SceneObject source,
        bool asTemplate,
        List<(Component Source, Component Copy)> pairs,
        bool underRect = false
    )
    {
        var transform = source.Transform;
        var copy = new SceneObject(underRect ? new RectTransform() : (Transform)New(transform.GetType()), source.Name)
        {
            Tag = source.Tag,
            Layer = source.Layer,
            IsTemplate = asTemplate,
        };
        copy.SetActiveSilently(source.ActiveSelf);
        copy.Transform.TakeLocalPose(transform);
        foreach (var component in source.ComponentList)
        {
            var created = component == transform ? copy.Transform : (Component)New(component.GetType());
            created.Label = component.Label;
            if (component != transform)
                copy.Attach(created);
            pairs.Add((component, created));
        }
        foreach (var child in transform.Children)
            copy.Transform.Adopt(CopyNode(child.SceneObject, asTemplate, pairs, underRect).Transform);
        return copy;
    }

    /// <summary>
    /// Copies the authored values of the listed sources; references among the sources are remapped to the copies.
    /// </summary>
    internal static void CopyFields(List<(Component Source, Component Copy)> pairs)
    {
        try
        {
            foreach (var (source, copy) in pairs)
            {
                source.Twin = copy;
                source.SceneObject.Twin = copy.SceneObject;
            }
            foreach (var (source, copy) in pairs)
                CopyFields(source, copy);
        }
        finally
        {
            foreach (var (source, _) in pairs)
                source.Twin = source.SceneObject.Twin = null;
        }
    }

    /// <summary>Notifies a tree's components that their fields are filled.</summary>
    internal static void NotifyLoaded(SceneObject root)
    {
        // A callback may add to the tree.
        for (var i = 0; i < root.ComponentList.Count; i++)
            NotifyLoaded(root.ComponentList[i]);
        for (var i = 0; i < root.Transform.ChildCount; i++)
            NotifyLoaded(root.Transform.Children[i].SceneObject);
    }

    internal static void NotifyLoaded(EngineObject target) =>
        Boundary.Run(
            target,
            static target =>
            {
                (target as IStoreNotice)?.AfterLoad();
                (target as DataAsset)?.RaiseLoaded();
            }
        );

    private static T Instantiate<T>(T source, Transform? parent, (Vector3 Position, Quaternion Rotation)? pose)
        where T : EngineObject
    {
        if (!EngineObject.Alive(source))
            throw new ArgumentException("A null or destroyed object can't be copied");
        if (source is not (SceneObject or Component))
            return (T)CopyAsset(source);
        if (!EngineObject.Alive(parent))
            parent = null;
        var component = source as Component;
        var root = component?.SceneObject ?? (source as SceneObject)!;
        var index = component is null ? 0 : root.ComponentList.IndexOf(component);
        var copy = CopyTrees([root], parent is { SceneObject.IsTemplate: true }, parent is RectTransform)[0];
        var result = component is null ? (EngineObject)copy : copy.ComponentList[index];
        copy.Name += "(Clone)";
        if (parent is not null)
            parent.Adopt(copy.Transform);
        else
            Scenes.Active.Add(copy);
        if (pose is var (position, rotation))
            copy.Transform.SetPositionAndRotation(position, rotation);
        NotifyLoaded(copy);
        LifeCycle.Wake(copy);
        return (T)result;
    }

    private static EngineObject CopyAsset(EngineObject source)
    {
        var copy = (EngineObject)New(source.GetType());
        source.Twin = copy;
        try
        {
            (source as IStoreNotice)?.BeforeStore();
            CopyFields(source, copy);
        }
        finally
        {
            source.Twin = null;
        }
        copy.Name = source.Name + "(Clone)";
        NotifyLoaded(copy);
        return copy;
    }

    private static void CopyFields(EngineObject source, EngineObject copy) =>
        AuthoredFields.Of(source.GetType()).Copy(ref FieldAddress.Of(source), ref FieldAddress.Of(copy));
}
