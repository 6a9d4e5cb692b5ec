/*
 * Turns a text node into a tree of objects at once, but leaves component and rect fields unfilled,
 * so that fields can refer to objects created later. ObjectTree calls Make for each root; Make
 * creates or copies the object, then Apply goes through its properties and comes back to Make for
 * new children. Inherited and Authored collect the postponed work, and ObjectTree.Fill carries it
 * out in that order, so a template's own text overrides what it copied. Sources lets errors found
 * later point at the right text.
 */
namespace Engine;

/// <summary>Creates the objects and components that content describes, and records the fields to fill later.</summary>
internal sealed class TreeBuilder(ContentFile file, ContentReader reader)
{
    /// <summary>
    /// Bounds the chain of templates loaded from within each other. A directly loaded tree is built
    /// at nesting 1, so a "from" in the 64th nested tree is refused.
    /// </summary>
    private const int MaxNesting = 64;

    /// <summary>Components copied from templates, and the trees that hold the values to copy.</summary>
    public List<(ObjectTree Source, List<(Component, Component)> Parts)> Inherited { get; } = [];

    /// <summary>The fields that this content itself sets.</summary>
    public List<(Component Target, TextNode Fields)> Authored { get; } = [];

    /// <summary>Where this content describes or changes each object.</summary>
    public Dictionary<SceneObject, TextNode> Sources { get; } = [];

    /// <summary>
    /// A parent makes the object a child and may force a rect transform on it; roots pass none.
    /// </summary>
    public SceneObject Make(TextNode node, string name, SceneObject? parent = null)
    {
        var onCanvas = RequiresRectTransform(node, parent);
        var created = node["from"] is { } from
            ? Inherit(from, onCanvas)
            : new SceneObject(onCanvas ? new RectTransform() : new Transform(), name);
        created.Name = name;
        created.IsTemplate = true;
        // The parent must be set before the properties are applied, because the "at" case looks at
        // it.
        parent?.Transform.Adopt(created.Transform);
        Apply(node, created);
        return created;
    }

    /// <summary>Finds the component that content refers to as "Type" or "Type@name".</summary>
    public static Component? FindComponent(SceneObject owner, string name)
    {
        // An exact type and label wins. Only a name without a label falls back to GetComponent, so
        // "Type@name" finds nothing if that label is missing.
        var (type, label) = SplitLabel(name);
        return FindExact(owner, type, label)
            ?? (label.Length == 0 && TypeNames.Find(type) is { } found ? owner.GetComponent(found) : null);
    }

    /// <summary>
    /// Subclasses don't match. An unknown type name resolves to null, which equals no component's
    /// type, so the result is null.
    /// </summary>
    private static Component? FindExact(SceneObject owner, string type, string label) =>
        owner.ComponentList.Find(component => component.Label == label && component.GetType() == TypeNames.Find(type));

    /// <summary>
    /// Splits at the first @: "Text@title" gives "Text" and "title", and "Text" gives an empty
    /// label.
    /// </summary>
    private static (string Type, string Label) SplitLabel(string name) =>
        name.IndexOf('@') is >= 0 and var at ? (name[..at], name[(at + 1)..]) : (name, "");

    /// <summary>Objects below a canvas, and objects with UI components, need a rect transform.</summary>
    private static bool RequiresRectTransform(TextNode node, SceneObject? parent) =>
        parent?.Transform is RectTransform
        || node["rect"] is not null
        || node["components"]
            ?.Items.Exists(item =>
                TypeNames.Find(SplitLabel(item.Name).Type)?.IsDefined(typeof(RequiresRectTransformAttribute), true)
                == true
            ) == true;

    private SceneObject Inherit(TextNode from, bool onCanvas)
    {
        if (ObjectTree.Nesting >= MaxNesting)
            throw new ContentException(from, $"templates build on each other more than {MaxNesting} deep");
        // A template that is still being built is already registered with its entry but has no
        // root yet. A template that builds on itself, directly or through others, therefore ends
        // here instead of recursing.
        if (
            Resources.Find(from.Text) is not { Kind: EntryKind.Template } entry
            || ObjectTree.Of(entry) is not { Root: { } root } source
        )
            throw new ContentException(from, $"there is no template {from.Text}, or it builds on this one");
        entry.IsBase = true;
        // CopyNode fills this list with pairs of original and copy. The source's fields may still
        // be unfilled now, so Fill copies the values later, after filling the source.
        var parts = new List<(Component, Component)>();
        var copy = Copier.CopyNode(root, asTemplate: true, parts, onCanvas);
        Inherited.Add((source, parts));
        return copy;
    }

