namespace Engine;

/// <summary>Moves the camera on its object to the active virtual camera, and blends when that changes.</summary>
public sealed class CameraBrain : Component
{
    private static readonly List<CameraBrain> Instances = [];
    private static Vector3 _shakeOffset;

    /// <summary>The duration of a blend between virtual cameras, in seconds.</summary>
    [Serialized]
    private float _blendTime = 1;

    private Camera? _camera;
    private VirtualCamera? _active;

    /// <summary>
    /// The camera being blended from. It keeps tracking, so that the view doesn't lag behind its target.
    /// </summary>
    private VirtualCamera? _outgoing;
    private Pose _from;
    private float _fromFieldOfView;
    private float _blendElapsed;

    static CameraBrain() =>
        Runtime.OnReset(() =>
        {
            Instances.Clear();
            _shakeOffset = Vector3.Zero;
        });

    /// <summary>The active virtual camera.</summary>
    public VirtualCamera? Chosen => Alive(_active) ? _active : null;

    public float BlendTime
    {
        get => _blendTime;
        set => _blendTime = value;
    }

    /// <summary>
    /// Shakes the view for this frame, whichever virtual camera is active. Amplitude is in meters, frequency in hertz.
    /// </summary>
    public static void Shake(float amplitude, float frequency) =>
        _shakeOffset += VirtualCamera.ShakeNow(amplitude, frequency);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _camera ??= GetComponent<Camera>();
        _active = null;
        Instances.Add(this);
    }

    protected override void WhenDisabled()
    {
        Instances.Remove(this);
        base.WhenDisabled();
    }

    internal static void RunAll()
    {
        foreach (var camera in VirtualCamera.All)
            camera.Track();
        foreach (var brain in Instances)
            brain.Run();
        _shakeOffset = Vector3.Zero;
    }

    private void Run()
    {
        if (HighestPriority() is not { } best)
            return;
        if (best != _active)
            BlendTo(best);
        _blendElapsed = Math.Min(_blendElapsed + Time.UnscaledDelta, _blendTime);
        if (_blendElapsed < _blendTime && Alive(_outgoing))
        {
            if (!_outgoing.IsActiveAndEnabled)
                _outgoing.Track();
            _from = new Pose(_outgoing.Transform.Position, _outgoing.Transform.Rotation, Vector3.One);
        }
        var t = _blendTime > 0 ? Ease.InOutSine.At(_blendElapsed / _blendTime) : 1;
        var goal = best.Transform;
        Transform.Position = Vector3.Lerp(_from.Position, goal.Position, t) + best.Shake + _shakeOffset;
        Transform.Rotation = Quaternion.Slerp(_from.Rotation, goal.Rotation, t);
        if (_camera is not null)
            _camera.FieldOfView = MathUtil.Lerp(_fromFieldOfView, best.FieldOfViewAt(_camera.Aspect), t);
    }

    /// <summary>The camera with the highest priority; ties go to the one enabled last.</summary>
    private static VirtualCamera? HighestPriority()
    {
        VirtualCamera? best = null;
        foreach (var candidate in VirtualCamera.All)
            if (best is null || candidate.Priority >= best.Priority)
                best = candidate;
        return best;
    }

    /// <summary>Starts a blend from the current view; the first camera is a cut.</summary>
    private void BlendTo(VirtualCamera next)
    {
        _outgoing = _blendElapsed >= _blendTime ? Chosen : null;
        _blendElapsed = Chosen is null ? _blendTime : 0;
        _from = new Pose(Transform.Position, Transform.Rotation, Vector3.One);
        _fromFieldOfView = _camera?.FieldOfView ?? next.FieldOfView;
        _active = next;
    }
}
