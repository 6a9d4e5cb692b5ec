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

    /// <summary>Where the root's curves have it at a time.</summary>
    internal Vector3 RootAt(float time) =>
        Array.Find(Tracks, track => track.Path.Length == 0)?.Sample(time, default, default).Position ?? Vector3.Zero;

    internal ClipTrack[] Tracks => _tracks ??= ClipTrack.Read(this, _curves);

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
