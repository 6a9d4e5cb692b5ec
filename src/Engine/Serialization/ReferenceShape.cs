using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What classes have in common: a place holds one reference.</summary>
internal abstract class ReferenceShape(Type type) : Shape(type)
{
    /// <summary>A copy of a value of exactly this type; the constructed value of the place is filled where there is one.</summary>
    public abstract object? CopyOf(object value, object? target = null);

    /// <summary>What stands where nothing was authored.</summary>
    public virtual object? Empty() => null;

    public override void Copy(ref byte from, ref byte to)
    {
        ref var target = ref Unsafe.As<byte, object?>(ref to);
        if (Unsafe.As<byte, object?>(ref from) is { } value)
            target = CopyOf(value, target);
        else
            target ??= Empty();
    }

    public override object? Get(ref byte place) => Unsafe.As<byte, object?>(ref place);

    public override void Set(ref byte place, object? value)
    {
        if (value is not null && !Type.IsInstanceOfType(value))
            throw new InvalidCastException($"{value.GetType().Name} is no {Type.Name}");
        Unsafe.As<byte, object?>(ref place) = value;
    }

    public override void Fill(ref byte place) => Unsafe.As<byte, object?>(ref place) ??= Empty();
}

internal sealed class TextShape() : ReferenceShape(typeof(string))
{
    public override bool IsPlain => true;

    public override object CopyOf(object value, object? target) => value;

    public override object Empty() => "";
}

/// <summary>Classes that can't be made anew, such as types and delegates.</summary>
internal sealed class SharedShape(Type type) : ReferenceShape(type)
{
    public override bool IsPlain => true;

    public override object CopyOf(object value, object? target) => value;
}

/// <summary>References to engine objects: those inside the tree being copied point into the copy.</summary>
internal sealed class EngineObjectShape(Type type) : ReferenceShape(type)
{
    public override object CopyOf(object value, object? target) => Unsafe.As<EngineObject>(value).Twin ?? value;
}

/// <summary>Interfaces and abstract classes: the value's own type decides, and stays.</summary>
internal sealed class OpenShape(Type type) : ReferenceShape(type)
{
    private readonly Func<object>? _empty = EmptyList(type);

    public override object? CopyOf(object value, object? target)
    {
        // Lists that the compiler makes for [a, b] can't be made anew: a usual one takes their place.
        if (
            value is IEnumerable items
            && Shape.Of(value.GetType()) is SharedShape
            && Empty() is { } list
            && Shape.Of(list.GetType()) is ItemsShape usual
        )
            value = usual.Make(items.Cast<object?>().ToList());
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

/// <summary>Plain classes: each owner has its own, made by its constructor and filled with authored values.</summary>
internal sealed class ClassShape(Type type) : ReferenceShape(type)
{
    private const int DeepestNesting = 200;
    private static int _depth;
    private AuthoredFields? _fields;
    private bool? _holdsItself;

    private AuthoredFields Fields => _fields ??= AuthoredFields.Of(Type);

    private bool HoldsItself => _holdsItself ??= Reaches(this, []);

    public override object? CopyOf(object value, object? target)
    {
        if (value.GetType() != Type)
            return Copier.CopyValue(value, target);
        if (_depth == DeepestNesting)
            throw new InvalidOperationException($"{Type.Name} holds itself and can't be copied");
        var copy = target?.GetType() == Type && target != value ? target : Copier.New(Type);
        var notice = value as IStoreNotice;
        notice?.BeforeStore();
        _depth++;
        try
        {
            Fields.Copy(ref FieldAddress.Of(value), ref FieldAddress.Of(copy));
        }
        finally
        {
            _depth--;
        }
        if (notice is not null)
            ((IStoreNotice)copy).AfterLoad();
        return copy;
    }

    /// <summary>A constructed object; none for links such as the next node of a chain, which would never end.</summary>
    public override object? Empty() => HoldsItself ? null : Copier.Create(Type);

    private bool Reaches(ClassShape goal, HashSet<Shape> seen) =>
        Fields.All.Any(field =>
            field.Shape == goal || field.Shape is ClassShape next && seen.Add(next) && next.Reaches(goal, seen)
        );
}
