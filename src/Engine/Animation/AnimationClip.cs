namespace Engine;

/// <summary>Curves that move parts of a tree over time. What has no curve stands as in the template.</summary>
public sealed class AnimationClip : DataAsset
{
    /// <summary>The event that every clip with a moment raises there.</summary>
    public const string MomentEvent = "Moment";

    /// <summary>Seconds; the last key's time when left out.</summary>
    [Serialized]
    private float _length;

    [Serialized]
    private bool _loops;

    /// <summary>Where the blow, shot or release lies, 0 to 1 over the clip; 0 for none.</summary>
    [Serialized]
    private float _moment;

    /// <summary>Hands what the curves of the root say to the owner instead of moving the root.</summary>
    [Serialized]
    private bool _movesRoot;

    /// <summary>By part and value: "Hips/Spine:turn.x".</summary>
    [Serialized]
    private Dictionary<string, AnimationCurve> _curves = [];

    private ClipTrack[]? _tracks;
    private float _measured = -1;

    public float Length
    {
        get
        {
            if (_measured < 0)
                _measured = _length > 0 ? _length : _curves.Values.Select(curve => curve.Length).DefaultIfEmpty().Max();
            return _measured;
        }
    }

    public bool Loops => _loops;

    public float Moment => _moment;

    public bool MovesRoot => _movesRoot;

    internal ClipTrack[] Tracks => _tracks ??= ClipTrack.Read(this, _curves);

    /// <summary>How far the root comes between two points of time, counted in cycles.</summary>
    internal RootMotion RootStep(double from, double to)
    {
        if (Array.Find(Tracks, static track => track.Path.Length == 0) is not { } root)
            return default;
        var step = root.Root(TimeAt(to)) - root.Root(TimeAt(from));
        var wraps = _loops ? (float)(Math.Floor(to) - Math.Floor(from)) : 0;
        return wraps == 0 ? step : step + (root.Root(Length) - root.Root(0)) * wraps;
    }

    /// <summary>Seconds into the clip.</summary>
    internal float TimeAt(double cycles) =>
        (float)(_loops ? cycles - Math.Floor(cycles) : Math.Clamp(cycles, 0, 1)) * Length;

    public static AnimationClip Create(
        string name,
        bool loops,
        params (string Target, AnimationCurve Curve)[] curves
    ) =>
        new()
        {
            Name = name,
            _loops = loops,
            _curves = curves.ToDictionary(entry => entry.Target, entry => entry.Curve),
        };
}
