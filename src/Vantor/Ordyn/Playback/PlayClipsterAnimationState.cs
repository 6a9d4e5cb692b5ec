/*
 * Resolves its variables in one callback and plays the transition in another, raising a flag on
 * enter. The animation's end event lowers the flag and finishes the state.
 */
namespace Vantor;

/// <summary>Plays an animation and finishes with it.</summary>
public sealed class PlayClipsterAnimationState : MonoStateComponent
{
    [Serialized]
    private VarField<ClipsterComponentCVK, AnimationPlayer> _clipsterComponent = new();

    [Serialized]
    private VarField<ClipsterPlayDataCVK, ClipsterPlayData> _animation = new();

    [Serialized]
    private VarField<boolCVK, bool> _isAnimationPlaying = new();

    private readonly Action _onAnimationFinished;
    private AnimationState? _played;

    public PlayClipsterAnimationState() => _onAnimationFinished = OnAnimationFinished;

    protected override void OnGetVariablesFromAny()
    {
        base.OnGetVariablesFromAny();
        _clipsterComponent.Get(VariableBlackboard);
        _animation.Get(VariableBlackboard);
        _isAnimationPlaying.Get(VariableBlackboard);
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _isAnimationPlaying.Value = true;
        _played = _clipsterComponent.Value!.Play(_animation.Value!.ClipsterTransition);
        // Assignment replaces any end handler already set on this animation state, rather than
        // adding to it.
        _played.Events.End = _onAnimationFinished;
    }

    private void OnAnimationFinished()
    {
        // Detaches the handler first, so that this play ends the state only once.
        _played!.Events.End = null;
        // Cleared before finishing, so that whatever reacts to the finish already sees the flag as
        // false.
        _isAnimationPlaying.Value = false;
        FinishIfNot();
    }
}
