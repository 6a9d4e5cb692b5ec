namespace Engine;

/// <summary>The parts of a tree that clips have moved so far, with their rest pose, and the blend of the running frame.</summary>
internal sealed class AnimationRig(Transform root)
{
    private readonly Dictionary<string, int> _byPath = [];
    private readonly Dictionary<AnimationClip, RigTrack[]> _bound = [];
    private readonly List<RigPart> _parts = [];

    /// <summary>How far the root's own curves have carried it in this frame; its owner moves it.</summary>
    public RootMotion RootStep { get; set; }

    /// <summary>Finds the clip's parts below the root, once a clip; parts that aren't there are left out.</summary>
    public RigTrack[] Bind(AnimationClip clip)
    {
        if (_bound.TryGetValue(clip, out var tracks))
            return tracks;
        tracks = clip
            .Tracks.Select(track => new RigTrack(track, PartAt(track.Path)))
            .Where(track => track.Part >= 0)
            .ToArray();
        _bound.Add(clip, tracks);
        return tracks;
    }

    public void BeginFrame()
    {
        RootStep = default;
        foreach (var part in _parts)
        {
            part.Blend = part.Rest;
            part.WasMoved = part.IsMoved;
            part.IsMoved = false;
        }
    }

    public void BeginLayer()
    {
        foreach (var part in _parts)
            part.Weight = 0;
    }

    /// <summary>Adds a clip's pose at a time to the layer that is being blended.</summary>
    public void Add(AnimationClip clip, RigTrack[] tracks, float time, float weight)
    {
        foreach (var track in tracks)
        {
            if (clip.MovesRoot && track.Track.Path.Length == 0)
                continue;
            var part = _parts[track.Part];
            var pose = track.Track.Sample(time, part.Rest, part.RestAngles);
            part.Weight += weight;
            part.Layer = part.Weight <= weight ? pose : Pose.Lerp(part.Layer, pose, weight / part.Weight);
        }
    }

    /// <summary>Lays the blended layer over what the layers below it have made.</summary>
    public void EndLayer(float weight, BoneMask? mask)
    {
        foreach (var part in _parts)
        {
            if (part.Weight <= 0 || mask?.Covers(part.Path) == false)
                continue;
            part.IsMoved = true;
            var share = Math.Min(part.Weight, 1) * weight;
            part.Blend = share >= 1 ? part.Layer : Pose.Lerp(part.Blend, part.Layer, share);
        }
    }

    /// <summary>Poses what is being moved; a part that was let go returns to rest once and is free for others.</summary>
    public void Apply()
    {
        foreach (var part in _parts)
            if ((part.IsMoved || part.WasMoved) && !part.Target.IsDestroyed)
                part.Target.SetLocalPose(part.Blend);
    }

    /// <summary>Puts every part back to where it stood before it was animated.</summary>
    public void Rest()
    {
        foreach (var part in _parts)
            if (!part.Target.IsDestroyed)
                part.Target.SetLocalPose(part.Rest);
    }

    /// <summary>The number of the part at a path below the root, taken in when it is new; -1 when there is none.</summary>
    private int PartAt(string path)
    {
        if (_byPath.TryGetValue(path, out var index))
            return index;
        index = -1;
        if (root.Find(path) is { } target)
        {
            index = _parts.Count;
            _parts.Add(new RigPart(path, target));
        }
        _byPath.Add(path, index);
        return index;
    }
}

/// <summary>One part of a clip, and which part of the rig it moves.</summary>
internal readonly record struct RigTrack(ClipTrack Track, int Part);

internal sealed class RigPart(string path, Transform target)
{
    public readonly string Path = path;
    public readonly Transform Target = target;
    public readonly Pose Rest = Pose.Of(target);
    public readonly Vector3 RestAngles = target.LocalEulerAngles;
    public Pose Blend;
    public Pose Layer;
    public float Weight;
    public bool IsMoved;
    public bool WasMoved;
}
