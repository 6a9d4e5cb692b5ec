/*
 * Test code writes serialized fields by name through reflection, which also reaches private ones.
 * Make puts a component on a fresh scene object and passes each name and value to With, which sets
 * one field and returns its target.
 */
using System.Reflection;

namespace Tests;

/// <summary>Sets authored fields the way content does.</summary>
internal static class Authored
{
    /// <summary>Creates a component on a new object.</summary>
    public static T Make<T>(params ReadOnlySpan<(string Field, object? Value)> fields)
        where T : Component
    {
        var component = new SceneObject(typeof(T).Name).AddComponent<T>();
        foreach (var (field, value) in fields)
            With(component, field, value);
        return component;
    }

    public static T With<T>(T target, string field, object? value)
        where T : notnull
    {
        // GetField doesn't return the private fields of base classes, so each class is searched in
        // turn, the most derived first.
        for (var type = target.GetType(); type is not null; type = type.BaseType)
        {
            var found = type.GetField(
                field,
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
            );
            if (found is null || !found.IsDefined(typeof(SerializedAttribute)))
                continue;
            found.SetValue(target, value);
            return target;
        }
        throw new MissingFieldException(target.GetType().Name, field);
    }
}
