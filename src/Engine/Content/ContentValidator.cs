/*
 * Walks the authored fields of created assets and built trees, and reports what breaks the rules
 * declared on those fields. The constructor collects object names from the entries' trees, so
 * these must be built before it runs; Validate is then called for each entry. Field rules,
 * composites known to be free of cycles and places already reported are shared between the calls.
 * One validator should therefore serve a whole pass, and content must not change during it.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>
/// Checks what only complete content can show: unset required references, unknown names, composites that contain
/// themselves, and what <see cref="IValidatedContent"/> reports.
/// </summary>
internal sealed class ContentValidator
{
    private readonly NullabilityInfoContext _nullability = new();
    /// <summary>
    /// The rules depend only on the field's declaration, so they are worked out once and reused for
    /// every object.
    /// </summary>
    private readonly Dictionary<AuthoredField, Rules> _rules = [];
    /// <summary>
    /// Membership goes by reference, so two composites that compare equal are still searched
    /// separately.
    /// </summary>
    private readonly HashSet<IComposite> _acyclic = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// The place is a text node or a component. The path is filled in only for unset fields, as one
    /// list can lack several of them.
    /// </summary>
    private readonly HashSet<(object Place, string Path)> _reported = [];

    private readonly HashSet<string> _objectNames;

    /// <summary>
    /// Entries without a tree add no names.
    /// </summary>
    public ContentValidator(IEnumerable<ContentEntry> entries) =>
        _objectNames = entries
            .SelectMany(entry => entry.Tree?.Roots ?? [])
            .SelectMany(root => root.GetComponentsInChildren<Transform>(true))
            .Select(node => node.Name)
            .ToHashSet();

    /// <summary>A template that only serves as the base of others may leave references for them to set.</summary>
    public void Validate(ContentEntry entry)
    {
        // An entry with neither an asset nor a tree, such as one that failed to load, is passed
        // over.
        if (entry.Asset is { } asset)
        {
            // The source is passed as a function, because it is needed only when an error has no
            // text of its own to point to.
            Validate(asset, entry, () => entry.Node, entry.Name);
            if (asset is IComposite composite && IsCyclic(composite))
                entry.File.Report(entry.Node, "contains itself");
            if (asset is AnimationClip clip)
                ValidateParts(clip, entry);
        }
        else if (entry.Tree is { } tree && (!entry.IsBase || entry.IsReferenced))
            foreach (var component in tree.Roots.SelectMany(root => root.GetComponentsInChildren<Component>(true)))
            {
                Validate(component, entry, () => tree.SourceOf(component), NameOf(component));
                if (component is IComposite composite && IsCyclic(composite))
                    ReportCycle(component, tree);
            }
    }

    private void Validate(EngineObject target, ContentEntry entry, Func<TextNode> source, string name)
    {
        foreach (var (path, field, value) in FieldsOf(target, ""))
        {
            var rules = RulesOf(field);
            // The "or" joins only the two patterns, so all three conditions must hold: the value
            // is null or an engine object, it isn't alive, and the field is required.
            if (value is null or EngineObject && !EngineObject.Alive(value) && rules.IsRequired)
                ReportUnset(path, value);
            // A field holds either a list of names or a single one. A string is no sequence of
            // strings, so it is wrapped in a list here; empty names are skipped.
            if (rules.Name is { } kind)
                foreach (var named in value as IEnumerable<string?> ?? [value as string ?? ""])
                    if (named is { Length: > 0 } && !kind.Exists(named))
                        Report(
                            path,
                            $"there is no {kind.Kind} {named}",
                            node => node.Text == named && (node.Name == field.Name || node.Name == field.Word)
                        );
            // This covers a single number as well as the items of a collection; [2, -1, -3] gives
            // one report. In a dictionary the node's name is the key, so any name is accepted
            // there.
            if (rules.IsNotNegative && ItemsOf(value).Any(item => Convert.ToDouble(item) < 0))
                Report(
                    path,
                    "must not be negative",
                    node => node.Text.StartsWith('-') && (node.Name == field.Name || value is IDictionary)
                );
            // Cast keeps null items, which ItemsOf would drop, and those are what this looks for.
            if (rules.HasRequiredItems && value is IEnumerable items && items.Cast<object?>().Contains(null))
                Report(path, "has an empty entry", node => node.Name == field.Name && node is { Text: "", Items: [] });
        }
        // The target and the plain objects inside it may each report errors. An error without a
        // text matches any node with the field's name.
        foreach (var error in PartsOf(target).OfType<IValidatedContent>().SelectMany(part => part.Validate()))
            Report(
                error.Field,
                error.Message,
                node => node.Name == error.Field && (error.Text is null || node.Text == error.Text)
            );

        // Lists are inherited whole, so an error in one is reported once, where the list is written.
        void ReportUnset(string path, object? value)
        {
            // A value that is written but could not be read has been reported already.
            if (value is null && FindSetting(path) is { Text.Length: > 0 })
                return;
            var message = $"{path} is required but not set";
            // The tree can be used without a check because components are validated only from an
            // entry's tree. The list may lie in another file, so its own file reports it.
            if (target is not Component component || entry.Tree!.FindList(component, path) is not var (file, list))
                ReportHere(message);
            else if (_reported.Add((list, path)))
                file.Report(list, message);
        }

        // Likewise, an error in a text is reported where the text is written.
        void Report(string path, string message, Predicate<TextNode> isText)
        {
            // A component's text may have been written in a template in another file, so the file
            // is found along with the node. An asset's text is searched for only in its own entry.
            var found =
                target is Component component ? entry.Tree!.FindText(component, isText)
                : entry.Node.Find(isText) is { } node ? (entry.File, node)
                : null;
            // Without a text, the report stands at the object's own line, so the path is added to
            // show which field is meant.
            if (found is not var (file, text))
                ReportHere($"{path}: {message}");
            else if (_reported.Add((text, "")))
                file.Report(text, message);
        }

        TextNode? FindSetting(string path) =>
            target is Component component ? entry.Tree!.FindSetting(component, path) : entry.Node.At(path);

        // Only the line comes from the source node; the object's name replaces the node's.
        void ReportHere(string message) => entry.File.Report(new TextNode(TextKind.Null, name, source().Line), message);
    }

    /// <summary>Reports curves for a part that no object in content is named after.</summary>
    private void ValidateParts(AnimationClip clip, ContentEntry entry)
    {
        // Each name in the path is looked up by itself, not the path as a whole: "arm/hand" passes
        // if objects named "arm" and "hand" exist anywhere in content. Only the first unknown name
        // is reported, and targets that can't be parsed are skipped.
        foreach (var target in clip.Targets)
            if (
                ClipTrack.TryParse(target, out var path, out _)
                && Array.Find(path.Split('/'), name => name.Length > 0 && !_objectNames.Contains(name)) is { } unknown
            )
                entry.File.Report(
                    entry.Node.Find(node => node.Name == target) ?? entry.Node,
                    $"there is no object named {unknown}"
                );
    }

    /// <summary>
    /// Reports a composite that contains itself, in the first of the templates it builds on where it does.
    /// </summary>
    private void ReportCycle(Component component, ObjectTree tree)
    {
        // Each step moves to the component this one was made from, as long as that one contains
        // itself too. Templates that inherit the same cycle thus end at the same component, and
        // the check below lets it be reported once.
        while (
            tree.OriginalOf(component) is var (source, original)
            && original is IComposite composite
            && IsCyclic(composite)
        )
            (tree, component) = (source, original);
        if (!_reported.Add((component, "")))
            return;
        // If no field leads back, as when the cycle runs through implicit children, the default
        // tuple gives a null path and the message names no field.
        var path = FieldsOf(component, "").FirstOrDefault(field => LeadsTo((IComposite)component, field.Value)).Path;
        // The text is searched by the outermost field, so "steps.child" becomes "steps".
        var field = path?.Split('.')[0];
        var (file, text) =
            tree.FindText(component, node => node.Name == field) ?? (tree.File, tree.SourceOf(component));
        file.Report(
            new TextNode(TextKind.Null, NameOf(component), text.Line),
            "contains itself" + (field is null ? "" : $" through {field}")
        );
    }

    /// <summary>The authored fields of an object and of the plain objects inside it.</summary>
    private IEnumerable<(string Path, AuthoredField Field, object? Value)> FieldsOf(object owner, string prefix)
    {
        // A field comes before the fields inside its value, with paths such as "wave.enemy". Items
        // of a collection add no index, so all items of "waves" share the path "waves.enemy".
        foreach (var field in AuthoredFields.Of(owner.GetType()).All)
        {
            if (field.Shape is PlainShape && !RulesOf(field).IsNotNegative)
                continue;
            var value = field.Get(owner);
            yield return (prefix + field.Name, field, value);
            foreach (var part in PartsIn(field, value))
            foreach (var inner in FieldsOf(part, $"{prefix}{field.Name}."))
                yield return inner;
        }
    }

    /// <summary>An object and the plain objects inside it.</summary>
    private IEnumerable<object> PartsOf(object owner) =>
        AuthoredFields
            .Of(owner.GetType())
            .All.Where(field => field.Shape is not PlainShape)
            .SelectMany(field => PartsIn(field, field.Get(owner)))
            .SelectMany(PartsOf)
            .Prepend(owner);

    /// <summary>
    /// Engine objects are not entered, so the walk stays within its owner and doesn't follow
    /// references. Items whose type has no marked fields are left out as well.
    /// </summary>
    private IEnumerable<object> PartsIn(AuthoredField field, object? value) =>
        RulesOf(field).HoldsVariableValue
            ? []
            : ItemsOf(value).Where(item => item is not EngineObject && AuthoredFields.Marked(item.GetType()).Any());

    /// <summary>
    /// Nulls are dropped, and a dictionary gives its values without its keys. Another sequence
    /// counts as a single value unless its shape is ItemsShape.
    /// </summary>
    private static IEnumerable<object> ItemsOf(object? value) =>
        value switch
        {
            null => [],
            IDictionary map => map.Values.OfType<object>(),
            IEnumerable items when Shape.Of(value.GetType()) is ItemsShape => items.OfType<object>(),
            _ => [value],
        };

    /// <summary>
    /// In a closed generic class, a field declared as T shows its actual type, such as float for
    /// Box&lt;float&gt;. Resolving the metadata token gives the field as declared, where T is still
    /// visible.
    /// </summary>
    private Rules RulesOf(AuthoredField field)
    {
        if (_rules.TryGetValue(field, out var rules))
            return rules;
        // Fields of a generic parameter's type hold defaults of variables, which may be empty whatever their type.
        var holdsVariableValue =
            field.Info.DeclaringType!.IsGenericType
            && field.Info.Module.ResolveField(field.Info.MetadataToken)!.FieldType.IsGenericParameter;
        var nullability = _nullability.Create(field.Info);
        // A field is required only if its type is known to be non-nullable, so an unknown state
        // leaves it optional. Items are the other way round: they are required unless known to be
        // nullable. ElementType covers arrays, and the first type argument covers lists.
        return _rules[field] = new Rules(
            field.Info.GetCustomAttribute<NameAttribute>(),
            IsRequired: !holdsVariableValue
                && field.Shape is EngineObjectShape or OpenShape
                && nullability.ReadState == NullabilityState.NotNull,
            // The items of a generic class's list have no known state.
            HasRequiredItems: field.Shape is ItemsShape { Item: EngineObjectShape or OpenShape }
                && (nullability.ElementType ?? nullability.GenericTypeArguments.FirstOrDefault())?.ReadState
                    != NullabilityState.Nullable,
            holdsVariableValue,
            IsNotNegative: field.Info.IsDefined(typeof(NotNegativeAttribute))
        );
    }

    /// <summary>
    /// The composite must itself be the repeated one: if A holds B, and B and C hold each other,
    /// the search from A returns B and A is not cyclic.
    /// </summary>
    private bool IsCyclic(IComposite composite) => FindCycle(composite, []) == composite;

    /// <summary>
    /// The path starts with the composite itself, so a child that leads back to it finds it there.
    /// </summary>
    private bool LeadsTo(IComposite composite, object? value) =>
        ItemsOf(value).OfType<IComposite>().Any(child => FindCycle(child, [composite]) == composite);

    /// <summary>The first composite visited twice on one path; null if there is no cycle.</summary>
    private IComposite? FindCycle(IComposite composite, List<IComposite> path)
    {
        if (_acyclic.Contains(composite))
            return null;
        if (path.Contains(composite))
            return composite;
        path.Add(composite);
        // Children are found in the fields of nested plain objects too, because FieldsOf goes down
        // into them.
        var named = FieldsOf(composite, "").SelectMany(field => ItemsOf(field.Value)).OfType<IComposite>();
        foreach (var child in named.Concat(composite.ImplicitChildren))
            if (FindCycle(child, path) is { } start)
                return start;
        // This is reached only when no child led to a cycle. The composite then leaves the path,
        // so that meeting it again on another branch is no cycle, and later searches can skip it.
        // When a cycle is found, the path is left as it is and dropped by the caller.
        path.Remove(composite);
        _acyclic.Add(composite);
        return null;
    }

    /// <summary>
    /// Gives names such as "Root/Arm:Sprite".
    /// </summary>
    private static string NameOf(Component component) =>
        $"{PathOf(component.Transform)}:{TypeNames.Of(component.GetType())}";

    private static string PathOf(Transform node) =>
        node.Parent is { } parent ? $"{PathOf(parent)}/{node.Name}" : node.Name;

    /// <param name="Name">What the field names; null if it names nothing.</param>
    private sealed record Rules(
        NameAttribute? Name,
        bool IsRequired,
        bool HasRequiredItems,
        bool HoldsVariableValue,
        bool IsNotNegative
    );
}
