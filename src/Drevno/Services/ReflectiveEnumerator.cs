namespace Drevno;

public static class ReflectiveEnumerator
{
    /// <summary>The concrete subclasses of a type within its own assembly.</summary>
    public static List<Type> GetEnumerableOfType<T>() =>
        [.. typeof(T).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(T)))];
}
