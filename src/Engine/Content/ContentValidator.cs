using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Checks what only complete content can show: unset required references, unknown scenes and composites that contain themselves.</summary>
internal sealed class ContentValidator
{
    private readonly NullabilityInfoContext _nullability = new();
    private readonly Dictionary<AuthoredField, bool> _isRequired = [];
    private readonly HashSet<IComposite> _acyclic = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<(TextNode List, string Path)> _reportedLists = [];

    /// <summary>A template that only serves as the base of others may leave references for them to set.</summary>
    public void Validate(ContentEntry entry)
    {
        if (entry.Asset is { } asset)
            Validate(asset, entry, () => entry.Node, entry.Name);
        else if (entry.Tree is { } tree && (!entry.IsBase || entry.IsReferenced))
            foreach (var component in tree.Roots.SelectMany(root => root.GetComponentsInChildren<Component>(true)))
                Validate(
                    component,
                    entry,
                    () => tree.SourceOf(component),
                    $"{PathOf(component.Transform)}:{TypeNames.Of(component.GetType())}"
                );
    }

    private void Validate(EngineObject target, ContentEntry entry, Func<TextNode> source, string name)
    {
        foreach (var (path, field, value) in FieldsOf(target, ""))
            if (value is null or EngineObject && !EngineObject.Alive(value) && IsRequired(field))
                ReportUnset(path);
            else if (field.Info.IsDefined(typeof(SceneNameAttribute)))
                foreach (var scene in value as IEnumerable<string> ?? [value as string ?? ""])
                    if (scene.Length > 0 && !Scenes.Exists(scene))
                        Report($"{path}: there is no scene {scene}");
        if (target is IComposite composite && FindCycle(composite, []) is { } start && start == composite)
            Report("contains itself");

        // Lists are inherited whole, so an error in one is reported once, where the list is written.
        void ReportUnset(string path)
        {
            var message = $"{path} is required but not set";
            if (target is not Component component || entry.Tree!.FindList(component, path) is not var (file, list))
                Report(message);
            else if (_reportedLists.Add((list, path)))
                file.Report(list, message);
        }

        void Report(string message) => entry.File.Report(new TextNode(TextKind.Null, name, source().Line), message);
    }

    /// <summary>The authored fields of an object and of the plain objects inside it.</summary>
    private static IEnumerable<(string Path, AuthoredField Field, object? Value)> FieldsOf(object owner, string prefix)
    {
        foreach (var field in AuthoredFields.Of(owner.GetType()).All)
        {
            if (field.Shape is PlainShape)
                continue;
            var value = field.Get(owner);
            yield return (prefix + field.Name, field, value);
            if (HoldsVariableValue(field))
                continue;
            foreach (var item in ItemsOf(value))
                if (item is not EngineObject && AuthoredFields.Marked(item.GetType()).Any())
                    foreach (var inner in FieldsOf(item, $"{prefix}{field.Name}."))
                        yield return inner;
        }
    }

    private static IEnumerable<object> ItemsOf(object? value) =>
        value switch
        {
            null => [],
            IDictionary map => map.Values.OfType<object>(),
            IEnumerable items when Shape.Of(value.GetType()) is ItemsShape => items.OfType<object>(),
            _ => [value],
        };

    /// <summary>Fields of a generic parameter's type hold defaults of variables, which may be empty whatever their type.</summary>
    private static bool HoldsVariableValue(AuthoredField field) =>
        field.Info.DeclaringType!.IsGenericType
        && field.Info.Module.ResolveField(field.Info.MetadataToken)!.FieldType.IsGenericParameter;

    private bool IsRequired(AuthoredField field)
    {
        if (!_isRequired.TryGetValue(field, out var isRequired))
            _isRequired[field] = isRequired =
                field.Shape is EngineObjectShape or OpenShape
                && !HoldsVariableValue(field)
                && _nullability.Create(field.Info).ReadState == NullabilityState.NotNull;
        return isRequired;
    }

    /// <summary>The first composite visited twice on one path; null if there is no cycle.</summary>
    private IComposite? FindCycle(IComposite composite, List<IComposite> path)
    {
        if (_acyclic.Contains(composite))
            return null;
        if (path.Contains(composite))
            return composite;
        path.Add(composite);
        var named = FieldsOf(composite, "").SelectMany(field => ItemsOf(field.Value)).OfType<IComposite>();
        foreach (var child in named.Concat(composite.ImplicitChildren))
            if (FindCycle(child, path) is { } start)
                return start;
        path.Remove(composite);
        _acyclic.Add(composite);
        return null;
    }

    private static string PathOf(Transform node) =>
        node.Parent is { } parent ? $"{PathOf(parent)}/{node.Name}" : node.Name;
}
