namespace Vantor;

/// <summary>Plays a clip and keeps a flag set until it ends, even if the state exits first.</summary>
public sealed class GenericAnimationPlayerState : MonoStateComponent
{
    [Serialized]
    private boolCVK _isBusyAnimatingCVK;

    [Serialized]
    private float _fadeDuration = 0.25f;

    [Serialized]
    private VarField<AnimationClipCVK, AnimationClip> _clip = new();

    /// <summary>Names the player on the actor's own blackboard.</summary>
    [Serialized]
    private ClipsterComponentCVK _clipsterCVK;

    /// <summary>Starts the clip without a fade.</summary>
    [Serialized]
    private bool _noTransition;

    [Serialized]
    private bool _finishStateOnAnimationEnd;

    private readonly Action _onEnd;
    private IVariable<bool>? _isBusyAnimating;

    public GenericAnimationPlayerState() => _onEnd = OnEnd;

    public event Action? onAnimationEnded;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _clip.Get(VariableBlackboard);
        var player = _clipsterCVK.Get(Actor.VariableBlackboard)!.Value;
        _isBusyAnimating = _isBusyAnimatingCVK.Get(VariableBlackboard);
        SetBusy(true);
        var played = player.Play(_clip.Value!, _noTransition ? 0 : _fadeDuration, FadeMode.FromStart);
        played.Events.End = _onEnd;
    }

    private void OnEnd()
    {
        SetBusy(false);
        onAnimationEnded?.Invoke();
        if (_finishStateOnAnimationEnd)
            FinishIfNot();
    }

    private void SetBusy(bool isBusy)
    {
        if (_isBusyAnimating is not null)
            _isBusyAnimating.Value = isBusy;
    }
}
