using System.Reflection;

namespace Vantor;

/// <summary>Lists the members that a type and its bases declare, its own first. No type, no members.</summary>
public static class ReflectionUtils
{
    private const BindingFlags Declared =
        BindingFlags.Instance
        | BindingFlags.Static
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    public static IEnumerable<FieldInfo> GetAllFields(Type? type) => OfAllBases(type, t => t.GetFields(Declared));

    public static IEnumerable<PropertyInfo> GetAllProperties(Type? type) =>
        OfAllBases(type, t => t.GetProperties(Declared));

    public static IEnumerable<MethodInfo> GetAllMethods(Type? type) => OfAllBases(type, t => t.GetMethods(Declared));

    /// <summary>Those of the type alone.</summary>
    public static IEnumerable<ConstructorInfo> GetAllConstructors(Type? type) => type?.GetConstructors(Declared) ?? [];

    private static IEnumerable<T> OfAllBases<T>(Type? type, Func<Type, T[]> declared)
    {
        for (; type is not null; type = type.BaseType)
            foreach (var member in declared(type))
                yield return member;
    }
}
