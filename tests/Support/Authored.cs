using System.Reflection;

namespace Tests;

/// <summary>Fills authored fields the way content does.</summary>
internal static class Authored
{
    /// <summary>A component on an object of its own.</summary>
    public static T Make<T>(params ReadOnlySpan<(string Field, object? Value)> fields)
        where T : Component
    {
        var made = new SceneObject(typeof(T).Name).AddComponent<T>();
        foreach (var (field, value) in fields)
            With(made, field, value);
        return made;
    }

    public static T With<T>(T target, string field, object? value)
        where T : notnull
    {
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