    private void Apply(TextNode node, SceneObject target)
    {
        if (node.Kind != TextKind.Map)
            throw new ContentException(node, "needs the properties of an object");
        // Also records inherited children that this content changes, so their errors point here
        // and not at an ancestor.
        Sources[target] = node;
        foreach (var part in node.Items)
            file.Guard(part, () => Apply(part.Name, part, target));
    }

    private void Apply(string name, TextNode value, SceneObject target)
    {
        switch (name)
        {
            // Make has already used it to create the object.
            case "from":
                break;
            // Must precede the plain "at" case. A rect transform without a rect parent, such as a
            // canvas root, still takes a position.
            case "at" when target.Transform is RectTransform { Parent: RectTransform }:
                throw new ContentException(value, "has no effect on a canvas: set \"at\" in the \"rect\"");
            case "at":
                target.Transform.LocalPosition = Read<Vector3>(value);
                break;
            case "turn":
                target.Transform.LocalEulerAngles = Read<Vector3>(value);
                break;
            case "scale":
                // A single number scales all axes alike.
                target.Transform.LocalScale =
                    value.Kind == TextKind.Number ? new Vector3(Read<float>(value)) : Read<Vector3>(value);
                break;
            case "active":
                target.SetActiveSilently(Read<bool>(value));
                break;
            case "tag":
                // An empty tag is allowed and leaves the object untagged.
                target.Tag =
                    Read<string>(value) is var tag && (tag.Length == 0 || Layers.HasTag(tag))
                        ? tag
                        : throw new ContentException(value, $"there is no tag {tag}");
                break;
            case "layer":
                // An unknown layer name gives a negative index, so the range check below covers
                // both names and numbers.
                var layer = value.Kind == TextKind.Number ? Read<int>(value) : Layers.Named(Read<string>(value));
                if (layer is < 0 or >= Layers.Count)
                    throw new ContentException(value, $"there is no layer {value.Text}");
                target.Layer = layer;
                break;
            // Postponed like component fields. On an object with a plain transform, such as an
            // inherited child that was not made for a canvas, this falls through to the default
            // error.
            case "rect" when target.Transform is RectTransform rect:
                Authored.Add((rect, value));
                break;
            case "components":
                foreach (var part in value.Items)
                    file.Guard(part, () => ApplyComponent(part, target));
                break;
            case "children":
                foreach (var part in value.Items)
                    file.Guard(part, () => ApplyChild(part, target));
                break;
            default:
                throw new ContentException(value, "objects have no such property");
        }
    }

    /// <summary>
    /// Changes the component with this exact type and label, adds it if there is none, or removes
    /// it if the value is null.
    /// </summary>
    private void ApplyComponent(TextNode node, SceneObject target)
    {
        var (type, label) = SplitLabel(node.Name);
        var component = FindExact(target, type, label);
        if (node.Kind == TextKind.Null)
        {
            if (component is null)
                throw new ContentException(node, $"{target.Name} has no such component to remove");
            target.ComponentList.Remove(component);
            component.IsDestroyed = true;
            return;
        }
        if (node.Kind != TextKind.Map)
            throw new ContentException(node, "needs the component's fields");
        if (component is null)
        {
            // The type is looked up from a node without the label, since "Text@title" is not a
            // type name.
            component = (Component)Copier.Create(ValueReader.NamedType(TextNode.Word(type, node), typeof(Component)));
            component.Label = label;
            target.Attach(component);
        }
        // An inherited component is recorded too: its copied values come first, then only the
        // fields named here are replaced.
        Authored.Add((component, node));
    }

    private void ApplyChild(TextNode node, SceneObject target)
    {
        // The name may be a path: "Panel/Title" changes an existing grandchild, but a path can't
        // create an object.
        var child = target.Transform.Find(node.Name)?.SceneObject;
        if (child is null && (node.Kind == TextKind.Null || node.Name.Contains('/')))
            throw new ContentException(node, $"{target.Name} has no such child");
        if (child is null)
            Make(node, node.Name, target);
        else if (node.Kind == TextKind.Null)
            Discard(child);
        else if (node["from"] is { } from)
            throw new ContentException(from, $"{node.Name} already exists and can't be recreated");
        else
            Apply(node, child);
    }

    /// <summary>Removes an object from the template; references to it behave as destroyed.</summary>
    private static void Discard(SceneObject node)
    {
        // Inactive descendants are included, so references into any part of the removed branch see
        // it as destroyed.
        node.Transform.Detach();
        foreach (var part in node.GetComponentsInChildren<Component>(includeInactive: true))
            part.IsDestroyed = part.SceneObject.IsDestroyed = true;
    }

    /// <summary>
    /// A null value is an error here; it doesn't reset the property to a default.
    /// </summary>
    private T Read<T>(TextNode node) =>
        (T)(reader.Read(node, typeof(T)) ?? throw new ContentException(node, "needs a value"));
}
