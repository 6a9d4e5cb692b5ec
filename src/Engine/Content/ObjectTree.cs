namespace Engine;

/// <summary>
/// A template or a scene as read from content. First its objects and components are made, so that others can refer to them;
/// their fields follow once all that it builds on has its own.
/// </summary>
internal sealed class ObjectTree
{
    private static readonly Queue<ObjectTree> Unfilled = new();
    private static readonly Queue<ObjectTree> Unfinished = new();
    private static bool _isFilling;

    private readonly ContentEntry _entry;
    private readonly ContentReader _reader;
    private readonly List<SceneObject> _roots = [];
    private readonly List<(ObjectTree Source, List<(Component, Component)> Parts)> _inherited = [];
    private readonly List<(Component Target, TextNode Fields)> _authored = [];
    private bool _isFilled;

    static ObjectTree() =>
        Runtime.OnReset(() =>
        {
            Unfilled.Clear();
            Unfinished.Clear();
            _isFilling = false;
        });

    private ObjectTree(ContentEntry entry)
    {
        _entry = entry;
        _reader = new ContentReader(entry.File, entry.Path, this);
    }

    /// <summary>The template's root; none of a scene.</summary>
    public SceneObject? Root => _entry.Kind == EntryKind.Template && _roots.Count > 0 ? _roots[0] : null;

    /// <summary>The tree of an entry; its fields are there after the next <see cref="Complete"/>.</summary>
    public static ObjectTree Of(ContentEntry entry)
    {
        if (entry.Tree is not null)
            return entry.Tree;
        var tree = entry.Tree = new ObjectTree(entry);
        if (entry.Kind == EntryKind.Scene)
            foreach (var part in entry.Node.Items)
                tree.Guard(part, () => tree._roots.Add(tree.Make(part, part.Name, null)));
        else
            tree.Guard(entry.Node, () => tree._roots.Add(tree.Make(entry.Node, entry.Name, null)));
        Unfilled.Enqueue(tree);
        return tree;
    }

    /// <summary>Fills all trees that were made meanwhile and gives them their authoring steps and notices.</summary>
    public static void Complete()
    {
        if (_isFilling)
            return;
        while (true)
        {
            _isFilling = true;
            try
            {
                while (Unfilled.TryDequeue(out var tree))
                    tree.Fill();
            }
            finally
            {
                _isFilling = false;
            }
            if (!Unfinished.TryDequeue(out var filled))
                return;
            foreach (var root in filled._roots)
            {
                Author(root, filled._entry);
                Copier.TellLoaded(root);
            }
        }
    }

    /// <summary>The component that content calls "Type" or "Type@name".</summary>
    public static Component? FindComponent(SceneObject owner, string name)
    {
        var (type, label) = SplitLabel(name);
        return owner.ComponentList.Find(component =>
                component.Label == label && TypeNames.Of(component.GetType()) == type
            ) ?? (label.Length == 0 && TypeNames.Find(type) is { } found ? owner.GetComponent(found) : null);
    }

    /// <summary>Copies everything into a scene, then makes the created and enabled calls.</summary>
    public void OpenIn(Scene scene)
    {
        var copies = Copier.CopyTrees(_roots, asTemplates: false);
        foreach (var copy in copies)
            scene.Add(copy);
        foreach (var copy in copies)
            Copier.TellLoaded(copy);
        LifeCycle.Wake(copies);
    }

    /// <summary>An object by its path from the root, or from the scene.</summary>
    public SceneObject? Find(string path)
    {
        if (_entry.Kind == EntryKind.Template)
            return Root?.Transform.Find(path)?.SceneObject;
        var slash = path.IndexOf('/');
        var root = _roots.Find(root => root.Name == (slash < 0 ? path : path[..slash]));
        return slash < 0 ? root : root?.Transform.Find(path[slash..])?.SceneObject;
    }

    private static void Author(SceneObject node, ContentEntry entry)
    {
        foreach (var child in node.Transform.Children)
            Author(child.SceneObject, entry);
        foreach (var component in node.ComponentList)
        {
            try
            {
                (component as IAuthoringStep)?.Author();
                if (entry.Kind == EntryKind.Scene)
                    (component as ISceneAuthoringStep)?.AuthorInScene(entry.Path);
            }
            catch (Exception error)
            {
                Log.Error(error, component);
            }
        }
    }

    private static (string Type, string Label) SplitLabel(string name) =>
        name.IndexOf('@') is >= 0 and var at ? (name[..at], name[(at + 1)..]) : (name, "");

    private void Fill()
    {
        if (_isFilled)
            return;
        _isFilled = true;
        foreach (var (source, parts) in _inherited)
        {
            source.Fill();
            Copier.CopyFields(parts);
        }
        foreach (var (target, fields) in _authored)
        {
            _reader.Here = target.SceneObject;
            Guard(fields, () => _reader.ReadFields(fields, target));
        }
        Unfinished.Enqueue(this);
    }

