/*
 * Fills objects from content nodes by overriding the steps of ValueReader, adding short forms,
 * number limits, option flags and references. Members pass through ReadMember, whose guard keeps
 * an exception from stopping the members after it. Text references are resolved by Find, either in
 * the tree being built or through Resources, while a map in a reference field becomes a new asset
 * through AssetReader. References that start with '.', '/' or ':' need both a tree and Here, so
 * Here must be set before such fields are read.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// Reads authored fields from content, with paths as references and short forms. An error affects only its own field.
/// </summary>
internal sealed class ContentReader(ContentFile file, string path, ObjectTree? tree = null) : ValueReader
{
    /// <summary>
    /// These words are used both as keys in the text and to look up authored fields by their word.
    /// </summary>
    private const string Blackboard = "blackboard";
    private const string Options = "options";
    private const string Key = "key";

    /// <summary>Ten times larger bodies already make every physics step fail.</summary>
    private const double MaxNumber = 1e7;

    /// <summary>The object whose components are being read.</summary>
    public SceneObject? Here { get; set; }

    /// <summary>
    /// The flags are adjusted after the fields are read, because SetOption changes the value the
    /// options field holds by then. Written options keep a key from clearing Direct, but a named
    /// blackboard sets Global either way.
    /// </summary>
    public override void ReadFields(TextNode node, object target)
    {
        base.ReadFields(node, target);
        if (node[Key] is not null && node[Options] is null)
            SetOption(target, "Direct", false);
        if (node[Blackboard] is not null)
            SetOption(target, "Global", true);
        Check(node, target);
    }

    /// <summary>Reads one field of the target; an error is reported and affects only that field.</summary>
    public void ReadSetting(TextNode member, object target) => ReadMember(member, target);

    /// <inheritdoc cref="ContentFile.Guard"/>
    public void Guard(TextNode node, Action read) => file.Guard(node, read);

    public void Report(TextNode node, string message) => file.Report(node, message);

    /// <summary>
    /// Custom content reads itself, into the current object if there is one, so values it doesn't
    /// touch are kept.
    /// </summary>
    protected override object ReadRecord(TextNode node, Type type, object? current)
    {
        if (!type.IsAssignableTo(typeof(ICustomContent)))
            return base.ReadRecord(node, type, current);
        var target = (ICustomContent)(current ?? Copier.Create(type));
        target.Read(node, this);
        return target;
    }

    protected override void Report(ContentException error) => file.Report(error.Node, error.Message);

    protected override void ReadMember(TextNode member, object target) =>
        file.Guard(member, () => ReadGuarded(member, target));

    /// <summary>
    /// Only float and double results are checked; the rest pass through unchanged.
    /// </summary>
    protected override object ReadScalar(TextNode node, Type type)
    {
        var value = base.ReadScalar(node, type);
        if (value is not (float or double))
            return value;
        // A boxed float can't be unboxed as a double, so the two types are taken apart first.
        var number = value is float single ? single : (double)value;
        // NaN compares false with everything and would pass the size test, so finiteness is tested
        // first. The limit itself is allowed: 1e7 passes and -2e7 fails.
        return !double.IsFinite(number) ? throw new ContentException(node, $"{node.Text} is not a finite number")
            : Math.Abs(number) > MaxNumber ? throw new ContentException(node, $"{node.Text} is too large")
            : value;
    }

    protected override void ReadField(TextNode node, object target, AuthoredField field)
    {
        // An authored call's argument is read as the method's parameter type.
        if (target is AuthoredCall call && field.Type == typeof(object) && call.OwnArgumentType is { } type)
            field.Set(target, Read(node, type));
        else
            base.ReadField(node, target, field);
    }

    /// <summary>
    /// Text is taken as a key only if the target has both a key and a blackboard field. A leading
    /// '.', '/' or ':' marks a reference and is left to the base reader.
    /// </summary>
    protected override void ReadShortForm(TextNode node, object target, AuthoredFields fields)
    {
        if (
            node is { Kind: TextKind.Text, Text: not ['.' or '/' or ':', ..] }
            && fields.FindWord(Key) is { } key
            && fields.FindWord(Blackboard) is { } blackboard
        )
            ReadKey(node, target, key, blackboard);
        else
            base.ReadShortForm(node, target, fields);
        Check(node, target);
    }

    protected override object? ReadReference(TextNode node, Type type)
    {
        // An inline asset is named after its field: "icon" read under the path "ui/menu" gets the
        // path "ui/menu/icon".
        if (node.Kind == TextKind.Map)
            return AssetReader.Make(node, type, file, $"{path}/{node.Name}");
        if (node.Kind != TextKind.Text)
            throw new ContentException(node, $"needs the path of a {TypeNames.Of(type)}");
        // Empty text clears the reference. This has to come before Find, which looks at the first
        // character.
        if (node.Text.Length == 0)
            return null;
        return Find(node, type) ?? throw new ContentException(node, $"there is no {node.Text}");
    }

    /// <summary>
    /// The order of the cases matters: a map that starts with "type" makes a new object even if
    /// there is a current one, and only a map without it is read into the current object.
    /// </summary>
    protected override object? ReadOpen(TextNode node, Type type, object? current)
    {
        switch (node.Kind)
        {
            case TextKind.List when Shape.Of(type) is OpenShape shape && shape.Empty() is { } list:
                // The empty list is made only to learn the concrete list type to read.
                return Read(node, list.GetType());
            case TextKind.Map when node.Items is [{ Name: "type" } typeNode, ..]:
                return Read(node, NamedType(typeNode, type));
            case TextKind.Map when current is not null and not EngineObject:
                return ReadRecord(node, current.GetType(), current);
            case TextKind.Text when type == typeof(object):
                return node.Text;
            case TextKind.Text:
                // Content is searched first, so a path wins over a type of the same name.
                return Find(node, type) ?? Copier.Create(NamedType(node, type));
            case TextKind.Bool when type == typeof(object):
                return node.Text == "true";
            case TextKind.Number when type == typeof(object):
                // For an untyped field, "3" becomes an int, while "3.5" and whole numbers beyond
                // int's range go through ReadScalar as floats and its limit.
                return int.TryParse(node.Text, CultureInfo.InvariantCulture, out var integer)
                    ? integer
                    : ReadScalar(node, typeof(float));
            default:
                throw new ContentException(node, $"needs a \"type\", since {TypeNames.Of(type)} has several");
        }
    }

    private void ReadGuarded(TextNode member, object target)
    {
        // An exact field name wins over a word. A word can belong to several fields, and the one
        // node is then read into each of them; an exception in one skips the rest, since the guard
        // surrounds the whole loop.
        var fields = AuthoredFields.Of(target.GetType());
        if (fields.Find(member.Name) is not null)
            base.ReadMember(member, target);
        else if (fields.FindWord(member.Name) is not null)
            foreach (var field in fields.All.Where(field => field.Word == member.Name))
                ReadField(member, target, field);
        else
            base.ReadMember(member, target);
    }

    /// <summary>
    /// Resolves a reference inside the tree or elsewhere in content; null if no content has that path.
    /// </summary>
    private object? Find(TextNode node, Type type)
    {
        // The first colon splits the text: "ui/menu:Button@ok" gives location "ui/menu" and
        // selector "Button@ok", and ":Button" gives an empty location.
        var (location, selector) = node.Text.IndexOf(':') is >= 0 and var colon
            ? (node.Text[..colon], node.Text[(colon + 1)..])
            : (node.Text, "");
        if (node.Text[0] is '.' or '/' or ':')
            return SelectTarget(node, FindInTree(node, location), selector, type);
        // Null lets the caller decide: ReadReference throws, while ReadOpen goes on to try the
        // text as a type name.
        if (Resources.Find(location) is not { } entry)
            return null;
        if (entry.Kind == EntryKind.Scene)
            throw new ContentException(node, "is a scene; refer to scenes by name");
        // The validator checks a base template only if this is set, as the template must then be
        // complete by itself.
        entry.IsReferenced = true;
        var loaded = Resources.Load(entry) ?? throw new ContentException(node, $"{location} could not be loaded");
        return loaded is SceneObject root ? SelectTarget(node, root, selector, type)
            : type.IsInstanceOfType(loaded) ? loaded
            : throw new ContentException(
                node,
                $"{location} is a {TypeNames.Of(loaded.GetType())}, not a {TypeNames.Of(type)}"
            );
    }

    private SceneObject FindInTree(TextNode node, string location)
    {
        // Readers made by AssetReader have neither a tree nor Here.
        if (tree is null || Here is null)
            throw new ContentException(node, "an asset has no tree to refer into");
        // "/arm/hand" is looked up from the tree as "arm/hand", and ".arm" from Here as "arm".
        var found = location.StartsWith('/')
            ? tree.Find(location[1..])
            : Here.Transform.Find(location.TrimStart('.'))?.SceneObject;
        return found ?? throw new ContentException(node, $"there is no object at {location}");
    }

    /// <summary>The object itself or its matching component; "Type@name" selects one of several.</summary>
    private static object SelectTarget(TextNode node, SceneObject owner, string selector, Type type)
    {
        // Without a selector, the object itself is preferred to its components wherever the type
        // allows it.
        if (selector.Length == 0 && type.IsInstanceOfType(owner))
            return owner;
        var selected = selector.Length == 0 ? owner.GetComponent(type) : TreeBuilder.FindComponent(owner, selector);
        return selected is not null && type.IsInstanceOfType(selected)
            ? selected
            : throw new ContentException(
                node,
                $"{owner.Name} has no {(selector.Length == 0 ? TypeNames.Of(type) : selector)} that fits"
            );
    }

    /// <summary>Reads "key" or "key@blackboard".</summary>
    private void ReadKey(TextNode node, object target, AuthoredField key, AuthoredField blackboard)
    {
        // Only the first '@' splits, so "hp@boss@1" gives key "hp" and blackboard "boss@1".
        var parts = node.Text.Split('@', 2);
        ReadField(TextNode.Word(parts[0], node), target, key);
        SetOption(target, "Direct", false);
        if (parts.Length > 1)
        {
            ReadField(TextNode.Word(parts[1], node), target, blackboard);
            SetOption(target, "Global", true);
        }
        else if (blackboard.Get(target) is not null)
        {
            // A plain key also replaces the blackboard that the base template named.
            blackboard.Set(target, null);
            SetOption(target, "Global", false);
        }
    }

    private void Check(TextNode node, object target)
    {
        // The error is reported rather than thrown, so the values already read stay in the target.
        if (target is ICheckedContent { ContentError: { } error })
            Report(new ContentException(node, error));
    }

    /// <summary>
    /// Naming a blackboard implies the global option, and naming a key implies its variable, even where the component
    /// defaults to a plain value.
    /// </summary>
    private static void SetOption(object target, string option, bool isOn)
    {
        // Targets without an options field, or whose enum lacks this name, are left alone, so
        // callers needn't check first.
        if (
            AuthoredFields.Of(target.GetType()).FindWord(Options) is not { } options
            || !Enum.TryParse(options.Type, option, out var flag)
        )
            return;
        // The other flags are kept: with flags 5, turning bit 1 off gives 4 and turning bit 2 on
        // gives 7. ToInt32 throws if an enum value doesn't fit an int.
        var (flags, bit) = (Convert.ToInt32(options.Get(target), null), Convert.ToInt32(flag, null));
        options.Set(target, Enum.ToObject(options.Type, isOn ? flags | bit : flags & ~bit));
    }
}
