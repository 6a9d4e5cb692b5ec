namespace Engine;

/// <summary>One line of laid-out text.</summary>
internal sealed class TextLine
{
    public List<TextPiece> Pieces { get; } = [];

    public float Width { get; private set; }

    /// <summary>Breaks at newlines, and between words where a line would exceed the width.</summary>
    public static void Break(List<TextPiece> pieces, float size, float width, List<TextLine> lines)
    {
        lines.Clear();
        lines.Add(new TextLine());
        foreach (var piece in pieces)
        {
            var rows = piece.Text.Split('\n');
            for (var row = 0; row < rows.Length; row++)
            {
                if (row > 0)
                    lines.Add(new TextLine());
                Wrap(piece with { Text = rows[row] }, size, width, lines);
            }
        }
    }

    /// <summary>Appends text to the last line, starting new lines as needed.</summary>
    private static void Wrap(TextPiece piece, float size, float width, List<TextLine> lines)
    {
        while (piece.Text.Length > 0)
        {
            var line = lines[^1];
            var fitCount = Fit(piece.Text, piece.Scale * size, width - line.Width, line.Width > 0);
            line.Add(piece with { Text = piece.Text[..fitCount] }, size);
            if (fitCount == piece.Text.Length)
                return;
            piece = piece with { Text = piece.Text[fitCount..].TrimStart(' ') };
            lines.Add(new TextLine());
        }
    }

    private void Add(TextPiece piece, float size)
    {
        if (piece.Text.Length == 0)
            return;
        Pieces.Add(piece);
        Width += UiFont.Width(piece.Text, size * piece.Scale);
    }

    /// <summary>
    /// The number of characters that fit, up to a word boundary; a word wider than the line gets its own line.
    /// </summary>
    private static int Fit(string text, float size, float width, bool lineHasText)
    {
        if (float.IsPositiveInfinity(width) || UiFont.Width(text, size) <= width)
            return text.Length;
        var best = 0;
        for (var space = text.IndexOf(' '); space >= 0; space = text.IndexOf(' ', space + 1))
        {
            if (UiFont.Width(text.AsSpan(0, space), size) > width)
                break;
            best = space;
        }
        if (best > 0 || lineHasText)
            return best;
        var first = text.IndexOf(' ');
        return first > 0 ? first : text.Length;
    }
}
