/*
 * Plays a single clip by binding it to a rig and adding its weighted tracks on each blend.
 */
namespace Engine;

/// <summary>Plays one clip.</summary>
public sealed class ClipState(AnimationClip clip) : AnimationState
{
    private AnimationRig? _rig;
    private RigTrack[] _tracks = [];

    public AnimationClip Clip { get; } = clip;

    public override float Length => Clip.Length;

    public override bool Loops => Clip.Loops;

    internal override void Blend(AnimationRig rig, float weight)
    {
        // The binding is kept until a different rig asks.
        if (_rig != rig)
            (_rig, _tracks) = (rig, rig.Bind(Clip));
        Add(rig, Clip, _tracks, weight);
    }
}
