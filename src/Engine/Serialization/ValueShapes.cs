using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Numbers, enums, vectors: values without references, copied as bytes.</summary>
internal sealed class PlainShape(Type type) : Shape(type)
{
    private readonly uint _size = (uint)RuntimeHelpers.SizeOf(type.TypeHandle);

    public override bool IsPlain => true;

    public override void Copy(ref byte from, ref byte to)
    {
        if (_size == sizeof(int))
            Unsafe.As<byte, int>(ref to) = Unsafe.As<byte, int>(ref from);
        else
            Unsafe.CopyBlockUnaligned(ref to, ref from, _size);
    }

    public override object? Get(ref byte place) => RuntimeHelpers.Box(ref place, Type.TypeHandle);

    public override void Set(ref byte place, object? value)
    {
        if (value is null)
            Unsafe.InitBlockUnaligned(ref place, 0, _size);
        else if (value.GetType() == Type)
            Unsafe.CopyBlockUnaligned(ref place, ref FieldAddress.Of(value), _size);
        else
            throw new InvalidCastException($"{value.GetType().Name} is no {Type.Name}");
    }
}

/// <summary>Value types without authored fields of their own, copied whole.</summary>
internal class ValueShape<T>() : Shape(typeof(T))
{
    public override bool IsPlain => true;

    public override void Copy(ref byte from, ref byte to) => Unsafe.As<byte, T>(ref to) = Unsafe.As<byte, T>(ref from);

    public override object? Get(ref byte place) => Unsafe.As<byte, T>(ref place);

    public override void Set(ref byte place, object? value) =>
        Unsafe.As<byte, T>(ref place) = value is null ? default! : (T)value;
}

/// <summary>Records: value types whose authored fields are copied one by one.</summary>
internal sealed class RecordShape<T> : ValueShape<T>
{
    private AuthoredFields? _fields;

    public override bool IsPlain => false;

    private AuthoredFields Fields => _fields ??= AuthoredFields.Of(Type);

    public override void Copy(ref byte from, ref byte to) => Fields.Copy(ref from, ref to);

    public override void Fill(ref byte place) => Fields.Fill(ref place);
}
