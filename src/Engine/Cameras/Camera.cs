namespace Engine;

/// <summary>
/// Views the scene along its +Z axis. Screen points are in pixels from the bottom left corner, viewport points run from
/// 0 to 1; their Z is the view depth.
/// </summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";
    private static readonly List<Camera> ActiveCameras = [];

    /// <summary>The vertical field of view in degrees.</summary>
    [Serialized]
    private float _fieldOfView = 50;

    [Serialized]
    private bool _orthographic;

    /// <summary>Half the view height of an orthographic camera.</summary>
    [Serialized]
    private float _orthographicSize = 5;

    /// <summary>The distance to the near clipping plane, in meters.</summary>
    [Serialized]
    private float _near = 0.1f;

    /// <summary>The distance to the far clipping plane, in meters.</summary>
    [Serialized]
    private float _far = 300;

    /// <summary>Cameras with a higher depth render later.</summary>
    [Serialized]
    private float _depth;

    [Serialized]
    private LayerMask _cullingMask = LayerMask.Everything;

    /// <summary>Renders over the earlier cameras, without a sky.</summary>
    [Serialized]
    private bool _isOverlay;

    private Texture? _target;

    /// <summary>The first enabled camera with the main tag; null if there is no such camera.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in ActiveCameras)
                if (camera.SceneObject.Tag == MainTag)
                    return camera;
            return null;
        }
    }

    /// <summary>All active and enabled cameras, in render order.</summary>
    public static ListView<Camera> All => new(ActiveCameras);

    /// <summary>Renders a camera into a texture immediately. Null without a window.</summary>
    internal static Action<Camera, Texture, Color>? Painter { get; set; }

    public float FieldOfView
    {
        get => _fieldOfView;
        set => _fieldOfView = Math.Clamp(MathUtil.Finite(value, _fieldOfView), 1, 179);
    }

    public bool Orthographic
    {
        get => _orthographic;
        set => _orthographic = value;
    }

    public float OrthographicSize
    {
        get => _orthographicSize;
        set => _orthographicSize = value;
    }

    public float Near
    {
        get => _near;
        set => _near = value;
    }

    public float Far
    {
        get => _far;
        set => _far = value;
    }

    public float Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            if (ActiveCameras.Remove(this))
                Register();
        }
    }

    public LayerMask CullingMask
    {
        get => _cullingMask;
        set => _cullingMask = value;
    }

    public bool IsOverlay
    {
        get => _isOverlay;
        set
        {
            _isOverlay = value;
            if (ActiveCameras.Remove(this))
                Register();
        }
    }

    public float Aspect =>
        _target is not null ? (float)_target.Width / _target.Height
        : ShownIn is { Size: { Y: > 0 } size } ? size.X / size.Y
        : (float)Screen.Width / Screen.Height;

    /// <summary>The rect of the <see cref="CameraView"/> that shows this camera.</summary>
    internal RectTransform? ShownIn { get; set; }

    /// <summary>World space to view space: +X right, +Y up, +Z forward.</summary>
    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Transform.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation));

    /// <summary>View space to clip space, -1 to 1 from near to far.</summary>
    public Matrix4x4 Projection =>
        _orthographic ? Parallel(_orthographicSize * Aspect, _orthographicSize, _near, _far) : Perspective();

    /// <summary>From world space to clip space.</summary>
    public Matrix4x4 ViewProjection => View * Projection;

    public Frustum Frustum => new(ViewProjection);

    /// <summary>Makes another camera render over this one.</summary>
    public void AddOverlay(Camera overlay)
    {
        overlay.IsOverlay = true;
        overlay.Depth = Math.Max(overlay.Depth, _depth);
    }

    /// <summary>
    /// Renders the current view without the sky, even when disabled. The texture is empty without a window.
    /// </summary>
    public Texture TakeScreenshot(int width, int height, Color background)
    {
        _target = new Texture(width, height);
        try
        {
            Painter?.Invoke(this, _target, background);
            return _target;
        }
        finally
        {
            _target = null;
        }
    }

    public Vector3 WorldToViewportPoint(Vector3 world)
    {
        var local = Vector3.Transform(world, View);
        var clip = Vector4.Transform(new Vector4(local, 1), Projection);
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector3(clip.X / w / 2 + 0.5f, clip.Y / w / 2 + 0.5f, local.Z);
    }

    public Vector3 ViewportToWorldPoint(Vector3 viewport)
    {
        var height = _orthographic ? _orthographicSize : MathF.Tan(_fieldOfView * MathUtil.Deg2Rad / 2) * viewport.Z;
        var local = new Vector3((viewport.X * 2 - 1) * height * Aspect, (viewport.Y * 2 - 1) * height, viewport.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    public Vector3 WorldToScreenPoint(Vector3 world) =>
        WorldToViewportPoint(world) * new Vector3(Screen.Width, Screen.Height, 1);

    public Vector3 ScreenToWorldPoint(Vector3 screen) =>
        ViewportToWorldPoint(screen / new Vector3(Screen.Width, Screen.Height, 1));

    /// <summary>A ray from the near plane through a screen point.</summary>
    public Ray ScreenPointToRay(Vector2 screen)
    {
        var origin = ScreenToWorldPoint(new Vector3(screen, _near));
        var direction = _orthographic ? Transform.Forward : MathUtil.Normalized(origin - Transform.Position);
        return new Ray(origin, direction);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Register();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        ActiveCameras.Remove(this);
    }

    /// <summary>An orthographic projection to clip space, -1 to 1.</summary>
    internal static Matrix4x4 Parallel(float halfWidth, float halfHeight, float near, float far) =>
        Matrix4x4.Create(
            new(1 / halfWidth, 0, 0, 0),
            new(0, 1 / halfHeight, 0, 0),
            new(0, 0, 2 / (far - near), 0),
            new(0, 0, -(far + near) / (far - near), 1)
        );

    /// <summary>Inserts the camera in render order: overlays last, then by ascending depth.</summary>
    private void Register()
    {
        var index = ActiveCameras.FindIndex(other =>
            other._isOverlay == _isOverlay ? other._depth > _depth : other._isOverlay
        );
        ActiveCameras.Insert(index < 0 ? ActiveCameras.Count : index, this);
    }

    private Matrix4x4 Perspective()
    {
        var height = 1 / MathF.Tan(_fieldOfView * MathUtil.Deg2Rad / 2);
        var depth = _far - _near;
        return Matrix4x4.Create(
            new(height / Aspect, 0, 0, 0),
            new(0, height, 0, 0),
            new(0, 0, (_far + _near) / depth, 1),
            new(0, 0, -2 * _far * _near / depth, 0)
        );
    }
}
