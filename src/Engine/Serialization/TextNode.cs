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

/// <summary>A JSON node with its name and line number.</summary>
internal sealed class TextNode(TextKind kind, string name, int line)
{
    private static readonly JsonReaderOptions Options = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        MaxDepth = 256,
    };

    public TextKind Kind => kind;

    /// <summary>Its key in the enclosing map; list items have the list's name.</summary>
    public string Name => name;

    public int Line => line;

    /// <summary>The raw value of a string, number or bool.</summary>
    public string Text { get; private set; } = "";

    public List<TextNode> Items { get; } = kind >= TextKind.List ? [] : NoItems;

    private static List<TextNode> NoItems { get; } = [];

    public TextNode? this[string member] => kind == TextKind.Map ? Items.Find(item => item.Name == member) : null;

    /// <summary>The node at a dotted path of members; null if there is none.</summary>
    public TextNode? At(string path)
    {
        TextNode? node = this;
        foreach (var member in path.Split('.'))
            node = node?[member];
        return node;
    }

    /// <summary>The first match among this node and everything inside it; null if there is none.</summary>
    public TextNode? Find(Predicate<TextNode> match)
    {
        if (match(this))
            return this;
        foreach (var item in Items)
            if (item.Find(match) is { } found)
                return found;
        return null;
    }

    /// <summary>Parses a whole document; throws <see cref="JsonException"/> if it is malformed.</summary>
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

    /// <summary>Creates a string node with the name and line of another node.</summary>
    public static TextNode Word(string text, TextNode source) =>
        new(TextKind.Text, source.Name, source.Line) { Text = text };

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

    /// <summary>Converts increasing byte offsets to line numbers.</summary>
    private ref struct LineCounter(ReadOnlySpan<byte> text)
    {
        private readonly ReadOnlySpan<byte> _text = text;
        private int _offset;
        private int _line = 1;

        public int At(long offset)
        {
            _line += _text[_offset..(int)offset].Count((byte)'\n');
            _offset = (int)offset;
            return _line;
        }
    }
}
