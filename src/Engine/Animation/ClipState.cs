namespace Engine;

/// <summary>Plays one clip.</summary>
public sealed class ClipState(AnimationClip clip) : AnimationState
{
    private AnimationRig? _rig;
    private RigTrack[] _tracks = [];
    private float _rootCycles;

    public AnimationClip Clip { get; } = clip;

    public override float Length => Clip.Length;

    public override bool Loops => Clip.Loops;

    internal override void Blend(AnimationRig rig, float weight)
    {
        if (_rig != rig)
            (_rig, _tracks) = (rig, rig.Bind(Clip));
        rig.Add(Clip, _tracks, CycleTime(Clip, NormalizedTime), weight);
        if (Clip.MovesRoot)
            rig.AddRootStep(RootStep() * weight);
    }

    /// <summary>How far the root has come since the last frame, whole cycles included.</summary>
    private Vector3 RootStep()
    {
        var (from, to) = (Math.Min(_rootCycles, NormalizedTime), NormalizedTime);
        _rootCycles = to;
        var cycles = Clip.Loops ? MathF.Floor(to) - MathF.Floor(from) : 0;
        return Clip.RootAt(CycleTime(Clip, to))
            - Clip.RootAt(CycleTime(Clip, from))
            + (Clip.RootAt(Clip.Length) - Clip.RootAt(0)) * cycles;
    }
}
