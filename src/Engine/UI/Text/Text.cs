namespace Engine;

public enum TextAlign
{
    Middle,
    Left,
    Right,
}

/// <summary>Draws text on a canvas. Rich text tags: b, color=#RRGGBB, size=factor.</summary>
public sealed class Text : Graphic
{
    /// <summary>What it shows, unless code sets it.</summary>
    [Serialized]
    private string _text = "";

    /// <summary>The font size, in canvas units.</summary>
    [Serialized]
    private float _size = 27;

    [Serialized]
    private TextAlign _align;

    /// <summary>Thickens the glyphs, or thins them when negative.</summary>
    [Serialized]
    private float _bold;

    /// <summary>White text with a dark outline, readable over the level.</summary>
    [Serialized]
    private bool _block;

    [Serialized]
    private bool _wraps;

    /// <summary>Reduces the font size where a line is wider than the rect.</summary>
    [Serialized]
    private bool _shrinks;

    /// <summary>Parses rich text tags.</summary>
    [Serialized]
    private bool _rich;

    private readonly List<TextLine> _lines = [];
    private float _layoutWidth = float.NaN;

    public Text() => Color = UiColors.Ink;

    public string Value
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value ?? "";
            _layoutWidth = float.NaN;
        }
    }

    public float Size
    {
        get => _size;
        set
        {
            _size = value;
            _layoutWidth = float.NaN;
        }
    }

    public float Bold
    {
        get => _bold;
        set => _bold = value;
    }

    /// <summary>The size of the laid-out text.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            LayOut();
            var width = 0f;
            foreach (var line in _lines)
                width = Math.Max(width, line.Width);
            return new Vector2(width, _lines.Count * LineStep);
        }
    }

    private float LineStep => _size * 1.22f;

    protected internal override void Paint(UiPaint paint, Vector2 size)
    {
        LayOut();
        var y = (size.Y - (_lines.Count - 1) * LineStep) / 2;
        foreach (var line in _lines)
        {
            var scale = _shrinks && line.Width > size.X ? size.X / line.Width : 1;
            var width = line.Width * scale;
            var x = _align switch
            {
                TextAlign.Left => 0,
                TextAlign.Right => size.X - width,
                _ => (size.X - width) / 2,
            };
            foreach (var piece in line.Pieces)
                x = Paint(paint, piece, new Vector2(x, y), scale);
            y += LineStep;
        }
    }

    /// <summary>Returns the x at which the piece ends.</summary>
    private float Paint(UiPaint paint, in TextPiece piece, Vector2 position, float scale)
    {
        var height = _size * piece.Scale * scale;
        return _block
            ? paint.BlockText(piece.Text, position, height, piece.Color ?? Color.White, UiColors.Ink)
            : paint.Text(piece.Text, position, height, piece.Color ?? Color, _bold + (piece.IsBold ? 0.08f : 0));
    }

    private void LayOut()
    {
        var width = _wraps ? RectTransform.Size.X : float.PositiveInfinity;
        if (width == _layoutWidth)
            return;
        _layoutWidth = width;
        TextLine.Break(_rich ? TextPiece.Read(_text) : [new TextPiece(_text)], _size, width, _lines);
    }
}
