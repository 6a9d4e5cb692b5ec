/*
 * Attaches to the end event of the play data's prime state on enter and detaches on exit; it
 * doesn't start the animation itself, so something else must have played it before.
 */
namespace Vantor;

/// <summary>Stops its actor when an already playing animation ends.</summary>
public sealed class StopActorOnAnimationFinishState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<ClipsterPlayDataCVK, ClipsterPlayData> _playData = new();

    private readonly Action _onEnd;
    /// <summary>
    /// Remembered so that exit detaches from the same state, even if the play data has since
    /// changed its prime state.
    /// </summary>
    private AnimationState? _watched;

    public StopActorOnAnimationFinishState() => _onEnd = () => Actor.Stop();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _playData.Get(VariableBlackboard);
        _watched = _playData.Value?.PrimeState;
        if (_watched is null)
            Log.Error($"{Name} waits for an animation that was never played.", this);
        else
            _watched.Events.End += _onEnd;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        if (_watched is not null)
            _watched.Events.End -= _onEnd;
    }
}
