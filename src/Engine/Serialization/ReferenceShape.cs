using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The base of shapes for reference types, whose storage slot holds one reference.</summary>
internal abstract class ReferenceShape(Type type) : Shape(type)
{
    /// <summary>Copies a value of exactly this type, reusing the target instance if there is one.</summary>
    public abstract object? CopyOf(object value, object? target = null);

    /// <summary>The value of a field that was not authored.</summary>
    public virtual object? Empty() => null;

    public override void Copy(ref byte from, ref byte to)
    {
        ref var target = ref Unsafe.As<byte, object?>(ref to);
        if (Unsafe.As<byte, object?>(ref from) is { } value)
            target = CopyOf(value, target);
        else
            target ??= Empty();
    }

    public override object? Get(ref byte slot) => Unsafe.As<byte, object?>(ref slot);

    public override void Set(ref byte slot, object? value)
    {
        if (value is not null && !Type.IsInstanceOfType(value))
            throw new InvalidCastException($"{value.GetType().Name} is not a {Type.Name}");
        Unsafe.As<byte, object?>(ref slot) = value;
    }

    public override void Fill(ref byte slot) => Unsafe.As<byte, object?>(ref slot) ??= Empty();
}

internal sealed class TextShape() : ReferenceShape(typeof(string))
{
    public override bool IsPlain => true;

    public override object CopyOf(object value, object? target) => value;

    public override object Empty() => "";
}

/// <summary>Classes that can't be instantiated and are shared by reference, such as types and delegates.</summary>
internal sealed class SharedShape(Type type) : ReferenceShape(type)
{
    public override bool IsPlain => true;

    public override object CopyOf(object value, object? target) => value;
}

/// <summary>References to engine objects: those inside the tree being copied are remapped to the copy.</summary>
internal sealed class EngineObjectShape(Type type) : ReferenceShape(type)
{
    public override object CopyOf(object value, object? target) => Unsafe.As<EngineObject>(value).Twin ?? value;
}

/// <summary>Interfaces and abstract classes: the value is copied according to its runtime type.</summary>
internal sealed class OpenShape(Type type) : ReferenceShape(type)
{
    private readonly Func<object>? _empty = EmptyList(type);

    public override object? CopyOf(object value, object? target)
    {
        // The lists that the compiler generates for [a, b] can't be instantiated, so a regular list replaces them.
        if (
            value is IEnumerable items
            && Shape.Of(value.GetType()) is SharedShape
            && Empty() is { } list
            && Shape.Of(list.GetType()) is ItemsShape listShape
        )
            value = listShape.Make(items.Cast<object?>().ToList());
        return Copier.CopyValue(value, target);
    }

    public override object? Empty() => _empty?.Invoke();

    /// <summary>Fields typed as a list, set or map interface start with an empty one.</summary>
    private static Func<object>? EmptyList(Type type)
    {
        if (!type.IsInterface || !type.IsGenericType || type.Namespace != "System.Collections.Generic")
            return null;
        foreach (var open in (Type[])[typeof(List<>), typeof(HashSet<>), typeof(Dictionary<,>)])
            if (
                open.GetGenericArguments().Length == type.GetGenericArguments().Length
                && open.MakeGenericType(type.GetGenericArguments()) is var list
                && type.IsAssignableFrom(list)
            )
                return () => Activator.CreateInstance(list)!;
        return null;
    }
}

/// <summary>
/// Plain classes: each owner gets its own instance, constructed and then filled with the authored values.
/// </summary>
internal sealed class ClassShape(Type type) : ReferenceShape(type)
{
    private const int MaxDepth = 200;
    private static int _depth;
    private AuthoredFields? _fields;
    private bool? _isRecursive;

    private AuthoredFields Fields => _fields ??= AuthoredFields.Of(Type);

    private bool IsRecursive => _isRecursive ??= Reaches(this, []);

    public override object? CopyOf(object value, object? target)
    {
        if (value.GetType() != Type)
            return Copier.CopyValue(value, target);
        if (_depth == MaxDepth)
            throw new InvalidOperationException($"{Type.Name} has a reference cycle and can't be copied");
        var copy = target?.GetType() == Type && target != value ? target : Copier.New(Type);
        var callbacks = value as IStoreNotice;
        callbacks?.BeforeStore();
        _depth++;
        try
        {
            Fields.Copy(ref FieldAddress.Of(value), ref FieldAddress.Of(copy));
        }
        finally
        {
            _depth--;
        }
        if (callbacks is not null)
            ((IStoreNotice)copy).AfterLoad();
        return copy;
    }

    /// <summary>
    /// A new instance; null for self-referencing types such as linked list nodes, which would recurse forever.
    /// </summary>
    public override object? Empty() => IsRecursive ? null : Copier.Create(Type);

    private bool Reaches(ClassShape goal, HashSet<Shape> seen) =>
        Fields.All.Any(field =>
            field.Shape == goal || field.Shape is ClassShape next && seen.Add(next) && next.Reaches(goal, seen)
        );
}
