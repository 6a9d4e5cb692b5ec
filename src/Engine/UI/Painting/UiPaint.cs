using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How a graphic meets what lies below it.</summary>
public enum PaintMode
{
    Normal,
    Multiplied,
    Added,
}

/// <summary>Turns the graphics of all canvases into one list of parts. Sizes are canvas units; x runs right, y down.</summary>
public sealed class UiPaint
{
    private const float Rim = 2;
    private static readonly (float X, float Y)[] Around = Enumerable
        .Range(0, 8)
        .Select(i => (MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4)))
        .ToArray();

    private readonly List<UiPart> _parts = [];
    private readonly List<UiRun> _runs = [];
    private UiPart _now;
    private (Vector4 Mask, Vector4 MaskMore)? _hole;
    private float _alpha;
    private float _pixels;
    private Matrix4x4 _canvasToWorld;
    private bool _isOnScreen;
    private Texture? _texture;
    private int _runStart;

    public PaintMode Mode { get; set; }

    internal IconAtlas Icons { get; } = new();

    internal ReadOnlySpan<UiPart> Parts => CollectionsMarshal.AsSpan(_parts);

    internal IReadOnlyList<UiRun> Runs => _runs;

    /// <summary>A rounded box: colour from top to bottom, an edge, shine along its upper rim; filled up to a width, or striped.</summary>
    public void Box(
        Rect box,
        float radius,
        Color top,
        Color face,
        Color edge = default,
        float edgeWidth = 0,
        float shine = 0,
        float filled = -1,
        float stripe = 0
    )
    {
        var part = Begin(UiKind.Box, box.Min);
        part.Quad = new Vector4(-Rim, -Rim, box.Width + 2 * Rim, box.Height + 2 * Rim);
        part.Shape = new Vector4(box.Width, box.Height, Radius(box, radius), edgeWidth);
        part.More = new Vector4(shine, 0, filled, stripe);
        (part.Top, part.Face, part.Edge) = (top.ToVector(), face.ToVector(), edge.ToVector());
        _parts.Add(part);
    }

    public void Box(Rect box, float radius, Color color) => Box(box, radius, color, color);

    /// <summary>Goes behind what has the focus: white for dark ground, with an ink edge for paper.</summary>
    public void FocusFrame(Rect box, float radius) =>
        Box(box.Inset(-7), radius + 7, Color.White, Color.White, UiColors.Ink, 3);

    public void Shadow(Rect box, float radius, float blur, Color color)
    {
        var part = Begin(UiKind.Shadow, box.Min);
        var margin = blur + Rim;
        part.Quad = new Vector4(-margin, -margin, box.Width + 2 * margin, box.Height + 2 * margin);
        part.Shape = new Vector4(box.Width, box.Height, Radius(box, radius), 0);
        part.More.Y = blur;
        part.Face = color.ToVector();
        _parts.Add(part);
    }

    /// <summary>Part of a ring, in degrees clockwise from the top; a fading one is light in the middle.</summary>
    public void Arc(
        Vector2 middle,
        float radius,
        float width,
        float from,
        float to,
        Color color,
        bool round = false,
        bool fading = false
    )
    {
        var part = Begin(UiKind.Arc, middle);
        var reach = radius + width / 2 + Rim;
        part.Quad = new Vector4(-reach, -reach, 2 * reach, 2 * reach);
        part.Shape = new Vector4(radius, width, from, to);
        part.More = new Vector4(round ? 1 : 0, fading ? 1 : 0, 0, 0);
        part.Top = color.ToVector();
        _parts.Add(part);
    }

    /// <summary>A line of text, which begins at x, with the middle of its capitals at y. Answers where it ends.</summary>
    public float Text(ReadOnlySpan<char> text, Vector2 at, float size, Color color, float bold = 0)
    {
        var scale = size / UiFont.LineHeight;
        var x = at.X;
        var top = at.Y - size * UiFont.CapitalMiddle;
        foreach (var letter in text)
        {
            var glyph = UiFont.Glyph(letter);
            if (glyph.Width > 0)
            {
                var part = Begin(UiKind.Glyph, new Vector2(x + glyph.Left * scale, top + glyph.Top * scale));
                part.Quad = new Vector4(0, 0, glyph.Width * scale, glyph.Height * scale);
                part.Shape = new Vector4(glyph.X, glyph.Y, glyph.Width, glyph.Height) / UiFont.AtlasSize;
                part.More.X = bold;
                part.Top = color.ToVector();
                _parts.Add(part);
            }
            x += glyph.Advance * scale;
        }
        return x;
    }

    /// <summary>Letters like blocks: a face on a darker lip, readable over any picture.</summary>
    public float BlockText(ReadOnlySpan<char> text, Vector2 at, float size, Color face, Color lip)
    {
        var rim = Math.Max(1, size * 0.03f);
        for (var depth = Math.Max(2, MathF.Round(size * 0.07f)); depth >= 0; depth -= rim)
            foreach (var (x, y) in Around)
                Text(text, at + new Vector2(x * rim, y * rim + depth), size, lip, 0.2f);
        return Text(text, at, size, face, 0.03f);
    }

    public void Icon(Icon icon, Vector2 middle, float size, Color tint)
    {
        var place = Icons.PositionOf(icon, (int)MathF.Round(size * _pixels));
        var part = Begin(UiKind.Icon, middle);
        part.Quad = new Vector4(-size / 2, -size / 2, size, size);
        part.Shape = new Vector4(place.X, place.Y, place.Width, place.Height);
        part.Top = tint.ToVector();
        _parts.Add(part);
    }

    /// <summary>A texture, or the part of it that <paramref name="source"/> names in shares of its size.</summary>
    public void Textured(Texture texture, Rect box, Color tint, float radius = 0, Rect? source = null)
    {
        if (_texture != texture)
        {
            EndRun();
            _texture = texture;
        }
        var from = source ?? new Rect(0, 0, 1, 1);
        var part = Begin(UiKind.Texture, box.Min);
        part.Quad = new Vector4(0, 0, box.Width, box.Height);
        part.Shape = new Vector4(from.X, from.Y, from.Width, from.Height);
        part.More.X = Radius(box, radius);
        part.Top = tint.ToVector();
        _parts.Add(part);
    }

    /// <summary>Multiplies all that has been drawn so far by a colour; white changes nothing.</summary>
    public void Multiply(Rect box, Color color)
    {
        EndRun();
        var part = Begin(UiKind.Box, box.Min);
        part.Quad = new Vector4(0, 0, box.Width, box.Height);
        part.Shape = new Vector4(box.Width, box.Height, 0, 0);
        part.More.Z = -1;
        part.Top = part.Face = Color.Lerp(Color.White, color, _alpha * color.A).WithAlpha(1).ToVector();
        part.Place.W = 1;
        _parts.Add(part);
        EndRun(multiplies: true);
    }

    /// <summary>Marks a rounded box that later graphics of the canvas can leave out; it replaces the previous hole.</summary>
    public void SetHole(Rect box, float radius)
    {
        var center = Begin(UiKind.Box, box.Center).Place;
        var scale = new Vector2(_now.Axes.X, _now.Axes.Y).Length();
        var half = box.Size / 2 * scale;
        _hole = (new Vector4(center.X, center.Y, half.X, half.Y), new Vector4(Radius(box, radius) * scale, -1, 0, 0));
    }

    /// <summary>Masks the rest of the current graphic by the hole, if there is one, in place of the masks above it.</summary>
    public void AvoidHole() => (_now.Mask, _now.MaskMore) = _hole ?? (_now.Mask, _now.MaskMore);

    /// <summary>Draws all canvases anew.</summary>
    internal void PaintAll()
    {
        _parts.Clear();
        _runs.Clear();
        _runStart = 0;
        for (var i = Canvas.LowestShown; i < Canvas.All.Count; i++)
        {
            var canvas = Canvas.All[i];
            _isOnScreen = canvas.IsOnScreen;
            _pixels = _isOnScreen ? Canvas.Scale : 1;
            _canvasToWorld = canvas.Transform.ToWorld;
            (_now, _hole) = (default, null);
            Paint(canvas.RectTransform, Matrix3x2.Identity, 1);
            EndRun();
        }
    }

    private void Paint(RectTransform area, in Matrix3x2 place, float alpha)
    {
        var mask = (_now.Mask, _now.MaskMore);
        Mask? cut = null;
        foreach (var component in area.SceneObject.ComponentList)
            if (component is CanvasGroup { Enabled: true } group)
                alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        if (alpha <= 0)
            return;
        foreach (var component in area.SceneObject.ComponentList)
            if (component is Graphic { Enabled: true } graphic)
                Paint(graphic, area, place, alpha);
            else if (component is Mask { Enabled: true } own)
                cut = own;
        if (cut is not null)
            Cut(cut, area, place);
        foreach (var child in area.Children)
            if (child is RectTransform inner && inner.SceneObject.ActiveSelf)
                Paint(inner, Step(inner) * place, alpha);
        (_now.Mask, _now.MaskMore) = mask;
    }

    private void Paint(Graphic graphic, RectTransform area, in Matrix3x2 place, float alpha)
    {
        var rect = area.Rect;
        var corner = Vector2.Transform(new Vector2(rect.X, rect.YMax), place);
        _now.Axes = new Vector4(place.M11, place.M12, -place.M21, -place.M22);
        _now.Place = new Vector4(corner, 0, alpha);
        _alpha = alpha;
        Mode = PaintMode.Normal;
        var mask = (_now.Mask, _now.MaskMore);
        if (graphic.InvertsMask)
            _now.MaskMore.Y = -_now.MaskMore.Y;
        try
        {
            graphic.Paint(this, rect.Size);
        }
        catch (Exception error)
        {
            Log.Error(error, graphic);
            graphic.Enabled = false;
        }
        (_now.Mask, _now.MaskMore) = mask;
    }

    private void Cut(Mask mask, RectTransform area, in Matrix3x2 place)
    {
        var rect = area.Rect.Inset(mask.Inset);
        var middle = Vector2.Transform(rect.Center, place);
        var scale = new Vector2(place.M11, place.M12).Length();
        var half = rect.Size / 2 * scale;
        var radius = mask.Radius * scale;
        if (!mask.CutsOut && _now.MaskMore.Y > 0)
        {
            // What two masks leave is taken as a box; it is round only where one lies whole inside the other.
            var outer = (Middle: new Vector2(_now.Mask.X, _now.Mask.Y), Half: new Vector2(_now.Mask.Z, _now.Mask.W));
            var low = Vector2.Max(middle - half, outer.Middle - outer.Half);
            var high = Vector2.Max(low, Vector2.Min(middle + half, outer.Middle + outer.Half));
            if (low != middle - half || high != middle + half)
                (middle, half, radius) = ((low + high) / 2, (high - low) / 2, 0);
        }
        _now.Mask = new Vector4(middle, half.X, half.Y);
        _now.MaskMore = new Vector4(radius, mask.CutsOut ? -1 : 1, 0, 0);
    }

    /// <summary>From an area's own plane to its parent's.</summary>
    private static Matrix3x2 Step(Transform area)
    {
        var (position, rotation, scale) = (area.LocalPosition, area.LocalRotation, area.LocalScale);
        var angle = 2 * MathF.Atan2(rotation.Z, rotation.W);
        return Matrix3x2.CreateScale(scale.X, scale.Y)
            * Matrix3x2.CreateRotation(angle)
            * Matrix3x2.CreateTranslation(position.X, position.Y);
    }

    private static float Radius(Rect box, float radius) => Math.Min(radius, Math.Min(box.Width, box.Height) / 2);

    private UiPart Begin(UiKind kind, Vector2 at)
    {
        var part = _now;
        part.Place.X += part.Axes.X * at.X + part.Axes.Z * at.Y;
        part.Place.Y += part.Axes.Y * at.X + part.Axes.W * at.Y;
        part.Place.Z = (float)kind;
        part.MaskMore.Z = Mode == PaintMode.Added ? 1 : 0;
        return part;
    }

    private void EndRun(bool multiplies = false)
    {
        if (_parts.Count > _runStart)
            _runs.Add(
                new UiRun(_runStart, _parts.Count - _runStart, _canvasToWorld, _isOnScreen, _texture, multiplies)
            );
        _runStart = _parts.Count;
        _texture = null;
    }
}
