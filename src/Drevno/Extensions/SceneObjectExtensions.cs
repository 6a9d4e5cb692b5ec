using System.Reflection;

namespace Drevno;

public static class SceneObjectExtensions
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static bool HasComponent<T>(this SceneObject target)
        where T : class => target.GetComponent<T>() is not null;

    public static T GetOrAddComponent<T>(this SceneObject target)
        where T : Component => target.GetComponent<T>() ?? target.AddComponent<T>();

    public static void GetInterfaces<T>(this SceneObject target, out List<T> list)
        where T : class => list = [.. target.GetComponents<T>()];

    /// <summary>
    /// Makes a shallow copy of the members that the exact type declares; null when the types differ. Of an engine
    /// component's private state, such as its physics body, nothing is copied.
    /// </summary>
    public static T? GetCopyOf<T>(this Component component, T other)
        where T : Component
    {
        var type = component.GetType();
        if (type != other.GetType())
            return null;
        var isEngineType = type.Assembly == typeof(Component).Assembly;
        foreach (var property in type.GetProperties(Declared))
        {
            if (!property.CanRead || !property.CanWrite || property.GetIndexParameters().Length > 0)
                continue;
            if (isEngineType && !property.SetMethod!.IsPublic)
                continue;
            try
            {
                property.SetValue(component, property.GetValue(other));
            }
            catch (TargetInvocationException)
            {
                // If a property's setter throws, its backing field is still copied below.
            }
        }
        foreach (var field in type.GetFields(Declared))
            if (!isEngineType || field.IsDefined(typeof(SerializedAttribute)))
                field.SetValue(component, field.GetValue(other));
        return (T)component;
    }

    public static T? AddComponent<T>(this SceneObject target, T toAdd)
        where T : Component => target.AddComponent<T>().GetCopyOf(toAdd);

    public static T? CastObject<T>(object? value) => value is null ? default : (T)value;

    public static T ConvertObject<T>(object value) => (T)Convert.ChangeType(value, typeof(T));
}
