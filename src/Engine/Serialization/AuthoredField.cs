using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One field that content, copies and saves carry.</summary>
internal sealed class AuthoredField(FieldInfo info, nint offset)
{
    public readonly nint Offset = offset;
    public readonly Shape Shape = Shape.Of(info.FieldType);

    public string Name => info.Name;

    public Type Type => info.FieldType;

    public object? Get(object owner) => Shape.Get(ref Unsafe.AddByteOffset(ref Place.Of(owner), Offset));

    public void Set(object owner, object? value) =>
        Shape.Set(ref Unsafe.AddByteOffset(ref Place.Of(owner), Offset), value);
}
