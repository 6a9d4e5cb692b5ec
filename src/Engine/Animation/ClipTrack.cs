namespace Engine;

/// <summary>All curves of one part of a clip.</summary>
internal sealed class ClipTrack(string path)
{
    private static readonly string[] Values =
    [
        "at.x",
        "at.y",
        "at.z",
        "turn.x",
        "turn.y",
        "turn.z",
        "scale.x",
        "scale.y",
        "scale.z",
    ];

    private readonly AnimationCurve?[] _curves = new AnimationCurve?[Values.Length];
    private bool _moves;
    private bool _turns;
    private bool _scales;

    public string Path { get; } = path;

    public static ClipTrack[] Read(AnimationClip clip, Dictionary<string, AnimationCurve> curves)
    {
        var tracks = new Dictionary<string, ClipTrack>();
        foreach (var (target, curve) in curves)
        {
            var colon = target.LastIndexOf(':');
            var value = Array.IndexOf(Values, target[(colon + 1)..]);
            if (colon < 0 || value < 0)
            {
                Log.Error($"{clip.Name} has a curve for {target}, which is no value of a part", clip);
                continue;
            }
            var path = target[..colon];
            if (!tracks.TryGetValue(path, out var track))
                tracks.Add(path, track = new ClipTrack(path));
            track._curves[value] = curve;
            track._moves |= value < 3;
            track._turns |= value is >= 3 and < 6;
            track._scales |= value >= 6;
        }
        return [.. tracks.Values];
    }

    /// <summary>The part's pose at a time; what has no curve is taken from the rest pose.</summary>
    public Pose Sample(float time, in Pose rest, Vector3 restAngles)
    {
        var pose = rest;
        if (_moves)
            pose.Position = Three(0, time, rest.Position);
        if (_turns)
            pose.Rotation = MathUtil.Euler(Three(3, time, restAngles));
        if (_scales)
            pose.Scale = Three(6, time, rest.Scale);
        return pose;
    }

    /// <summary>What the curves alone say, for the root.</summary>
    public RootMotion Root(float time) => new(Three(0, time, default), Three(3, time, default));

    private Vector3 Three(int first, float time, Vector3 rest) =>
        new(
            _curves[first]?.Evaluate(time) ?? rest.X,
            _curves[first + 1]?.Evaluate(time) ?? rest.Y,
            _curves[first + 2]?.Evaluate(time) ?? rest.Z
        );
}
