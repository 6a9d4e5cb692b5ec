/*
 * Drives one window frame from start to finish: the UI prepares, camera views with their own
 * textures are refreshed, the scene or the UI's cover color is drawn, then the UI, and a pending
 * screenshot is saved before the buffers swap. At render scale 1 without smoothing the scene goes
 * straight to the window; otherwise it goes through an offscreen buffer that a fullscreen shader
 * stretches over the window. The steps share OpenGL state, so the bound framebuffer, viewport and
 * clear color that one leaves behind affect the next.
 */
using System.IO;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Renders a whole frame: the scene at its render scale, optionally antialiased, then the UI.</summary>
internal sealed partial class FrameRenderer(UiRenderer? ui = null)
{
    private readonly SceneRenderer _scene = new();
    /// <summary>
    /// Holds no buffers, but a core profile context refuses to draw without a bound vertex array.
    /// </summary>
    private readonly uint _emptyVertexArray = Rlgl.LoadVertexArray();
    /// <summary>
    /// Matches CameraView.All by index and never shrinks. A view that moves to another index takes
    /// over the buffer there.
    /// </summary>
    private readonly List<RenderTexture2D> _viewBuffers = [];
    private ShaderProgram? _smoothing;
    private ShaderProgram? _vignette;
    private RenderTexture2D _buffer;

    /// <summary>Whether the UI covered the whole scene in the last frame.</summary>
    public bool IsCovered => ui?.Cover is not null;

    /// <summary>
    /// Set by a write that fails, and not reset by a later success.
    /// </summary>
    public bool HasFailedScreenshot { get; private set; }

