namespace Engine;

/// <summary>Puts the camera beside it where the chosen virtual camera wants it, and blends when the choice changes.</summary>
public sealed class CameraBrain : Component
{
    private static readonly List<CameraBrain> Enlisted = [];
    private static Vector3 _shaken;

    /// <summary>Seconds from one virtual camera to the next.</summary>
    [Serialized]
    private float _blendTime = 1;

    private Camera? _camera;
    private VirtualCamera? _chosen;

    /// <summary>The one that is being left; it goes on following, so that the picture doesn't fall behind.</summary>
    private VirtualCamera? _left;
    private Pose _from;
    private float _fromFieldOfView;
    private float _blended;

    static CameraBrain() =>
        Runtime.OnReset(() =>
        {
            Enlisted.Clear();
            _shaken = Vector3.Zero;
        });

    /// <summary>The virtual camera that is granted now.</summary>
    public VirtualCamera? Chosen => Alive(_chosen) ? _chosen : null;

    public float BlendTime
    {
        get => _blendTime;
        set => _blendTime = value;
    }

    /// <summary>Shakes the picture in this frame, whichever virtual camera is granted: metres, and shakes a second.</summary>
    public static void Shake(float amplitude, float frequency) =>
        _shaken += VirtualCamera.ShakeNow(amplitude, frequency);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _camera ??= GetComponent<Camera>();
        _chosen = null;
        Enlisted.Add(this);
    }

    protected override void WhenDisabled()
    {
        Enlisted.Remove(this);
        base.WhenDisabled();
    }

    internal static void RunAll()
    {
        foreach (var camera in VirtualCamera.All)
            camera.Track(Time.Delta);
        foreach (var brain in Enlisted)
            brain.Run();
        _shaken = Vector3.Zero;
    }

    private void Run()
    {
        if (Best() is not { } best)
            return;
        if (best != _chosen)
            TurnTo(best);
        _blended = Math.Min(_blended + Time.UnscaledDelta, _blendTime);
        if (_blended < _blendTime && Alive(_left))
        {
            if (!_left.IsActiveAndEnabled)
                _left.Track(Time.Delta);
            _from = new Pose(_left.Transform.Position, _left.Transform.Rotation, Vector3.One);
        }
        var t = _blendTime > 0 ? Ease.InOutSine.At(_blended / _blendTime) : 1;
        var goal = best.Transform;
        Transform.Position = Vector3.Lerp(_from.Position, goal.Position, t) + best.Shake + _shaken;
        Transform.Rotation = Quaternion.Slerp(_from.Rotation, goal.Rotation, t);
        if (_camera is not null)
            _camera.FieldOfView = MathUtil.Lerp(_fromFieldOfView, best.FieldOfViewAt(_camera.Aspect), t);
    }

    /// <summary>The one with the highest priority; among equals the one that was enabled last.</summary>
    private static VirtualCamera? Best()
    {
        VirtualCamera? best = null;
        foreach (var candidate in VirtualCamera.All)
            if (best is null || candidate.Priority >= best.Priority)
                best = candidate;
        return best;
    }

    /// <summary>Begins to blend from where the picture is now; the first choice is taken at once.</summary>
    private void TurnTo(VirtualCamera next)
    {
        _left = _blended >= _blendTime ? Chosen : null;
        _blended = Chosen is null ? _blendTime : 0;
        _from = new Pose(Transform.Position, Transform.Rotation, Vector3.One);
        _fromFieldOfView = _camera?.FieldOfView ?? next.FieldOfView;
        _chosen = next;
    }
}
