/*
 * Turns tagged text into a flat list of styled runs. Read keeps a stack of styles whose top
 * applies to the text being scanned, and ParseTag derives each new style from that top, so nested
 * tags combine. Text between tags is emitted under the style in force before the tag changes it.
 */
using System.Globalization;

namespace Engine;

/// <summary>A run of text in one style.</summary>
internal readonly record struct TextPiece(string Text, Color? Color = null, float Scale = 1, bool IsBold = false)
{
    /// <summary>Parses rich text; unknown tags are kept as literal text.</summary>
    public static List<TextPiece> Read(string text)
    {
        var pieces = new List<TextPiece>();
        var styles = new Stack<TextPiece>();
        // The base style is never popped, because closing tags need a count above 1, so Peek
        // always succeeds.
        styles.Push(new TextPiece(""));
        var start = 0;
        for (var tagStart = text.IndexOf('<'); tagStart >= 0; tagStart = text.IndexOf('<', tagStart + 1))
        {
            var end = text.IndexOf('>', tagStart);
            if (end < 0)
                break;
            var tag = text[(tagStart + 1)..end];
            var style = ParseTag(tag, styles.Peek());
            // Skipping leaves start where it is, so the rejected tag joins the next run as literal
            // text.
            if (style is null && !(tag is "/b" or "/color" or "/size" && styles.Count > 1))
                continue;
            if (tagStart > start)
                pieces.Add(styles.Peek() with { Text = text[start..tagStart] });
            if (style is { } opened)
                styles.Push(opened);
            else
                styles.Pop();
            start = end + 1;
        }
        if (start < text.Length)
            pieces.Add(styles.Peek() with { Text = text[start..] });
        return pieces;
    }

    private static TextPiece? ParseTag(string tag, TextPiece current)
    {
        if (tag == "b")
            return current with { IsBold = true };
        if (tag.StartsWith("color=", StringComparison.Ordinal) && Engine.Color.TryParse(tag[6..], out var color))
            return current with { Color = color };
        // The factor replaces the enclosing one: size=2 inside size=3 gives 2, not 6.
        if (
            tag.StartsWith("size=", StringComparison.Ordinal)
            && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out var scale)
        )
            return current with { Scale = scale };
        return null;
    }
}