    private SceneObject Make(TextNode node, string name, SceneObject? parent)
    {
        var made = node["from"] is { } from
            ? Inherit(from)
            : new SceneObject(NeedsArea(node, parent) ? new RectTransform() : new Transform(), name);
        made.Name = name;
        made.IsTemplate = true;
        parent?.Transform.Adopt(made.Transform);
        Change(node, made);
        return made;
    }

    /// <summary>Objects below a canvas, and those that hold what is drawn there, have an area.</summary>
    private static bool NeedsArea(TextNode node, SceneObject? parent) =>
        parent?.Transform is RectTransform
        || node["rect"] is not null
        || node["components"]
            ?.Items.Exists(item =>
                TypeNames.Find(SplitLabel(item.Name).Type)?.IsDefined(typeof(NeedsAreaAttribute), true) == true
            ) == true;

    private SceneObject Inherit(TextNode from)
    {
        if (
            Resources.Find(from.Text) is not { Kind: EntryKind.Template } entry
            || Of(entry) is not { Root: { } root } source
        )
            throw new MistakeException(from, $"there is no template {from.Text}, or it builds on this one");
        var parts = new List<(Component, Component)>();
        var copy = Copier.CopyNode(root, asTemplate: true, parts);
        _inherited.Add((source, parts));
        return copy;
    }

    private void Change(TextNode node, SceneObject target)
    {
        if (node.Kind != TextKind.Map)
            throw new MistakeException(node, "needs the parts of an object");
        foreach (var part in node.Items)
            Guard(part, () => Change(part.Name, part, target));
    }

    private void Change(string name, TextNode value, SceneObject target)
    {
        switch (name)
        {
            case "from":
                break;
            case "at":
                target.Transform.LocalPosition = Read<Vector3>(value);
                break;
            case "turn":
                target.Transform.LocalEulerAngles = Read<Vector3>(value);
                break;
            case "scale":
                target.Transform.LocalScale =
                    value.Kind == TextKind.Number ? new Vector3(Read<float>(value)) : Read<Vector3>(value);
                break;
            case "active":
                target.SetActiveSilently(Read<bool>(value));
                break;
            case "tag":
                target.Tag = Read<string>(value);
                break;
            case "layer":
                target.Layer = value.Kind == TextKind.Number ? Read<int>(value) : Layers.Define(Read<string>(value));
                if (target.Layer is < 0 or >= Layers.Count)
                    throw new MistakeException(value, $"there are only {Layers.Count} layers");
                break;
            case "rect" when target.Transform is RectTransform area:
                _authored.Add((area, value));
                break;
            case "components":
                foreach (var part in value.Items)
                    Guard(part, () => ChangeComponent(part, target));
                break;
            case "children":
                foreach (var part in value.Items)
                    Guard(part, () => ChangeChild(part, target));
                break;
            default:
                throw new MistakeException(value, "objects have no such part");
        }
    }

    private void ChangeComponent(TextNode node, SceneObject target)
    {
        var (type, label) = SplitLabel(node.Name);
        var component = target.ComponentList.Find(own => own.Label == label && TypeNames.Of(own.GetType()) == type);
        if (node.Kind == TextKind.Null)
        {
            if (component is null)
                throw new MistakeException(node, $"{target.Name} has none that could be removed");
            target.ComponentList.Remove(component);
            component.IsDestroyed = true;
            return;
        }
        if (node.Kind != TextKind.Map)
            throw new MistakeException(node, "needs the component's fields");
        if (component is null)
        {
            component = (Component)Copier.Create(ValueReader.NamedType(TextNode.Word(type, node), typeof(Component)));
            component.Label = label;
            target.Attach(component);
        }
        _authored.Add((component, node));
    }

    private void ChangeChild(TextNode node, SceneObject target)
    {
        var child = target.Transform.Find(node.Name)?.SceneObject;
        if (child is null && (node.Kind == TextKind.Null || node.Name.Contains('/')))
            throw new MistakeException(node, $"{target.Name} has no such child");
        if (child is null)
            Make(node, node.Name, target);
        else if (node.Kind == TextKind.Null)
            Discard(child);
        else if (node["from"] is { } from)
            throw new MistakeException(from, $"{node.Name} is there already and can't be made anew");
        else
            Change(node, child);
    }

    /// <summary>Takes a part out of the template; what refers to it refers to something missing.</summary>
    private static void Discard(SceneObject node)
    {
        node.Transform.Detach();
        foreach (var part in node.GetComponentsInChildren<Component>(includeInactive: true))
            part.IsDestroyed = part.SceneObject.IsDestroyed = true;
    }

    private T Read<T>(TextNode node) =>
        (T)(_reader.Read(node, typeof(T)) ?? throw new MistakeException(node, "needs a value"));

    private void Guard(TextNode node, Action read)
    {
        try
        {
            read();
        }
        catch (MistakeException mistake)
        {
            _entry.File.Tell(mistake.Node, mistake.Message);
        }
        catch (Exception error) when (error is InvalidCastException or System.Reflection.TargetInvocationException)
        {
            _entry.File.Tell(node, error.InnerException?.Message ?? error.Message);
        }
    }
}
