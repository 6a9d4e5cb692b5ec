using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>One whole frame: the scene at its render scale, smoothed if asked for, and the overlays above it.</summary>
internal sealed partial class FrameRenderer
{
    private readonly SceneRenderer _scene = new();
    private readonly uint _nothing = Rlgl.LoadVertexArray();
    private readonly List<RenderTexture2D> _viewBuffers = [];
    private ShaderProgram? _smoothing;
    private RenderTexture2D _buffer;

    public List<IOverlay> Overlays { get; } = [];

    public bool HasFailedScreenshot { get; private set; }

    public void Draw()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var settings = RenderSettings.Active;
        Raylib.BeginDrawing();
        Rlgl.DrawRenderBatchActive();
        DrawViews();
        if (settings is { RenderScale: 1, Smoothing: false })
        {
            _scene.Draw(0, width, height);
        }
        else
        {
            Fit(
                ref _buffer,
                (int)MathF.Ceiling(width * settings.RenderScale),
                (int)MathF.Ceiling(height * settings.RenderScale)
            );
            _scene.Draw(_buffer.Id, _buffer.Texture.Width, _buffer.Texture.Height);
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, width, height);
            Show(settings.Smoothing);
        }
        foreach (var overlay in Overlays)
            overlay.Draw();
        Rlgl.DrawRenderBatchActive();
        if (Screen.PendingScreenshot is { } file)
        {
            Screen.PendingScreenshot = null;
            Save(file, width, height);
        }
        Raylib.EndDrawing();
    }

    /// <summary>Draws what a camera sees into a texture of the engine.</summary>
    public unsafe void Draw(Camera camera, Texture texture, Color background)
    {
        var buffer = Raylib.LoadRenderTexture(texture.Width, texture.Height);
        Rlgl.ClearColor(Byte(background.R), Byte(background.G), Byte(background.B), Byte(background.A));
        _scene.DrawAlone(camera, buffer.Id, texture.Width, texture.Height, hasSky: false);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.DisableFramebuffer();
        var image = Raylib.LoadImageFromTexture(buffer.Texture);
        Raylib.ImageFlipVertical(ref image);
        texture.Fill(new ReadOnlySpan<uint>(image.Data, texture.Width * texture.Height));
        Raylib.UnloadImage(image);
        Raylib.UnloadRenderTexture(buffer);

        static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
    }

    private void DrawViews()
    {
        for (var i = 0; i < CameraView.All.Count; i++)
        {
            if (i == _viewBuffers.Count)
                _viewBuffers.Add(default);
            var view = CameraView.All[i];
            ref var buffer = ref CollectionsMarshal.AsSpan(_viewBuffers)[i];
            Fit(ref buffer, (int)view.PixelSize.X, (int)view.PixelSize.Y);
            _scene.DrawAlone(view.Camera, buffer.Id, buffer.Texture.Width, buffer.Texture.Height, hasSky: true);
            view.Target.RenderTargetId = buffer.Texture.Id;
        }
    }

    /// <summary>Copies the window into a texture first, which blends the samples of each pixel.</summary>
    private void Save(string file, int width, int height)
    {
        const uint ReadTarget = 0x8CA8;
        const uint DrawTarget = 0x8CA9;
        const int Colors = 0x4000;
        var copy = Raylib.LoadRenderTexture(width, height);
        Rlgl.BindFramebuffer(ReadTarget, 0);
        Rlgl.BindFramebuffer(DrawTarget, copy.Id);
        CopyPixels(0, 0, width, height, 0, 0, width, height, Colors);
        Rlgl.DisableFramebuffer();
        var image = Raylib.LoadImageFromTexture(copy.Texture);
        Raylib.ImageFlipVertical(ref image);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        if (!Raylib.ExportImage(image, file))
        {
            HasFailedScreenshot = true;
            Log.Error($"The screenshot {file} could not be written");
        }
        Raylib.UnloadImage(image);
        Raylib.UnloadRenderTexture(copy);
    }

    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void CopyPixels(
        int fromX,
        int fromY,
        int fromWidth,
        int fromHeight,
        int toX,
        int toY,
        int toWidth,
        int toHeight,
        int what
    );

    private static void Fit(ref RenderTexture2D buffer, int width, int height)
    {
        if (buffer.Texture.Width == width && buffer.Texture.Height == height)
            return;
        if (buffer.Id != 0)
            Raylib.UnloadRenderTexture(buffer);
        buffer = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(buffer.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(buffer.Texture, TextureWrap.Clamp);
    }

    private void Show(bool smooth)
    {
        _smoothing ??= new ShaderProgram("picture.vert", "smooth.frag");
        _smoothing.Use();
        _smoothing.SetTexture("uTexture", _buffer.Texture.Id, 0);
        _smoothing.Set("uTexel", new Vector2(1f / _buffer.Texture.Width, 1f / _buffer.Texture.Height));
        _smoothing.Set("uStrength", smooth ? 1 : 0);
        Rlgl.EnableVertexArray(_nothing);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }
}
