/*
 * Paints the canvases into a list of parts and draws these as instanced quads. `Prepare` has to
 * run first, since `Draw` only reads the parts, runs and icons that `_paint` holds. `Draw` sends
 * all parts to one buffer, then draws each run as a range of it with its own matrix, texture and
 * blend mode.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws all canvases, with one draw call per run of parts that share a texture and blend mode.</summary>
internal sealed unsafe class UiRenderer
{
    private const int FontSlot = 11;
    private const int IconSlot = 12;
    private const int TextureSlot = 13;
    /// <summary>
    /// A part reaches the shader as ten attributes of four floats, 16 bytes each, so the fields of
    /// `UiPart` have to keep to that layout.
    /// </summary>
    private const int Rows = 10;
    private static readonly int PartSize = sizeof(UiPart);

    private readonly UiPaint _paint = new();
    private readonly ShaderProgram _shader = new("ui.vert", "ui.frag");
    private readonly Textures _textures = new();
    private readonly VertexList<UiPart> _instances = new();
    private readonly uint _vertexArray = Rlgl.LoadVertexArray();
    private readonly uint _font;
    private readonly uint _icons;

    public UiRenderer()
    {
        fixed (byte* atlas = UiFont.Atlas)
            _font = Textures.Load(atlas, UiFont.AtlasSize, UiFont.AtlasSize, PixelFormat.UncompressedGrayscale);
        // Null pixels only reserve storage; `Upload` fills in rows as icons appear.
        _icons = Textures.Load(null, IconAtlas.Size, IconAtlas.Size, PixelFormat.UncompressedR8G8B8A8);
    }

    /// <summary>The color with which the UI covers the whole screen, if it does. The caller has to draw it.</summary>
    public Color? Cover => _paint.Cover;

    /// <summary>Lays out and paints the canvases for the next <see cref="Draw()"/>.</summary>
    public void Prepare()
    {
        Canvas.ArrangeAll();
        _paint.PaintAll();
    }

    public void Draw()
    {
        if (_paint.Parts.Length == 0)
            return;
        Upload();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        foreach (var run in _paint.Runs)
            Draw(run);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    private void Draw(in UiRun run)
    {
        // On screen, pixels map to clip space from the bottom left: at a width of 1920, x = 0
        // gives -1, 960 gives 0 and 1920 gives 1. Other runs need the main camera and are skipped
        // without one.
        Matrix4x4 view;
        if (run.IsOnScreen)
            view = Matrix4x4.Create(
                new(2f / Screen.Width, 0, 0, 0),
                new(0, 2f / Screen.Height, 0, 0),
                Vector4.Zero,
                new(-1, -1, 0, 1)
            );
        else if (Camera.Main is { } camera)
            view = camera.ViewProjection;
        else
            return;
        // The graphics library binds its own shader and vertex arrays when the blend mode changes.
        Rlgl.SetBlendMode(run.Multiplies ? BlendMode.Multiplied : BlendMode.AlphaPremultiply);
        _shader.Use();
        _shader.SetTexture("uFont", _font, FontSlot);
        _shader.SetTexture("uIcons", _icons, IconSlot);
        _shader.Set("uView", run.CanvasToWorld * view);
        // A run without a texture gets the icon atlas, so that the slot is still bound.
        _shader.SetTexture("uTexture", run.Texture is null ? _icons : _textures.Get(run.Texture), TextureSlot);
        Rlgl.EnableVertexArray(_vertexArray);
        Rlgl.EnableVertexBuffer(_instances.Buffer);
        for (uint row = 0; row < Rows; row++)
        {
            Rlgl.EnableVertexAttribute(row);
            // The offset begins at the run's first part: for a start of 3, row 2 is read from 3 *
            // PartSize + 32. The divisor of 1 then moves on by one part per instance, not per
            // vertex.
            Rlgl.SetVertexAttribute(row, 4, Rlgl.FLOAT, false, PartSize, run.Start * PartSize + (int)row * 16);
            Rlgl.SetVertexAttributeDivisor(row, 1);
        }
        // Six vertices make the two triangles of a quad. No attribute changes between them, so the
        // shader has only the vertex index to tell corners apart.
        Rlgl.DrawVertexArrayInstanced(0, 6, run.Count);
    }

    private void Upload()
    {
        _instances.Send(_paint.Parts);
        // The rows changed since the last upload, with the end excluded: (64, 96) sends 32 rows
        // from row 64. An end of 0 means none, which is what the reset below restores.
        var (from, to) = _paint.Icons.Fresh;
        if (to == 0)
            return;
        fixed (uint* rows = &_paint.Icons.Pixels[from * IconAtlas.Size])
            Rlgl.UpdateTexture(_icons, 0, from, IconAtlas.Size, to - from, PixelFormat.UncompressedR8G8B8A8, rows);
        _paint.Icons.Fresh = default;
    }
}
