using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Knows how values of one type are copied, boxed and first filled, wherever they lie: in a field, a list or a box.</summary>
internal abstract class Shape(Type type)
{
    private const BindingFlags OfInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private static readonly ConcurrentDictionary<Type, Shape> Known = new();

    public Type Type => type;

    /// <summary>Whether assigning the value already copies it.</summary>
    public virtual bool IsPlain => false;

    public static Shape Of(Type type) => Known.GetOrAdd(type, Make);

    /// <summary>Copies into a place that holds its constructor value.</summary>
    public abstract void Copy(ref byte from, ref byte to);

    public abstract object? Get(ref byte place);

    public abstract void Set(ref byte place, object? value);

    /// <summary>Gives a place that nothing was authored for its empty value.</summary>
    public virtual void Fill(ref byte place) { }

    private static Shape Make(Type type)
    {
        if (type.IsValueType)
            return MakeValue(type);
        if (type == typeof(string))
            return new TextShape();
        if (typeof(EngineObject).IsAssignableFrom(type))
            return new EngineObjectShape(type);
        if (type.IsArray)
            return Generic(typeof(ArrayShape<>), type.GetElementType()!);
        if (type.IsInterface || type.IsAbstract || type == typeof(object))
            return new OpenShape(type);
        if (typeof(Delegate).IsAssignableFrom(type) || typeof(MemberInfo).IsAssignableFrom(type))
            return new SharedShape(type);
        if (!AuthoredFields.Marked(type).Any() && MakeCollection(type) is { } collection)
            return collection;
        return Constructor(type) is null ? new SharedShape(type) : new ClassShape(type);
    }

    private static Shape MakeValue(Type type)
    {
        var marked = AuthoredFields.Marked(type).Count();
        var isWhole = marked == type.GetFields(OfInstance).Length && !HoldsReferences(type);
        if (marked > 0 && !isWhole)
            return Generic(typeof(RecordShape<>), type);
        return HoldsReferences(type) || Nullable.GetUnderlyingType(type) is not null
            ? Generic(typeof(ValueShape<>), type)
            : new PlainShape(type);
    }

    private static Shape? MakeCollection(Type type)
    {
        if (!typeof(IEnumerable).IsAssignableFrom(type) || Constructor(type) is null)
            return null;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Generic(typeof(ListShape<>), type.GetGenericArguments());
        if (Closed(typeof(IDictionary<,>)) is { } map)
            return Generic(typeof(MapShape<,,>), [type, .. map.GetGenericArguments()]);
        if (Closed(typeof(ICollection<>)) is { } set)
            return Generic(typeof(CollectionShape<,>), [type, .. set.GetGenericArguments()]);
        return null;

        Type? Closed(Type open) =>
            Array.Find(type.GetInterfaces(), face => face.IsGenericType && face.GetGenericTypeDefinition() == open);
    }

    private static Shape Generic(Type shape, params Type[] arguments) =>
        (Shape)Activator.CreateInstance(shape.MakeGenericType(arguments))!;

    private static ConstructorInfo? Constructor(Type type) => type.GetConstructor(OfInstance, []);

    private static bool HoldsReferences(Type type) =>
        !type.IsValueType
        || !type.IsPrimitive
            && !type.IsEnum
            && type.GetFields(OfInstance).Any(field => HoldsReferences(field.FieldType));
}
