/*
 * Starts the play data through a layer player on enter and, if configured, stops it on exit. The
 * base class's Begin reads PlayerState and PlayData, so both fields must be resolved before it is
 * called.
 */
namespace Vantor;

public sealed class BeginPlayDataOnEnterState : PlayDataState
{
    [Serialized]
    private RelationVariableField<ClipsterLayerPlayerStateCVK, ClipsterLayerPlayerState> _clipsterPlayerState = new();

    [Serialized]
    private RelationVariableField<ClipsterPlayDataCVK, ClipsterPlayData> _playData = new();

    [Serialized]
    private bool _stopPlayingOnExit;

    /// <summary>Alternate between twin states, so that consecutive entries crossfade.</summary>
    [Serialized]
    private bool _useSwap;

    protected override ClipsterLayerPlayerState PlayerState => _clipsterPlayerState.Value;

    protected override ClipsterPlayData PlayData => _playData.Value;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _clipsterPlayerState.Get(VariableBlackboard);
        _playData.Get(VariableBlackboard);
        Begin(_useSwap);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        // Stops the entry that the variable holds now, even if the layer player has moved on to
        // another one.
        if (_stopPlayingOnExit)
            PlayerState.Stop(PlayData);
    }
}
