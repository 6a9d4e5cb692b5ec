using System.Reflection;

namespace Vantor;

/// <summary>
/// Enumerates the members of a type and its base types, most derived first. A null type has no members.
/// </summary>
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

    /// <summary>Excludes the constructors of base types.</summary>
    public static IEnumerable<ConstructorInfo> GetAllConstructors(Type? type) => type?.GetConstructors(Declared) ?? [];

    private static IEnumerable<T> OfAllBases<T>(Type? type, Func<Type, T[]> declared)
    {
        for (; type is not null; type = type.BaseType)
            foreach (var member in declared(type))
                yield return member;
    }
}
