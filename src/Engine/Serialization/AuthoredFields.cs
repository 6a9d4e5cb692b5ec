using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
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

    /// <summary>Measures how far each field lies from the object's first one, with code made for the type: reflection doesn't tell.</summary>
    private static nint[] Offsets(Type type, FieldInfo[] fields)
    {
        var offsets = new nint[fields.Length];
        if (fields.Length == 0)
            return offsets;
        var body = typeof(FieldAddress).GetNestedType("Body", BindingFlags.NonPublic)!.GetField("First")!;
        var method = new DynamicMethod(
            "Offsets",
            null,
            [typeof(object), typeof(nint[])],
            typeof(FieldAddress).Module,
            true
        );
        var code = method.GetILGenerator();
        for (var i = 0; i < fields.Length; i++)
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldc_I4, i);
            code.Emit(OpCodes.Ldarg_0);
            if (type.IsValueType)
                code.Emit(OpCodes.Unbox, type);
            code.Emit(OpCodes.Ldflda, fields[i]);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldflda, body);
            code.Emit(OpCodes.Sub);
            code.Emit(OpCodes.Stelem_I);
        }
        code.Emit(OpCodes.Ret);
        method.CreateDelegate<Action<object, nint[]>>()(RuntimeHelpers.GetUninitializedObject(type), offsets);
        return offsets;
    }
}
