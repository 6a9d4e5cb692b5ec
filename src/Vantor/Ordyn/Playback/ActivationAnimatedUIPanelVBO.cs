namespace Vantor;

/// <summary>Installs a panel's animation player and its opening and closing clips.</summary>
public sealed class ActivationAnimatedUIPanelVBO : VariableBlackboardOverrider
{
    [Serialized]
    public ClipsterComponentCVK ClipsterCVK;

    [Serialized]
    public AnimationPlayer Clipster;

    [Serialized]
    private VariableCreateField<AnimationClipCVK, AnimationClip> _openingAnimationClip = new();

    [Serialized]
    private VariableCreateField<AnimationClipCVK, AnimationClip> _closingAnimationClip = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        blackboard.SetValueOrCreateNewAndSet(ClipsterCVK, Clipster);
        _openingAnimationClip.InstallVariableTo(blackboard);
        _closingAnimationClip.InstallVariableTo(blackboard);
    }
}
