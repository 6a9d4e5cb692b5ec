namespace Engine;

/// <summary>
/// A template or scene loaded from content. Objects and components are created first, so that they can be referenced;
/// their fields are filled after those of all base templates.
/// </summary>
internal sealed class ObjectTree
{
    private static readonly Queue<ObjectTree> Unfilled = new();
    private static readonly Queue<ObjectTree> Unfinished = new();
    private static bool _isFilling;

    private readonly ContentEntry _entry;
    private readonly ContentReader _reader;
    private readonly List<SceneObject> _roots = [];
    private readonly TreeBuilder _builder;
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
        _builder = new TreeBuilder(entry.File, _reader);
    }

    /// <summary>The depth of nested tree creation.</summary>
    public static int Nesting { get; private set; }

    public ContentFile File => _entry.File;

    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>The template's root; null for a scene.</summary>
    public SceneObject? Root => _entry.Kind == EntryKind.Template && _roots.Count > 0 ? _roots[0] : null;

    /// <summary>Gets or creates an entry's tree. Its fields are filled by the next <see cref="Complete"/>.</summary>
    public static ObjectTree Of(ContentEntry entry)
    {
        if (entry.Tree is not null)
            return entry.Tree;
        var tree = entry.Tree = new ObjectTree(entry);
        var parts = entry.Kind == EntryKind.Scene ? entry.Node.Items : [entry.Node];
        Nesting++;
        foreach (var part in parts)
            entry.File.Guard(
                part,
                () => tree._roots.Add(tree._builder.Make(part, part == entry.Node ? entry.Name : part.Name))
            );
        Nesting--;
        Unfilled.Enqueue(tree);
        return tree;
    }

    /// <summary>Fills all pending trees, then runs their authoring steps and load callbacks.</summary>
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
                Copier.NotifyLoaded(root);
            }
        }
    }

    /// <summary>Copies the tree into a scene, then runs the created and enabled callbacks.</summary>
    public void OpenIn(Scene scene)
    {
        var copies = Copier.CopyTrees(_roots, asTemplates: false);
        foreach (var copy in copies)
            scene.Add(copy);
        foreach (var copy in copies)
            Copier.NotifyLoaded(copy);
        LifeCycle.Wake(copies);
    }

    /// <summary>Finds an object by its path from the template root or the scene.</summary>
    public SceneObject? Find(string path)
    {
        if (_entry.Kind == EntryKind.Template)
            return Root?.Transform.Find(path)?.SceneObject;
        var slash = path.IndexOf('/');
        var root = _roots.Find(root => root.Name == (slash < 0 ? path : path[..slash]));
        return slash < 0 ? root : root?.Transform.Find(path[slash..])?.SceneObject;
    }

    /// <summary>
    /// The text node that sets the component's fields, or else the node of its nearest described ancestor.
    /// </summary>
    public TextNode SourceOf(Component component)
    {
        if (_builder.Authored.Find(authored => authored.Target == component).Fields is { } fields)
            return fields;
        for (var node = component.Transform; node is not null; node = node.Parent)
            if (_builder.Sources.TryGetValue(node.SceneObject, out var source))
                return source;
        return _entry.Node;
    }

    /// <summary>The list in this tree or a base template that holds a dotted field path; null if no list does.</summary>
    public (ContentFile File, TextNode List)? FindList(Component component, string path) =>
        Search(
            component,
            fields =>
            {
                var node = fields;
                foreach (var name in path.Split('.'))
                    if ((node = node?[name]) is { Kind: TextKind.List })
                        return node;
                return null;
            }
        );

    /// <summary>The text in this tree or a base template that sets a dotted field path; null if there is none.</summary>
    public TextNode? FindSetting(Component component, string path) =>
        Search(component, fields => fields.At(path))?.Item2;

    /// <summary>The text in this tree or a base template that sets something on a component; null if there is none.</summary>
    public (ContentFile File, TextNode Node)? FindText(Component component, Predicate<TextNode> match) =>
        Search(component, fields => fields.Find(match));

    /// <summary>The component of a base template from which this one was copied, and that template's tree.</summary>
    public (ObjectTree Source, Component Original)? OriginalOf(Component component)
    {
        foreach (var (source, parts) in _builder.Inherited)
        foreach (var (original, copy) in parts)
            if (copy == component)
                return (source, original);
        return null;
    }

    private static void Author(SceneObject node, ContentEntry entry)
    {
        // A step may add to the tree.
        for (var i = 0; i < node.Transform.ChildCount; i++)
            Author(node.Transform.Children[i].SceneObject, entry);
        for (var i = 0; i < node.ComponentList.Count; i++)
            Boundary.Run(
                node.ComponentList[i],
                component =>
                {
                    (component as IAuthoringStep)?.Author();
                    if (entry.Kind == EntryKind.Scene)
                        (component as ISceneAuthoringStep)?.AuthorInScene(entry.Path);
                }
            );
    }

    private (ContentFile, TextNode)? Search(Component component, Func<TextNode, TextNode?> search)
    {
        if (
            _builder.Authored.FindLast(authored => authored.Target == component).Fields is { } fields
            && search(fields) is { } found
        )
            return (_entry.File, found);
        return OriginalOf(component) is var (source, original) ? source.Search(original, search) : null;
    }

    private void Fill()
    {
        if (_isFilled)
            return;
        _isFilled = true;
        foreach (var (source, parts) in _builder.Inherited)
        {
            source.Fill();
            Copier.CopyFields(parts);
        }
        foreach (var (target, fields) in _builder.Authored)
        {
            _reader.Here = target.SceneObject;
            _entry.File.Guard(fields, () => _reader.ReadFields(fields, target));
        }
        Unfinished.Enqueue(this);
    }
}