    /// <summary>Returns whether it drew the frame.</summary>
    /// <param name="skipIfCovered">Leaves the window as it is while the UI covers the scene.</param>
    public bool Draw(bool skipIfCovered = false)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        ui?.Prepare();
        // A pending screenshot forces a full frame, because Save reads back what was just drawn.
        if (skipIfCovered && IsCovered && Screen.PendingScreenshot is null)
        {
            // Finishing a frame would do this.
            Raylib.PollInputEvents();
            return false;
        }
        Raylib.BeginDrawing();
        // Flushes what raylib has batched so far, so that it doesn't land on top of the direct
        // OpenGL calls below.
        Rlgl.DrawRenderBatchActive();
        DrawViews();
        if (ui?.Cover is { } color)
            Clear(color);
        else
            DrawScene(width, height);
        ui?.Draw();
        // Without this flush, batched UI would reach the window only in EndDrawing, too late for
        // the screenshot.
        Rlgl.DrawRenderBatchActive();
        if (Screen.PendingScreenshot is { } file)
        {
            // Cleared before saving, so a failed write isn't tried again every frame.
            Screen.PendingScreenshot = null;
            Save(file, width, height);
        }
        // Swaps the buffers, after which the window's back buffer can no longer be relied on. Save
        // therefore has to come first.
        Raylib.EndDrawing();
        return true;
    }

    /// <summary>Renders a camera's view into an engine texture.</summary>
    public unsafe void Draw(Camera camera, Texture texture, Color background)
    {
        var buffer = Raylib.LoadRenderTexture(texture.Width, texture.Height);
        SetClearColor(background);
        _scene.DrawAlone(camera, buffer.Id, texture.Width, texture.Height, hasSky: false);
        // The clear color is global and the scene passes clear without choosing one, so black is
        // put back.
        SetClearColor(Color.Black);
        Rlgl.DisableFramebuffer();
        var image = Raylib.LoadImageFromTexture(buffer.Texture);
        // OpenGL stores the bottom row first. The span below points into native memory that
        // UnloadImage frees, so Fill must run before it.
        Raylib.ImageFlipVertical(ref image);
        texture.Fill(new ReadOnlySpan<uint>(image.Data, texture.Width * texture.Height));
        Raylib.UnloadImage(image);
        Raylib.UnloadRenderTexture(buffer);
    }

    /// <summary>Fills the window with a color.</summary>
    public static void Clear(Color color)
    {
        // The view passes may have left another framebuffer and a smaller viewport; the UI also
        // needs the window's.
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        SetClearColor(color);
        Rlgl.ClearScreenBuffers();
    }

    private static void SetClearColor(Color color)
    {
        var bytes = color.ToBytes();
        // Red is in the lowest byte: 0xFF0000FF gives red 255, green 0, blue 0 and alpha 255.
        Rlgl.ClearColor((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24));
    }

    private void DrawScene(int width, int height)
    {
        var settings = RenderSettings.Active;
        if (settings is { RenderScale: 1, Smoothing: false })
        {
            _scene.Draw(0, width, height);
        }
        else
        {
            // Rounds up to whole pixels: a width of 1366 at scale 0.75 is 1024.5, so the buffer is
            // 1025 wide.
            EnsureSize(
                ref _buffer,
                (int)MathF.Ceiling(width * settings.RenderScale),
                (int)MathF.Ceiling(height * settings.RenderScale)
            );
            _scene.Draw(_buffer.Id, _buffer.Texture.Width, _buffer.Texture.Height);
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, width, height);
            Present(settings.Smoothing);
        }
        if (PostProcessing.Active?.Vignette is { Intensity: > 0 } vignette)
            Draw(vignette);
    }

    private void DrawViews()
    {
        for (var i = 0; i < CameraView.All.Count; i++)
        {
            if (i == _viewBuffers.Count)
                _viewBuffers.Add(default);
            var view = CameraView.All[i];
            // The reference points into the list's own storage, so EnsureSize replaces the element
            // in place. The list must not grow while it is in use, which is why Add comes first.
            ref var buffer = ref CollectionsMarshal.AsSpan(_viewBuffers)[i];
            EnsureSize(ref buffer, (int)view.PixelSize.X, (int)view.PixelSize.Y);
            _scene.DrawAlone(view.Camera, buffer.Id, buffer.Texture.Width, buffer.Texture.Height, hasSky: true);
            // Assigned every frame because a resized buffer has a new texture id.
            view.Target.RenderTargetId = buffer.Texture.Id;
        }
    }

    /// <summary>Blits the window into a texture first, which resolves multisampling.</summary>
    private void Save(string file, int width, int height)
    {
        const uint ReadFramebuffer = 0x8CA8;
        const uint DrawFramebuffer = 0x8CA9;
        const int ColorBufferBit = 0x4000;
        var copy = Raylib.LoadRenderTexture(width, height);
        Rlgl.BindFramebuffer(ReadFramebuffer, 0);
        Rlgl.BindFramebuffer(DrawFramebuffer, copy.Id);
        // Resolving multisampling requires source and target rectangles of equal size, hence a
        // copy as large as the window.
        BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ColorBufferBit);
        Rlgl.DisableFramebuffer();
        var image = Raylib.LoadImageFromTexture(copy.Texture);
        Raylib.ImageFlipVertical(ref image);
        // Drops alpha, which blending can leave below 1 in the window and which would make the PNG
        // see-through.
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        Write(image, file);
        Raylib.UnloadImage(image);
        Raylib.UnloadRenderTexture(copy);
    }

    /// <summary>The graphics library encodes the image but can't write to every path on Windows.</summary>
    private unsafe void Write(Raylib_cs.Image image, string file)
    {
        int size;
        sbyte* png;
        // A u8 literal is followed by a zero byte in memory, so native code can read it as a C
        // string.
        fixed (byte* format = ".png"u8)
            png = (sbyte*)Raylib.ExportImageToMemory(image, (sbyte*)format, &size);
        try
        {
            File.WriteAllBytes(file, new ReadOnlySpan<byte>(png, size));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            HasFailedScreenshot = true;
            Log.Error($"The screenshot {file} could not be written: {error.Message}");
        }
        Raylib.MemFree(png);
    }

    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void BlitFramebuffer(
        int fromX,
        int fromY,
        int fromWidth,
        int fromHeight,
        int toX,
        int toY,
        int toWidth,
        int toHeight,
        int mask
    );

    /// <summary>
    /// Recreates the buffer only when its size changes, which discards its content. An id of 0
    /// means that there is nothing to unload yet.
    /// </summary>
    private static void EnsureSize(ref RenderTexture2D buffer, int width, int height)
    {
        if (buffer.Texture.Width == width && buffer.Texture.Height == height)
            return;
        if (buffer.Id != 0)
            Raylib.UnloadRenderTexture(buffer);
        buffer = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(buffer.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(buffer.Texture, TextureWrap.Clamp);
    }

    /// <summary>
    /// Expects the window's framebuffer and viewport to be set. Without smoothing the same shader
    /// runs at strength 0 and just scales.
    /// </summary>
    private void Present(bool smooth)
    {
        _smoothing ??= new ShaderProgram("fullscreen.vert", "smooth.frag");
        _smoothing.Use();
        _smoothing.SetTexture("uTexture", _buffer.Texture.Id, 0);
        _smoothing.Set("uTexel", new Vector2(1f / _buffer.Texture.Width, 1f / _buffer.Texture.Height));
        _smoothing.Set("uStrength", smooth ? 1 : 0);
        FillScreen();
    }

    private void Draw(Vignette vignette)
    {
        _vignette ??= new ShaderProgram("fullscreen.vert", "vignette.frag");
        _vignette.Use();
        var color = vignette.Color;
        _vignette.Set("uColor", new Vector4(color.R, color.G, color.B, vignette.Intensity));
        FillScreen();
    }

    /// <summary>
    /// Draws one triangle with the bound program. No attributes are supplied, so the vertex shader
    /// has to derive positions from the vertex index. Unbinds the program afterwards.
    /// </summary>
    private void FillScreen()
    {
        Rlgl.EnableVertexArray(_emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }
}
