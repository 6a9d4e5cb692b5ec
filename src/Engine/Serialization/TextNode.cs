using System.Text.Json;

namespace Engine;

internal enum TextKind : byte
{
    Null,
    Bool,
    Number,
    Text,
    List,
    Map,
}

/// <summary>A piece of JSON text that knows its name and its line.</summary>
internal sealed class TextNode(TextKind kind, string name, int line)
{
    private static readonly JsonReaderOptions Options = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        MaxDepth = 256,
    };

    public TextKind Kind => kind;

    /// <summary>What it is called in the map around it; items of a list bear the list's name.</summary>
    public string Name => name;

    public int Line => line;

    /// <summary>The value of texts, numbers and bools as written.</summary>
    public string Text { get; private set; } = "";

    public List<TextNode> Items { get; } = kind >= TextKind.List ? [] : Nothing;

    private static List<TextNode> Nothing { get; } = [];

    public TextNode? this[string member] => kind == TextKind.Map ? Items.Find(item => item.Name == member) : null;

    /// <summary>Reads a whole text; throws <see cref="JsonException"/> where it is broken.</summary>
    public static TextNode Parse(ReadOnlySpan<byte> text)
    {
        if (text.StartsWith("\uFEFF"u8))
            text = text[3..];
        var reader = new Utf8JsonReader(text, Options);
        reader.Read();
        var lines = new LineCounter(text);
        try
        {
            var root = Parse(ref reader, ref lines, "");
            reader.Read();
            return root;
        }
        catch (InvalidOperationException error)
        {
            // The reader finds invalid UTF-8 and lone surrogates only when it decodes a string.
            throw new JsonException(error.Message, null, lines.At(reader.TokenStartIndex) - 1, null, error);
        }
    }

    /// <summary>A text that stands at the place of another node.</summary>
    public static TextNode Word(string text, TextNode place) =>
        new(TextKind.Text, place.Name, place.Line) { Text = text };

    private static TextNode Parse(ref Utf8JsonReader reader, ref LineCounter lines, string name)
    {
        var node = new TextNode(KindOf(reader.TokenType), name, lines.At(reader.TokenStartIndex));
        switch (node.Kind)
        {
            case TextKind.Map:
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var member = reader.GetString()!;
                    reader.Read();
                    node.Items.Add(Parse(ref reader, ref lines, member));
                }
                break;
            case TextKind.List:
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    node.Items.Add(Parse(ref reader, ref lines, name));
                break;
            case TextKind.Text:
                node.Text = reader.GetString()!;
                break;
            case TextKind.Number or TextKind.Bool:
                node.Text = System.Text.Encoding.ASCII.GetString(reader.ValueSpan);
                break;
        }
        return node;
    }

    private static TextKind KindOf(JsonTokenType token) =>
        token switch
        {
            JsonTokenType.StartObject => TextKind.Map,
            JsonTokenType.StartArray => TextKind.List,
            JsonTokenType.String => TextKind.Text,
            JsonTokenType.Number => TextKind.Number,
            JsonTokenType.True or JsonTokenType.False => TextKind.Bool,
            _ => TextKind.Null,
        };

    /// <summary>Tells lines of places that only move forward.</summary>
    private ref struct LineCounter(ReadOnlySpan<byte> text)
    {
        private readonly ReadOnlySpan<byte> _text = text;
        private int _place;
        private int _line = 1;

        public int At(long place)
        {
            _line += _text[_place..(int)place].Count((byte)'\n');
            _place = (int)place;
            return _line;
        }
    }
}
