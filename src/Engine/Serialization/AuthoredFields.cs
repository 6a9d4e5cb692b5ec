using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>All authored fields of a type, private and inherited ones too, those of the base first. Of value types without marks, such as vectors, all fields are.</summary>
internal sealed class AuthoredFields
{
    private static readonly ConcurrentDictionary<Type, AuthoredFields> Known = new();

    private AuthoredFields(Type type)
    {
        var fields = Marked(type).ToArray();
        if (fields.Length == 0 && type.IsValueType)
            fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        var offsets = Offsets(type, fields);
        All = new AuthoredField[fields.Length];
        for (var i = 0; i < fields.Length; i++)
            All[i] = new AuthoredField(fields[i], offsets[i]);
    }

    public AuthoredField[] All { get; }

    public static AuthoredFields Of(Type type) => Known.GetOrAdd(type, static type => new AuthoredFields(type));

    /// <summary>The marked fields of a type without further description.</summary>
    public static IEnumerable<FieldInfo> Marked(Type type)
    {
        const BindingFlags Own =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var inherited = type.BaseType is { } parent && parent != typeof(object) ? Marked(parent) : [];
        return inherited.Concat(
            type.GetFields(Own).Where(field => field.IsDefined(typeof(SerializedAttribute), false))
        );
    }

    /// <summary>A field by its exact name; a class may hide one of its base.</summary>
    public AuthoredField? Find(string name) => Array.FindLast(All, field => field.Name == name);

    /// <summary>A field by the word that content uses for it.</summary>
    public AuthoredField? FindWord(string word) => Array.Find(All, field => field.Word == word);

    public void Copy(ref byte from, ref byte to)
    {
        foreach (var field in All)
            field.Shape.Copy(
                ref Unsafe.AddByteOffset(ref from, field.Offset),
                ref Unsafe.AddByteOffset(ref to, field.Offset)
            );
    }

    /// <summary>Gives every text, list and plain object that the constructor left out its empty value.</summary>
    public void Fill(ref byte owner)
    {
        foreach (var field in All)
            field.Shape.Fill(ref Unsafe.AddByteOffset(ref owner, field.Offset));
    }

    /// <summary>Measures each field's distance from the object's first byte on a pinned instance; reflection has no API for it.</summary>
    private static unsafe nint[] Offsets(Type type, FieldInfo[] fields)
    {
        var offsets = new nint[fields.Length];
        if (fields.Length == 0)
            return offsets;
        var instance = RuntimeHelpers.GetUninitializedObject(type);
        fixed (byte* first = &FieldAddress.Of(instance))
            for (var i = 0; i < fields.Length; i++)
            {
                // A typed reference begins with the address of its target.
                var field = TypedReference.MakeTypedReference(instance, [fields[i]]);
#pragma warning disable CS8500
                offsets[i] = (nint)(*(byte**)&field - first);
#pragma warning restore CS8500
            }
        return offsets;
    }
}
