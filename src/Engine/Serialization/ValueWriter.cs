/*
 * Turns a value into JSON by recursion: Write picks a form from the declared type and the value,
 * and WriteContent and WriteFields call Write again for items and fields. Engine objects are not
 * nested but written as indexes into the list passed in, which grows as new ones are met, so the
 * indexes mean something only together with that list. A type name is added where the declared
 * type leaves the value's type open.
 */
using System.Collections;
using System.Text.Json;

namespace Engine;

/// <summary>Writes values by their authored fields, so that a <see cref="ValueReader"/> can read them.</summary>
internal sealed class ValueWriter(Utf8JsonWriter writer, List<EngineObject> objects)
{
    public const string Object = "object";
    public const string Value = "value";
    private const int MaxDepth = 200;

    public void Write(object? value, Type type)
    {
        // A boxed int? is a boxed int, so the declared type is unwrapped to match.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // The order matters: null and whatever else is not alive end here, so later branches can
        // rely on a value. A field declared as a base class but holding a derived one needs the
        // type name; value types skip that comparison.
        if (!EngineObject.Alive(value) || value is Delegate)
            writer.WriteNullValue();
        else if (Scalars.Include(type))
            WriteScalar(value);
        else if (value is EngineObject reference)
            WriteReference(reference);
        else if (Shape.Of(type) is OpenShape || !type.IsValueType && value.GetType() != type)
            WriteNamed(value, value.GetType());
        else
            WriteContent(value, Shape.Of(type));
    }

    /// <summary>Whether such values are written field by field.</summary>
    public static bool HasFields(Type type) => !Scalars.Include(type) && Shape.Of(type) is not (ItemsShape or MapShape);

    /// <summary>Writes a value with its type name, for when the declared type doesn't determine it.</summary>
    private void WriteNamed(object value, Type type)
    {
        // Scalars, lists and maps have no field list to hold a "type" entry, so they are wrapped,
        // as in {"type": ..., "value": 5}. Write then gets the runtime type, so the mismatch test
        // that led here no longer applies.
        if (HasFields(type))
        {
            WriteFields(value, TypeNames.Of(type));
            return;
        }
        writer.WriteStartObject();
        writer.WriteString("type", TypeNames.Of(type));
        writer.WritePropertyName(Value);
        Write(value, type);
        writer.WriteEndObject();
    }

    private void WriteContent(object value, Shape shape)
    {
        switch (shape)
        {
            case ItemsShape items:
                writer.WriteStartArray();
                foreach (var item in (IEnumerable)value)
                    Write(item, items.Item.Type);
                writer.WriteEndArray();
                break;
            case MapShape map:
                // Entries are pairs in an array, not properties of an object, so keys need not be
                // strings: 1 mapped to 2 gives [[1,2]].
                writer.WriteStartArray();
                foreach (var (key, item) in map.Entries(value))
                {
                    writer.WriteStartArray();
                    Write(key, map.Key.Type);
                    Write(item, map.Value.Type);
                    writer.WriteEndArray();
                }
                writer.WriteEndArray();
                break;
            default:
                WriteFields(value);
                break;
        }
    }

    private void WriteFields(object value, string? type = null)
    {
        // A cycle would otherwise recurse until the stack overflows, so nesting beyond MaxDepth
        // counts as one. Engine objects can't cause it, being written as indexes. BeforeStore runs
        // before the fields are read, so its changes are written too.
        if (writer.CurrentDepth > MaxDepth)
            throw new InvalidOperationException($"{value.GetType().Name} has a reference cycle and can't be written");
        (value as IStoreNotice)?.BeforeStore();
        writer.WriteStartObject();
        if (type is not null)
            writer.WriteString("type", type);
        foreach (var field in AuthoredFields.Of(value.GetType()).All)
        {
            writer.WritePropertyName(field.Name);
            Write(field.Get(value), field.Type);
        }
        writer.WriteEndObject();
    }

    private void WriteReference(EngineObject value)
    {
        // The first object met gets index 0, and a repeated one reuses its index, which keeps
        // shared references shared.
        var index = objects.IndexOf(value);
        if (index < 0)
        {
            index = objects.Count;
            objects.Add(value);
        }
        writer.WriteStartObject();
        writer.WriteNumber(Object, index);
        writer.WriteEndObject();
    }

    private void WriteScalar(object value)
    {
        var text = Scalars.Format(value);
        // NaN and infinities have no JSON literal and become strings, as do chars and
        // non-primitives such as enums. Integers and finite floats are written raw, exactly as
        // Scalars formats them.
        if (value is bool flag)
            writer.WriteBooleanValue(flag);
        else if (
            value is float or double && !double.IsFinite(Convert.ToDouble(value, null))
            || !value.GetType().IsPrimitive
            || value is char
        )
            writer.WriteStringValue(text);
        else
            writer.WriteRawValue(text);
    }
}
