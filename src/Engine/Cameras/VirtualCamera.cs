namespace Engine;

/// <summary>A wish where the camera should be. The one with the highest priority is granted by the <see cref="CameraBrain"/>.</summary>
public sealed class VirtualCamera : Component
{
    private static readonly List<VirtualCamera> Enlisted = [];

    /// <summary>What the camera stays with; none to stand still.</summary>
    [Serialized]
    private Transform? _follow;

    /// <summary>What it looks at; none to keep its own turn.</summary>
    [Serialized]
    private Transform? _lookAt;

    /// <summary>From the followed thing to the camera, in the directions of the thing.</summary>
    [Serialized]
    private Vector3 _offset;

    /// <summary>Turns as the followed thing turns; the turn that it was made with counts from there.</summary>
    [Serialized]
    private bool _rotatesAlong;

    /// <summary>Seconds that the camera lags behind.</summary>
    [Serialized]
    private float _damping;

    /// <summary>Degrees from top to bottom.</summary>
    [Serialized]
    private float _fieldOfView = 50;

    /// <summary>Degrees from left to right at least: a narrow window then shows more above and below.</summary>
    [Serialized]
    private float _minWidth;

    [Serialized]
    private int _priority = 10;

    private Quaternion _turn;
    private Vector3 _velocity;
    private bool _isSettled;

    static VirtualCamera() => Runtime.OnReset(Enlisted.Clear);

    /// <summary>All enabled ones, in the order in which they were enabled.</summary>
    public static ListView<VirtualCamera> All => new(Enlisted);

    public Transform? Follow
    {
        get => _follow;
        set => _follow = value;
    }

    public Transform? LookAt
    {
        get => _lookAt;
        set => _lookAt = value;
    }

    public Vector3 Offset
    {
        get => _offset;
        set => _offset = value;
    }

    public float FieldOfView
    {
        get => _fieldOfView;
        set => _fieldOfView = Math.Clamp(MathUtil.Finite(value, _fieldOfView), 1, 170);
    }

    public int Priority
    {
        get => _priority;
        set => _priority = value;
    }

    /// <summary>How far the camera shakes, in metres; 0 for a steady hand.</summary>
    public float ShakeAmplitude { get; set; }

    /// <summary>Shakes a second.</summary>
    public float ShakeFrequency { get; set; } = 8;

    /// <summary>What the shake adds to the picture's place now.</summary>
    internal Vector3 Shake => ShakeNow(ShakeAmplitude, ShakeFrequency);

    /// <summary>Forgets the lag: the next picture is taken from the goal itself.</summary>
    public void Snap() => _isSettled = false;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _turn = Transform.LocalRotation;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Enlisted.Add(this);
        Snap();
    }

    protected override void WhenDisabled()
    {
        Enlisted.Remove(this);
        base.WhenDisabled();
    }

    /// <summary>Degrees from top to bottom in a picture so many times as wide as high.</summary>
    internal float FieldOfViewAt(float aspect) =>
        _minWidth > 0
            ? Math.Max(
                _fieldOfView,
                2 * MathUtil.Rad2Deg * MathF.Atan(MathF.Tan(_minWidth * MathUtil.Deg2Rad / 2) / aspect)
            )
            : _fieldOfView;

    internal static Vector3 ShakeNow(float amplitude, float frequency)
    {
        if (amplitude <= 0)
            return Vector3.Zero;
        var t = (float)(Time.Now * frequency % 1000);
        return new Vector3(Wobble(t), Wobble(t + 37), Wobble(t + 71)) * amplitude;
    }

    internal void Track(float seconds)
    {
        if (Alive(_follow))
        {
            if (_rotatesAlong)
            {
                var share = _isSettled && _damping > 0 ? 1 - MathF.Exp(-2 * seconds / _damping) : 1;
                Transform.Rotation = Quaternion.Slerp(Transform.Rotation, _follow.Rotation * _turn, share);
            }
            var goal = _follow.Position + _follow.TransformDirection(_offset);
            Transform.Position =
                _isSettled && _damping > 0
                    ? MathUtil.SmoothDamp(Transform.Position, goal, ref _velocity, _damping, seconds)
                    : goal;
            if (!_isSettled)
                _velocity = Vector3.Zero;
            _isSettled = true;
        }
        if (Alive(_lookAt))
            Transform.Rotation = MathUtil.LookRotation(_lookAt.Position - Transform.Position);
    }

    /// <summary>A smooth number between -1 and 1 that never repeats for the eye.</summary>
    private static float Wobble(float t) =>
        (MathF.Sin(t * 5.1f) + MathF.Sin(t * 8.3f + 1) + MathF.Sin(t * 2.7f + 2)) / 3;
}
