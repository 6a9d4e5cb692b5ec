using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Copies, boxes and initializes values of one type, whether they are in a field, a list or a box.</summary>
internal abstract class Shape(Type type)
{
    private const BindingFlags OfInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private static readonly ConcurrentDictionary<Type, Shape> Cache = new();

    public Type Type => type;

    /// <summary>Whether assigning the value already copies it.</summary>
    public virtual bool IsPlain => false;

    public static Shape Of(Type type) => Cache.GetOrAdd(type, Make);

    /// <summary>Copies into a slot that holds its constructor-assigned value.</summary>
    public abstract void Copy(ref byte from, ref byte to);

    public abstract object? Get(ref byte slot);

    public abstract void Set(ref byte slot, object? value);

    /// <summary>Assigns the empty value to a slot that was not authored.</summary>
    public virtual void Fill(ref byte slot) { }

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
        var isBlittable = marked == type.GetFields(OfInstance).Length && !HoldsReferences(type);
        if (marked > 0 && !isBlittable)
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
            Array.Find(
                type.GetInterfaces(),
                candidate => candidate.IsGenericType && candidate.GetGenericTypeDefinition() == open
            );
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
