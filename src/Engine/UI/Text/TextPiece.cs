using System.Globalization;

namespace Engine;

/// <summary>Letters of one look.</summary>
internal readonly record struct TextPiece(string Text, Color? Color = null, float Scale = 1, bool IsBold = false)
{
    /// <summary>Reads rich text; what is no known tag stays as it is written.</summary>
    public static List<TextPiece> Read(string text)
    {
        var pieces = new List<TextPiece>();
        var looks = new Stack<TextPiece>();
        looks.Push(new TextPiece(""));
        var start = 0;
        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            var end = text.IndexOf('>', at);
            if (end < 0)
                break;
            var tag = text[(at + 1)..end];
            var look = Look(tag, looks.Peek());
            if (look is null && !(tag is "/b" or "/color" or "/size" && looks.Count > 1))
                continue;
            if (at > start)
                pieces.Add(looks.Peek() with { Text = text[start..at] });
            if (look is { } opened)
                looks.Push(opened);
            else
                looks.Pop();
            start = end + 1;
        }
        if (start < text.Length)
            pieces.Add(looks.Peek() with { Text = text[start..] });
        return pieces;
    }

    private static TextPiece? Look(string tag, TextPiece around)
    {
        if (tag == "b")
            return around with { IsBold = true };
        if (tag.StartsWith("color=", StringComparison.Ordinal) && Engine.Color.TryParse(tag[6..], out var color))
            return around with { Color = color };
        if (
            tag.StartsWith("size=", StringComparison.Ordinal)
            && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out var scale)
        )
            return around with { Scale = scale };
        return null;
    }
}
