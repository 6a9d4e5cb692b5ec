using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A named object in a scene, composed of components.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;
    private int _layer;
    private ContactKinds _contactInterest = ContactKinds.Unknown;

    /// <summary>
    /// Creates an active object in the active scene or under a parent. Under a rect transform it gets one too.
    /// </summary>
    public SceneObject(string name = "Object", Transform? parent = null)
        : this(parent is RectTransform ? new RectTransform() : new Transform(), name) => AddToHierarchy(parent);

    /// <summary>
    /// Creates an object outside any scene, for building trees; it gets no callbacks until it is activated.
    /// </summary>
    internal SceneObject(Transform transform, string name)
    {
        Name = name;
        Transform = transform;
        transform.SceneObject = this;
        _components.Add(transform);
    }

    public Transform Transform { get; }

    /// <summary>The scene of the object's root; null for templates and destroyed objects.</summary>
    public Scene? Scene => Transform.Root.SceneObject.RootScene;

    /// <summary>
    /// Whether it is part of a template: it gets no callbacks, but its components can be read and copied.
    /// </summary>
    public bool IsTemplate { get; internal set; }

    /// <summary>The object's tag; empty if it has no tag.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The layer index, 0 to 31; see <see cref="Layers"/> for names.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            _layer = value is >= 0 and < Layers.Count ? value : 0;
            Transform.Notify(PoseChange.Layer);
        }
    }

    public bool ActiveSelf => _activeSelf;

    public bool ActiveInHierarchy
    {
        get
        {
            for (var node = Transform; node is not null; node = node.Parent)
                if (!node.SceneObject._activeSelf)
                    return false;
            return true;
        }
    }

    public override bool IsDestroyPending
    {
        get
        {
            for (var node = Transform; node is not null; node = node.Parent)
                if (node.SceneObject is { DestroyRequested: true } or { IsClosing: true })
                    return true;
            return false;
        }
    }

    /// <summary>All components in authored order, the transform first.</summary>
    public ListView<Component> Components => new(_components);

    internal Scene? RootScene { get; set; }

    /// <summary>How often the object has left the active hierarchy.</summary>
    internal int DeactivationCount { get; set; }

    internal List<Component> ComponentList => _components;

    /// <summary>The contact callbacks that the object's components implement.</summary>
    internal ContactKinds ContactInterest =>
        _contactInterest == ContactKinds.Unknown ? _contactInterest = Contacts.WantedBy(_components) : _contactInterest;

    /// <summary>Creates an object with a <see cref="RectTransform"/>, as UI requires.</summary>
    public static SceneObject WithRectTransform(string name, Transform? parent)
    {
        var created = new SceneObject(new RectTransform(), name);
        created.AddToHierarchy(parent);
        return created;
    }

    public void SetActive(bool active)
    {
        if (_activeSelf == active)
            return;
        _activeSelf = active;
        LifeCycle.ActiveChanged(this);
    }

    public T AddComponent<T>()
        where T : Component => (T)AddComponent(typeof(T));

    /// <summary>
    /// Adds a component. If the object is active, the created and enabled callbacks run before this returns.
    /// </summary>
    public Component AddComponent(Type type)
    {
        var component = (Component)Copier.Create(type);
        Attach(component);
        LifeCycle.Added(component);
        return component;
    }

    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    public Component? GetComponent(Type type) => _components.Find(type.IsInstanceOfType);

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component)
        where T : class => (component = GetComponent<T>()) is not null;

    public T[] GetComponents<T>()
        where T : class => _components.OfType<T>().ToArray();

    /// <summary>Adds to the caller's list, without allocating.</summary>
    public void GetComponents<T>(List<T> found)
        where T : class
    {
        foreach (var component in _components)
            if (component is T match)
                found.Add(match);
    }

    /// <summary>The first match on this object, else on the closest ancestor.</summary>
    public T? GetComponentInParent<T>(bool includeInactive = false)
        where T : class
    {
        for (var node = Transform; node is not null; node = node.Parent)
            if (
                (includeInactive || node.SceneObject.ActiveInHierarchy)
                && node.SceneObject.GetComponent<T>() is { } found
            )
                return found;
        return null;
    }

    public T[] GetComponentsInParent<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        for (var node = Transform; node is not null; node = node.Parent)
            if (includeInactive || node.SceneObject.ActiveInHierarchy)
                node.SceneObject.GetComponents(found);
        return found.ToArray();
    }

    /// <summary>The first match on this object, then depth first below it.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class
    {
        return includeInactive || ActiveInHierarchy ? Search(this) : null;

        T? Search(SceneObject node)
        {
            if (node.GetComponent<T>() is { } own)
                return own;
            foreach (var child in node.Transform.Children)
                if ((includeInactive || child.SceneObject._activeSelf) && Search(child.SceneObject) is { } found)
                    return found;
            return null;
        }
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return found.ToArray();
    }

    /// <summary>Adds to the caller's list, without allocating.</summary>
    public void GetComponentsInChildren<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        if (includeInactive || ActiveInHierarchy)
            Collect(this);

        void Collect(SceneObject node)
        {
            node.GetComponents(found);
            foreach (var child in node.Transform.Children)
                if (includeInactive || child.SceneObject._activeSelf)
                    Collect(child.SceneObject);
        }
    }

    /// <summary>Adds a component without running its callbacks.</summary>
    internal void Attach(Component component)
    {
        component.SceneObject = this;
        _components.Add(component);
        _contactInterest = ContactKinds.Unknown;
    }

    internal void SetActiveSilently(bool active) => _activeSelf = active;

    private void AddToHierarchy(Transform? parent)
    {
        IsTemplate = parent is { SceneObject.IsTemplate: true };
        if (parent is not null)
            Transform.SetParent(parent, keepWorld: false);
        else
            Scenes.Active.Add(this);
    }
}
