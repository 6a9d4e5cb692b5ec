using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A field that is included in content, copies and saves.</summary>
internal sealed class AuthoredField(FieldInfo info, nint offset)
{
    public readonly nint Offset = offset;
    public readonly Shape Shape = Shape.Of(info.FieldType);

    /// <summary>The field's exact name, or the property's name for a backing field.</summary>
    public string Name { get; } = info.Name[0] == '<' ? info.Name[1..info.Name.IndexOf('>')] : info.Name;

    public string? Word { get; } = info.GetCustomAttribute<WordAttribute>()?.Word;

    public FieldInfo Info => info;

    public Type Type => info.FieldType;

    public object? Get(object owner) => Shape.Get(ref AddressIn(owner));

    public void Set(object owner, object? value) => Shape.Set(ref AddressIn(owner), value);

    /// <summary>Resets the field to its empty value.</summary>
    public void Clear(object owner)
    {
        Set(owner, null);
        Shape.Fill(ref AddressIn(owner));
    }

    private ref byte AddressIn(object owner) => ref Unsafe.AddByteOffset(ref FieldAddress.Of(owner), Offset);
}
