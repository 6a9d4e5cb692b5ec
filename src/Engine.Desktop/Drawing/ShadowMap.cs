using Raylib_cs;

namespace Engine.Desktop;

/// <summary>What the sun sees, as depths.</summary>
internal sealed class ShadowMap
{
    private const float Reach = 24;
    private const float Ahead = 14;
    private const float Height = 60;
    private uint _frame;
    private uint _depth;

    /// <summary>Pixels along an edge; 0 while there are no shadows.</summary>
    public int Size { get; private set; }

    public uint Texture => _depth;

    public Matrix4x4 View { get; private set; } = Matrix4x4.Identity;

    /// <summary>Turns the map to the part of the scene before the camera, in whole pixels so that edges don't crawl.</summary>
    public void Aim(Camera camera, int size)
    {
        if (size != Size)
            Resize(size);
        if (size == 0)
            return;
        var place = camera.Transform;
        var ahead = MathUtil.Normalized(place.Forward * new Vector3(1, 0, 1));
        var center = place.Position + ahead * Ahead + new Vector3(0, Math.Min(0, -place.Position.Y), 0);
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(MathUtil.LookRotation(-Lighting.ToSun)));
        var seen = Vector3.Transform(center, turn);
        var step = Reach * 2 / size;
        var middle = new Vector3(MathF.Round(seen.X / step) * step, MathF.Round(seen.Y / step) * step, seen.Z - Height);
        View = turn * Matrix4x4.CreateTranslation(-middle) * Camera.Parallel(Reach, Reach, 0, Height * 2);
    }

    public void Begin()
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
    }

    private void Resize(int size)
    {
        if (_frame != 0)
            Rlgl.UnloadFramebuffer(_frame);
        (_frame, Size) = (0, size);
        if (size == 0)
            return;
        _frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(_frame);
        _depth = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.FramebufferAttach(_frame, _depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        if (!Rlgl.FramebufferComplete(_frame))
            throw new InvalidOperationException("The graphics card can't keep a shadow map");
        Rlgl.DisableFramebuffer();
    }
}
