using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One field that content, copies and saves carry.</summary>
internal sealed class AuthoredField(FieldInfo info, nint offset)
{
    public readonly nint Offset = offset;
    public readonly Shape Shape = Shape.Of(info.FieldType);

    /// <summary>The field's exact name; for the field behind a property that property's.</summary>
    public string Name { get; } = info.Name[0] == '<' ? info.Name[1..info.Name.IndexOf('>')] : info.Name;

    public string? Word { get; } = info.GetCustomAttribute<WordAttribute>()?.Word;

    public FieldInfo Info => info;

    public Type Type => info.FieldType;

    public object? Get(object owner) => Shape.Get(ref In(owner));

    public void Set(object owner, object? value) => Shape.Set(ref In(owner), value);

    /// <summary>Puts the empty value in place of what is there.</summary>
    public void Clear(object owner)
    {
        Set(owner, null);
        Shape.Fill(ref In(owner));
    }

    private ref byte In(object owner) => ref Unsafe.AddByteOffset(ref FieldAddress.Of(owner), Offset);
}
