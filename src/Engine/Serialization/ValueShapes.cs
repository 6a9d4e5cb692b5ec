/*
 * Copies, boxes and assigns values through raw byte references to the slots that hold them.
 * PlainShape works from a runtime type and a byte count, ValueShape<T> reinterprets the slot as T,
 * and RecordShape<T> inherits boxing and assignment from it but hands Copy and Fill to the type's
 * AuthoredFields. A caller must pass a slot that really holds the shape's type, because the
 * reinterpretation checks nothing.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Numbers, enums, vectors: values without references, copied as bytes.</summary>
internal sealed class PlainShape(Type type) : Shape(type)
{
    private readonly uint _size = (uint)RuntimeHelpers.SizeOf(type.TypeHandle);

    public override bool IsPlain => true;

    public override void Copy(ref byte from, ref byte to)
    {
        // A four-byte value, such as an int or a float, moves as one int; other sizes take a block
        // copy.
        if (_size == sizeof(int))
            Unsafe.As<byte, int>(ref to) = Unsafe.As<byte, int>(ref from);
        else
            Unsafe.CopyBlockUnaligned(ref to, ref from, _size);
    }

    public override object? Get(ref byte slot) => RuntimeHelpers.Box(ref slot, Type.TypeHandle);

    public override void Set(ref byte slot, object? value)
    {
        // Null zeroes the slot, so an int becomes 0. A boxed value must have exactly this type: a
        // boxed int is refused for a long, since the copy takes _size bytes out of the box.
        if (value is null)
            Unsafe.InitBlockUnaligned(ref slot, 0, _size);
        else if (value.GetType() == Type)
            Unsafe.CopyBlockUnaligned(ref slot, ref FieldAddress.Of(value), _size);
        else
            throw new InvalidCastException($"{value.GetType().Name} is not a {Type.Name}");
    }
}

/// <summary>Value types without authored fields of their own, copied whole.</summary>
internal class ValueShape<T>() : Shape(typeof(T))
{
    public override bool IsPlain => true;

    public override void Copy(ref byte from, ref byte to) => Unsafe.As<byte, T>(ref to) = Unsafe.As<byte, T>(ref from);

    public override object? Get(ref byte slot) => Unsafe.As<byte, T>(ref slot);

    public override void Set(ref byte slot, object? value) =>
        Unsafe.As<byte, T>(ref slot) = value is null ? default! : (T)value;
}

/// <summary>Records: value types whose authored fields are copied one by one.</summary>
internal sealed class RecordShape<T> : ValueShape<T>
{
    private AuthoredFields? _fields;

    public override bool IsPlain => false;

    private AuthoredFields Fields => _fields ??= AuthoredFields.Of(Type);

    public override void Copy(ref byte from, ref byte to) => Fields.Copy(ref from, ref to);

    public override void Fill(ref byte slot) => Fields.Fill(ref slot);
}
