/*
 * Groups a clip's flat set of curves by the part they animate, then samples them as a pose or as
 * root motion. Read parses each target into a path and a property index, and files the curve under
 * that index in the path's one track. Sample overwrites only the position, rotation or scale that
 * has a curve, while Root takes zero for a missing axis.
 */
namespace Engine;

/// <summary>The curves of a clip that animate one part.</summary>
internal sealed class ClipTrack(string path)
{
    /// <summary>
    /// The order matters: a name's index is its slot in _curves, with position at 0 to 2, rotation
    /// at 3 to 5 and scale at 6 to 8.
    /// </summary>
    private static readonly string[] Properties =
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

    private readonly AnimationCurve?[] _curves = new AnimationCurve?[Properties.Length];
    private bool _moves;
    private bool _rotates;
    private bool _scales;

    public string Path { get; } = path;

    public static ClipTrack[] Read(AnimationClip clip, Dictionary<string, AnimationCurve> curves)
    {
        var tracks = new Dictionary<string, ClipTrack>();
        foreach (var (target, curve) in curves)
        {
            if (!TryParse(target, out var path, out var property))
            {
                Log.Error($"{clip.Name} has a curve for {target}, which is not an animatable property", clip);
                continue;
            }
            if (!tracks.TryGetValue(path, out var track))
                tracks.Add(path, track = new ClipTrack(path));
            track._curves[property] = curve;
            track._moves |= property < 3;
            track._rotates |= property is >= 3 and < 6;
            track._scales |= property >= 6;
        }
        return [.. tracks.Values];
    }

    /// <summary>Splits a curve's target, such as "Hips/Spine:turn.x"; returns false if it has no such property.</summary>
    public static bool TryParse(string target, out string path, out int property)
    {
        // "Hips/Spine:turn.x" gives the path "Hips/Spine" and property 3. Without a colon the path
        // is empty and the result is false, even if the text is a property name.
        var colon = target.LastIndexOf(':');
        property = Array.IndexOf(Properties, target[(colon + 1)..]);
        path = target[..Math.Max(colon, 0)];
        return colon >= 0 && property >= 0;
    }

    /// <summary>Samples the part's pose; values without a curve come from the rest pose.</summary>
    public Pose Sample(float time, in Pose rest, Vector3 restAngles)
    {
        var pose = rest;
        if (_moves)
            pose.Position = SampleVector(0, time, rest.Position);
        if (_rotates)
            pose.Rotation = MathUtil.Euler(SampleVector(3, time, restAngles));
        if (_scales)
            pose.Scale = SampleVector(6, time, rest.Scale);
        return pose;
    }

    /// <summary>Samples the curves alone, as root motion.</summary>
    public RootMotion Root(float time) => new(SampleVector(0, time, default), SampleVector(3, time, default));

    /// <summary>
    /// Falls back axis by axis, so a lone "at.y" curve leaves X and Z at rest.
    /// </summary>
    private Vector3 SampleVector(int first, float time, Vector3 rest) =>
        new(
            _curves[first]?.Evaluate(time) ?? rest.X,
            _curves[first + 1]?.Evaluate(time) ?? rest.Y,
            _curves[first + 2]?.Evaluate(time) ?? rest.Z
        );
}
