using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// All authored fields of a type, including private and inherited ones, base class first. For a value type without
/// marked fields, such as a vector, all fields count.
/// </summary>
internal sealed class AuthoredFields
{
    private static readonly ConcurrentDictionary<Type, AuthoredFields> Cache = new();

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

    public static AuthoredFields Of(Type type) => Cache.GetOrAdd(type, static type => new AuthoredFields(type));

    /// <summary>A type's fields that are marked as serialized, as raw reflection data.</summary>
    public static IEnumerable<FieldInfo> Marked(Type type)
    {
        const BindingFlags Declared =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var inherited = type.BaseType is { } parent && parent != typeof(object) ? Marked(parent) : [];
        return inherited.Concat(
            type.GetFields(Declared).Where(field => field.IsDefined(typeof(SerializedAttribute), false))
        );
    }

    /// <summary>Finds a field by its exact name; a derived class's field hides the base's.</summary>
    public AuthoredField? Find(string name) => Array.FindLast(All, field => field.Name == name);

    /// <summary>Finds a field by its alias in content.</summary>
    public AuthoredField? FindWord(string word) => Array.Find(All, field => field.Word == word);

    public void Copy(ref byte from, ref byte to)
    {
        foreach (var field in All)
            field.Shape.Copy(
                ref Unsafe.AddByteOffset(ref from, field.Offset),
                ref Unsafe.AddByteOffset(ref to, field.Offset)
            );
    }

    /// <summary>Assigns an empty value to every string, list and plain object that the constructor left null.</summary>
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
