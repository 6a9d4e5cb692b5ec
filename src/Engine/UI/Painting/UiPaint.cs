using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A graphic's blend mode.</summary>
public enum PaintMode
{
    Normal,
    Multiplied,
    Added,
}

/// <summary>
/// Converts the graphics of all canvases into one list of parts. Sizes are in canvas units, with X right and Y down.
/// </summary>
public sealed class UiPaint
{
    private const float EdgePadding = 2;
    private static readonly (float X, float Y)[] OutlineOffsets = Enumerable
        .Range(0, 8)
        .Select(i => (MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4)))
        .ToArray();

    private readonly List<UiPart> _parts = [];
    private readonly List<UiRun> _runs = [];
    private UiPart _state;
    private (Vector4 Mask, Vector4 MaskMore)? _hole;
    private float _alpha;
    private float _pixelsPerUnit;
    private Matrix4x4 _canvasToWorld;
    private bool _isOnScreen;
    private Texture? _texture;
    private int _runStart;

    public PaintMode Mode { get; set; }

    internal IconAtlas Icons { get; } = new();

    internal ReadOnlySpan<UiPart> Parts => CollectionsMarshal.AsSpan(_parts);

    internal IReadOnlyList<UiRun> Runs => _runs;

    /// <summary>
    /// The color of the topmost box that covers the whole screen, as a finished fade does; otherwise null. The parts
    /// then include neither that box nor anything below it.
    /// </summary>
    internal Color? Cover { get; private set; }

    /// <summary>
    /// Draws a rounded box with a vertical gradient, a border and a top highlight, optionally filled up to a width or
    /// striped.
    /// </summary>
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
        part.Quad = new Vector4(-EdgePadding, -EdgePadding, box.Width + 2 * EdgePadding, box.Height + 2 * EdgePadding);
        part.Shape = new Vector4(box.Width, box.Height, Radius(box, radius), edgeWidth);
        part.More = new Vector4(shine, 0, filled, stripe);
        (part.Top, part.Face, part.Edge) = (top.ToVector(), face.ToVector(), edge.ToVector());
        if (_isOnScreen && part.Covers(Screen.Size / Canvas.Scale))
            StartOver(cover: face);
        else
            _parts.Add(part);
    }

    public void Box(Rect box, float radius, Color color) => Box(box, radius, color, color);

    /// <summary>
    /// Draws the frame behind the focused control: white for dark backgrounds, with a dark border for light ones.
    /// </summary>
    public void FocusFrame(Rect box, float radius) =>
        Box(box.Inset(-7), radius + 7, Color.White, Color.White, UiColors.Ink, 3);

    public void Shadow(Rect box, float radius, float blur, Color color)
    {
        var part = Begin(UiKind.Shadow, box.Min);
        var margin = blur + EdgePadding;
        part.Quad = new Vector4(-margin, -margin, box.Width + 2 * margin, box.Height + 2 * margin);
        part.Shape = new Vector4(box.Width, box.Height, Radius(box, radius), 0);
        part.More.Y = blur;
        part.Face = color.ToVector();
        _parts.Add(part);
    }

    /// <summary>Draws an arc, in degrees clockwise from the top; a fading arc is brightest at the center.</summary>
    public void Arc(
        Vector2 center,
        float radius,
        float width,
        float from,
        float to,
        Color color,
        bool round = false,
        bool fading = false
    )
    {
        var part = Begin(UiKind.Arc, center);
        var extent = radius + width / 2 + EdgePadding;
        part.Quad = new Vector4(-extent, -extent, 2 * extent, 2 * extent);
        part.Shape = new Vector4(radius, width, from, to);
        part.More = new Vector4(round ? 1 : 0, fading ? 1 : 0, 0, 0);
        part.Top = color.ToVector();
        _parts.Add(part);
    }

    /// <summary>
    /// Draws a line of text that starts at x, with its capitals centered on y. Returns the x at which it ends.
    /// </summary>
    public float Text(ReadOnlySpan<char> text, Vector2 position, float size, Color color, float bold = 0)
    {
        var scale = size / UiFont.LineHeight;
        var x = position.X;
        var top = position.Y - size * UiFont.CapitalMiddle;
        foreach (var character in text)
        {
            var glyph = UiFont.Glyph(character);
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

    /// <summary>Draws text with a dark outline and drop edge, readable on any background.</summary>
    public float BlockText(ReadOnlySpan<char> text, Vector2 position, float size, Color face, Color lip)
    {
        var rim = Math.Max(1, size * 0.03f);
        for (var depth = Math.Max(2, MathF.Round(size * 0.07f)); depth >= 0; depth -= rim)
            foreach (var (x, y) in OutlineOffsets)
                Text(text, position + new Vector2(x * rim, y * rim + depth), size, lip, 0.2f);
        return Text(text, position, size, face, 0.03f);
    }

    public void Icon(Icon icon, Vector2 center, float size, Color tint)
    {
        var uv = Icons.PositionOf(icon, (int)MathF.Round(size * _pixelsPerUnit));
        var part = Begin(UiKind.Icon, center);
        part.Quad = new Vector4(-size / 2, -size / 2, size, size);
        part.Shape = new Vector4(uv.X, uv.Y, uv.Width, uv.Height);
        part.Top = tint.ToVector();
        _parts.Add(part);
    }

    /// <summary>Draws a texture, or the normalized region of it given by <paramref name="source"/>.</summary>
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

    /// <summary>Multiplies everything drawn so far by a color; white has no effect.</summary>
    public void Multiply(Rect box, Color color)
    {
        EndRun();
        var part = Begin(UiKind.Box, box.Min);
        part.Quad = new Vector4(0, 0, box.Width, box.Height);
        part.Shape = new Vector4(box.Width, box.Height, 0, 0);
        part.More.Z = -1;
        part.Top = part.Face = Color.Lerp(Color.White, color, _alpha * color.A).WithAlpha(1).ToVector();
        part.Origin.W = 1;
        _parts.Add(part);
        EndRun(multiplies: true);
    }

    /// <summary>Marks a rounded box that later graphics of the canvas can leave out; it replaces the previous hole.</summary>
    public void SetHole(Rect box, float radius)
    {
        var center = Begin(UiKind.Box, box.Center).Origin;
        var scale = new Vector2(_state.Axes.X, _state.Axes.Y).Length();
        var half = box.Size / 2 * scale;
        _hole = (new Vector4(center.X, center.Y, half.X, half.Y), new Vector4(Radius(box, radius) * scale, -1, 0, 0));
    }

    /// <summary>Masks the rest of the current graphic by the hole, if there is one, instead of the masks above it.</summary>
    public void AvoidHole() => (_state.Mask, _state.MaskMore) = _hole ?? (_state.Mask, _state.MaskMore);

    /// <summary>Rebuilds the parts of all canvases.</summary>
    internal void PaintAll()
    {
        var clearCount = Icons.ClearCount;
        PaintCanvases();
        // The icons painted before the atlas was cleared have lost their place in it.
        if (Icons.ClearCount != clearCount)
            PaintCanvases();
    }

    private void PaintCanvases()
    {
        StartOver(cover: null);
        for (var i = Canvas.LowestShown; i < Canvas.All.Count; i++)
        {
            var canvas = Canvas.All[i];
            if (canvas.IsSeenFromBehind)
                continue;
            _isOnScreen = canvas.IsOnScreen;
            _pixelsPerUnit = _isOnScreen ? Canvas.Scale : 1;
            _canvasToWorld = canvas.Transform.ToWorld;
            (_state, _hole) = (default, null);
            Paint(canvas.RectTransform, Matrix3x2.Identity, 1);
            EndRun();
        }
    }

    private void StartOver(Color? cover)
    {
        _parts.Clear();
        _runs.Clear();
        (_runStart, Cover) = (0, cover);
    }

    private void Paint(RectTransform rectTransform, in Matrix3x2 toCanvas, float alpha)
    {
        var mask = (_state.Mask, _state.MaskMore);
        Mask? clipMask = null;
        foreach (var component in rectTransform.SceneObject.ComponentList)
            if (component is CanvasGroup { Enabled: true } group)
                alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        if (alpha <= 0)
            return;
        foreach (var component in rectTransform.SceneObject.ComponentList)
            if (component is Graphic { Enabled: true } graphic)
                Paint(graphic, rectTransform, toCanvas, alpha);
            else if (component is Mask { Enabled: true } ownMask)
                clipMask = ownMask;
        if (clipMask is not null)
            ApplyMask(clipMask, rectTransform, toCanvas);
        foreach (var child in rectTransform.Children)
            if (child is RectTransform childRect && childRect.SceneObject.ActiveSelf)
                Paint(childRect, LocalMatrix(childRect) * toCanvas, alpha);
        (_state.Mask, _state.MaskMore) = mask;
    }

    private void Paint(Graphic graphic, RectTransform rectTransform, in Matrix3x2 toCanvas, float alpha)
    {
        var rect = rectTransform.Rect;
        var corner = Vector2.Transform(new Vector2(rect.X, rect.YMax), toCanvas);
        _state.Axes = new Vector4(toCanvas.M11, toCanvas.M12, -toCanvas.M21, -toCanvas.M22);
        _state.Origin = new Vector4(corner, 0, alpha);
        _alpha = alpha;
        Mode = PaintMode.Normal;
        var mask = (_state.Mask, _state.MaskMore);
        if (graphic.InvertsMask)
            _state.MaskMore.Y = -_state.MaskMore.Y;
        try
        {
            graphic.Paint(this, rect.Size);
        }
        catch (Exception error)
        {
            Log.Error(error, graphic);
            graphic.Enabled = false;
        }
        (_state.Mask, _state.MaskMore) = mask;
    }

    private void ApplyMask(Mask mask, RectTransform rectTransform, in Matrix3x2 toCanvas)
    {
        var rect = rectTransform.Rect.Inset(mask.Inset);
        var center = Vector2.Transform(rect.Center, toCanvas);
        var scale = new Vector2(toCanvas.M11, toCanvas.M12).Length();
        var half = rect.Size / 2 * scale;
        var radius = mask.Radius * scale;
        if (!mask.CutsOut && _state.MaskMore.Y > 0)
        {
            // The intersection of two masks is approximated by a box; it stays rounded only if this mask is entirely
            // inside the other.
            var outer = (
                Center: new Vector2(_state.Mask.X, _state.Mask.Y),
                Half: new Vector2(_state.Mask.Z, _state.Mask.W)
            );
            var low = Vector2.Max(center - half, outer.Center - outer.Half);
            var high = Vector2.Max(low, Vector2.Min(center + half, outer.Center + outer.Half));
            if (low != center - half || high != center + half)
                (center, half, radius) = ((low + high) / 2, (high - low) / 2, 0);
        }
        _state.Mask = new Vector4(center, half.X, half.Y);
        _state.MaskMore = new Vector4(radius, mask.CutsOut ? -1 : 1, 0, 0);
    }

    /// <summary>The 2D matrix from a rect's local space to its parent's.</summary>
    private static Matrix3x2 LocalMatrix(Transform rectTransform)
    {
        var (position, rotation, scale) = (
            rectTransform.LocalPosition,
            rectTransform.LocalRotation,
            rectTransform.LocalScale
        );
        var angle = 2 * MathF.Atan2(rotation.Z, rotation.W);
        return Matrix3x2.CreateScale(scale.X, scale.Y)
            * Matrix3x2.CreateRotation(angle)
            * Matrix3x2.CreateTranslation(position.X, position.Y);
    }

    private static float Radius(Rect box, float radius) => Math.Min(radius, Math.Min(box.Width, box.Height) / 2);

    private UiPart Begin(UiKind kind, Vector2 position)
    {
        var part = _state;
        part.Origin.X += part.Axes.X * position.X + part.Axes.Z * position.Y;
        part.Origin.Y += part.Axes.Y * position.X + part.Axes.W * position.Y;
        part.Origin.Z = (float)kind;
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
