using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The scene's depth as seen from the sun.</summary>
internal sealed unsafe class ShadowMap
{
    private const float HalfExtent = 24;
    private const float ForwardOffset = 14;
    private const float Height = 60;
    private uint _framebuffer;
    private uint _depth;

    /// <summary>Nothing is drawn to it, but some drivers reject a framebuffer that has only depth.</summary>
    private uint _color;
    private Frustum _volume;
    private Vector3 _toSun;

    /// <summary>Resolution in pixels per side; 0 while shadows are off.</summary>
    public int Size { get; private set; }

    public uint Texture => _depth;

    public Matrix4x4 View { get; private set; } = Matrix4x4.Identity;

    /// <summary>Centers the map in front of the camera, snapped to whole texels so that edges don't shimmer.</summary>
    public void Aim(Camera camera, int size)
    {
        if (size != Size)
            Resize(size);
        if (size == 0)
            return;
        var transform = camera.Transform;
        var forward = MathUtil.Normalized(transform.Forward * new Vector3(1, 0, 1));
        var center =
            transform.Position + forward * ForwardOffset + new Vector3(0, Math.Min(0, -transform.Position.Y), 0);
        var toLightSpace = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(MathUtil.LookRotation(-Lighting.ToSun)));
        var lightSpaceCenter = Vector3.Transform(center, toLightSpace);
        var texelSize = HalfExtent * 2 / size;
        var snappedCenter = new Vector3(
            MathF.Round(lightSpaceCenter.X / texelSize) * texelSize,
            MathF.Round(lightSpaceCenter.Y / texelSize) * texelSize,
            lightSpaceCenter.Z - Height
        );
        View =
            toLightSpace
            * Matrix4x4.CreateTranslation(-snappedCenter)
            * Camera.Parallel(HalfExtent, HalfExtent, 0, Height * 2);
        (_volume, _toSun) = (new Frustum(View), Lighting.ToSun);
    }

    public bool Reaches(in Part part) => Size > 0 && _volume.Intersects(part);

    /// <summary>Whether a triangle reaches into the map and faces the sun; its corners run as in a <see cref="Face"/>.</summary>
    public bool ShowsOn(Vector3 a, Vector3 b, Vector3 c) =>
        Size > 0
        && Vector3.Dot(Vector3.Cross(b - a, c - a), _toSun) > 0
        && !Polygon.IsOutside([new(a, 1), new(b, 1), new(c, 1)], _volume.Sides);

    public void Begin()
    {
        Rlgl.EnableFramebuffer(_framebuffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
    }

    private void Resize(int size)
    {
        if (_framebuffer != 0)
        {
            // This also unloads the depth texture.
            Rlgl.UnloadFramebuffer(_framebuffer);
            Rlgl.UnloadTexture(_color);
        }
        (_framebuffer, _depth, _color, Size) = (0, 0, 0, size);
        if (size == 0)
            return;
        _framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(_framebuffer);
        _depth = Rlgl.LoadTextureDepth(size, size, false);
        Attach(_depth, FramebufferAttachType.Depth);
        _color = Textures.Load(null, size, size, PixelFormat.UncompressedGrayscale);
        Attach(_color, FramebufferAttachType.ColorChannel0);
        Rlgl.ActiveDrawBuffers(0);
        if (!Rlgl.FramebufferComplete(_framebuffer))
            throw new InvalidOperationException("The GPU can't create the shadow map framebuffer");
        Rlgl.DisableFramebuffer();
    }

    private void Attach(uint texture, FramebufferAttachType target) =>
        Rlgl.FramebufferAttach(_framebuffer, texture, target, FramebufferAttachTextureType.Texture2D, 0);
}
