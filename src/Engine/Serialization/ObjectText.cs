using System.IO;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>Converts any value to and from JSON. Engine objects are stored as indices into a separate list.</summary>
public static class ObjectText
{
    /// <summary>
    /// Serializes a value that <see cref="Read"/> will read as the given type; engine objects are added to the list.
    /// </summary>
    public static string Write(object? value, Type type, List<EngineObject> objects)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream))
            new ValueWriter(writer, objects).Write(value, type);
        return Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);
    }

    /// <summary>
    /// Deserializes a value; throws <see cref="FormatException"/> if the text is invalid for the type.
    /// </summary>
    public static object? Read(string text, Type type, IReadOnlyList<EngineObject> objects)
    {
        try
        {
            return new Reader(objects).Read(TextNode.Parse(Encoding.UTF8.GetBytes(text)), type);
        }
        catch (Exception error) when (error is ContentException or JsonException or InvalidCastException)
        {
            throw new FormatException($"The text is not a valid {TypeNames.Of(type)}: {error.Message}", error);
        }
    }

    private sealed class Reader(IReadOnlyList<EngineObject> objects) : ValueReader
    {
        protected override object? ReadReference(TextNode node, Type type)
        {
            if (
                !int.TryParse(node[ValueWriter.Object]?.Text, out var index)
                || index < 0
                || index >= objects.Count
                || !type.IsInstanceOfType(objects[index])
            )
                throw new ContentException(node, $"refers to no {TypeNames.Of(type)}");
            return objects[index];
        }

        protected override object? ReadOpen(TextNode node, Type type, object? current)
        {
            if (node.Items is [{ Name: ValueWriter.Object }])
                return ReadReference(node, type);
            if (node.Items is not [{ Name: "type" } typeNode, ..])
                throw new ContentException(node, "names no type");
            var concrete = NamedType(typeNode, type);
            // The text must not be able to create arbitrary objects: only the declared type's subtypes, or plain
            // values.
            if (type == typeof(object) && !concrete.IsValueType && concrete != typeof(string))
                throw new ContentException(node, $"{typeNode.Text} is not allowed here");
            return ValueWriter.HasFields(concrete)
                ? ReadRecord(node, concrete, current)
                : Read(node[ValueWriter.Value] ?? throw new ContentException(node, "has no value"), concrete);
        }

        protected override void Report(ContentException error) => throw error;
    }
}
