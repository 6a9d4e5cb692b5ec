namespace Engine;

/// <summary>Curves that animate the parts of a hierarchy. Values without a curve keep their rest pose.</summary>
public sealed class AnimationClip : DataAsset, IValidatedContent
{
    /// <summary>The name of the event raised at <see cref="Moment"/>.</summary>
    public const string MomentEvent = "Moment";

    /// <summary>In seconds; defaults to the time of the last key.</summary>
    [Serialized]
    private float _length;

    /// <summary>Starts over at the end, instead of holding the last pose.</summary>
    [Serialized]
    private bool _loops;

    /// <summary>Normalized time of the hit, shot or release; 0 if the clip has no such event.</summary>
    [Serialized]
    private float _moment;

    /// <summary>Reports the root's curves to the owner as root motion instead of applying them.</summary>
    [Serialized]
    private bool _movesRoot;

    /// <summary>Keyed by part path and property, such as "Hips/Spine:turn.x".</summary>
    [Serialized]
    private Dictionary<string, AnimationCurve> _curves = [];

    private ClipTrack[]? _tracks;
    private float _cachedLength = -1;

    public float Length
    {
        get
        {
            if (_cachedLength < 0)
                _cachedLength =
                    _length > 0 ? _length : _curves.Values.Select(curve => curve.Length).DefaultIfEmpty().Max();
            return _cachedLength;
        }
    }

    public bool Loops => _loops;

    public float Moment => _moment;

    public bool MovesRoot => _movesRoot;

    /// <summary>The part path and property of each curve.</summary>
    internal IReadOnlyCollection<string> Targets => _curves.Keys;

    internal ClipTrack[] Tracks => _tracks ??= ClipTrack.Read(this, _curves);

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        Targets
            .Where(static target => !ClipTrack.TryParse(target, out _, out _))
            .Select(static target => new ContentError("is not an animatable property", target));

    /// <summary>The root motion between two normalized times.</summary>
    internal RootMotion RootStep(double from, double to)
    {
        if (Array.Find(Tracks, static track => track.Path.Length == 0) is not { } root)
            return default;
        var step = root.Root(TimeAt(to)) - root.Root(TimeAt(from));
        var wraps = _loops ? (float)(Math.Floor(to) - Math.Floor(from)) : 0;
        return wraps == 0 ? step : step + (root.Root(Length) - root.Root(0)) * wraps;
    }

    /// <summary>Converts normalized time to seconds into the clip.</summary>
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
