namespace Vantor;

/// <summary>A character's animated model.</summary>
public class OrdynAnimatedCharacterDataSet : MBDataSet, IClipsterDataSet
{
    [Serialized]
    private AnimationPlayer? _clipster;

    [Serialized]
    private Animator? _animator;

    [Serialized]
    private AnimatorMotion? _animatorMotion;

    /// <summary>
    /// Like the animator, null for a character without a model; a subclass may supply both from its rig.
    /// </summary>
    public virtual AnimationPlayer Clipster => _clipster!;

    public virtual Animator Animator => _animator!;

    public virtual AnimatorMotion AnimatorMotion => _animatorMotion!;
}
