/*
 * Take walks the object graph from three kinds of root: the components that count, the data
 * assets, and the static fields of the types in Ours. Reach decides whether a value is worth
 * opening and pushes it on a stack; Visit handles what is popped and passes its items or fields
 * back to Reach, until the stack is empty. The counts gather in one sorted dictionary, so two
 * results can be compared line by line.
 */
using System.Collections;
using System.Reflection;
using Game;

namespace Tests;

/// <summary>Counts what a level could leave behind: objects, routines, and the subscribers of every event. Pooled objects don't count.</summary>
internal sealed class Census
{
    private const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Assembly[] Ours =
    [
        typeof(Runtime).Assembly,
        typeof(MainBehaviour).Assembly,
        typeof(Drevno.GameEvent).Assembly,
        typeof(RQMain).Assembly,
    ];

    private readonly SortedDictionary<string, int> _counts = [];
    /// <summary>
    /// Compares by identity: equal but separate objects are both visited, and a cycle of references
    /// ends at the first repeat.
    /// </summary>
    private readonly HashSet<object> _visited = new(ReferenceEqualityComparer.Instance);
    private readonly Stack<object> _open = [];

    /// <summary>Returns one line per kind of object, with its count.</summary>
    public static string[] Take()
    {
        var census = new Census();
        foreach (var component in Scenes.FindComponents<Component>(includeInactive: true).Where(Counts))
        {
            census.Add(component.GetType().Name, 1);
            census.Add("routines of " + component.GetType().Name, component.Routines?.Count ?? 0);
            census.Reach(component);
        }
        foreach (var asset in Resources.LoadAll<DataAsset>(""))
            census.Reach(asset);
        // The static fields of an open generic type have no value to read, so such types are left
        // out.
        foreach (
            var type in Ours.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters)
        )
            census.VisitFields(null, type, BindingFlags.Static);
        while (census._open.TryPop(out var next))
            census.Visit(next);
        return [.. census._counts.Where(count => count.Value > 0).Select(count => $"{count.Key}: {count.Value}")];
    }

    private static bool Counts(Component component) => !component.SceneObject.IsTemplate && !IsPooled(component);

    /// <summary>
    /// A destroyed component doesn't count as pooled, so a handler that it left on an event is
    /// still counted.
    /// </summary>
    private static bool IsPooled(object? target) =>
        target is Component { IsDestroyed: false } component
        && (
            component
                .GetComponentsInParent<GOPoolMember>(includeInactive: true)
                .Any(member => member.PoolMembership.IsRegistered)
            // A bullet leaves its trails beside it in the pool.
            || component
                .GetComponentsInParent<Transform>(includeInactive: true)
                .Any(node => node.Name.EndsWith("[PoolParent]"))
            || component.GetComponentInParent<ObjectPoolMember>(includeInactive: true) is not null
        );

    private void Add(string kind, int count) => _counts[kind] = _counts.GetValueOrDefault(kind) + count;

    private void Reach(object? value)
    {
        // Delegates end the walk here, because handlers are counted only where an event or a
        // CallbackList holds them.
        if (
            value is null or string or SceneObject or Delegate
            || value is Component component && (component.IsDestroyed || !Counts(component))
        )
            return;
        if (
            !value.GetType().IsPrimitive
            && (
                value is ICollection
                || Ours.Contains(value.GetType().Assembly)
                || value is System.Runtime.CompilerServices.ITuple
            )
            && _visited.Add(value)
        )
            _open.Push(value);
    }

    private void Visit(object value)
    {
        var type = value.GetType();
        // The handlers of a CallbackList are in the Items array of its block; a null block counts
        // as no handlers.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(CallbackList<>))
        {
            var block = type.GetField("_block", Declared | BindingFlags.Instance)!.GetValue(value);
            CountHandlers((Delegate?[]?)block?.GetType().GetField("Items")!.GetValue(block) ?? []);
        }
        else if (value is ICollection items)
        {
            // Items of a value type are not followed, so a List<int> ends here. A dictionary has
            // two type arguments, so it goes on, and only its values are followed, not its keys.
            if (type.GetElementType() is { IsValueType: true } || type.GenericTypeArguments is [{ IsValueType: true }])
                return;
            foreach (var item in (value as IDictionary)?.Values ?? items)
                Reach(item);
        }
        else
            for (; type is not null; type = type.BaseType)
                VisitFields(value, type, BindingFlags.Instance);
    }

    private void VisitFields(object? owner, Type type, BindingFlags scope)
    {
        // DeclaredOnly limits this to one class, which is why Visit calls it for each base type. A
        // field-like event has a backing field of the same name, so a field that shares its name
        // with an event is read as a list of handlers.
        foreach (var field in type.GetFields(Declared | scope))
            if (type.GetEvent(field.Name, Declared | scope) is not null)
                CountHandlers((field.GetValue(owner) as Delegate)?.GetInvocationList() ?? []);
            else if (!field.FieldType.IsValueType && !field.FieldType.IsPointer)
                Reach(field.GetValue(owner));
    }

    /// <summary>
    /// A static handler has no target, so it is not pooled and is listed under its declaring type.
    /// </summary>
    private void CountHandlers(Delegate?[] handlers)
    {
        foreach (var handler in handlers)
            if (handler is not null && !IsPooled(handler.Target))
                Add(
                    $"subscriptions of {(handler.Target?.GetType() ?? handler.Method.DeclaringType)!.Name}.{handler.Method.Name}",
                    1
                );
    }
}
