/*
 * Plays a transition through at most two states per player, created on demand and found again by
 * key. PlayOnClipster takes the end handler off the former state, chooses and starts a state,
 * records it, then attaches the handler there, so onEnd follows the latest playback only.
 */
namespace Vantor;

/// <summary>
/// Plays one transition. While the previous playback is still visible, the next one fades in on a twin state.
/// </summary>
public class OrdynAnimationDataSet<T> : MBDataSet, IOrdynAnimation
    where T : AnimationTransition
{
    private const float VisibleWeight = 0.01f;

    [Serialized]
    private T _transition;

    /// <summary>
    /// Cached so that each play reuses one delegate for both removing and adding the handler.
    /// </summary>
    private readonly Action _onEnd;
    private object? _swapKey;

    public OrdynAnimationDataSet() => _onEnd = OnEnd;

    public event Action<IMainBehaviour>? onEnd;

    public AnimationTransition Transition => _transition;

    /// <summary>
    /// Gives 0 before the first play, and holds at 1 for a state that runs on: 2.3 is reported as
    /// 1.
    /// </summary>
    public float NormalizedTime => Math.Clamp(PlayingState?.NormalizedTime ?? 0, 0, 1);

    public bool IsPlaying { get; private set; }

    public AnimationState? PlayingState { get; private set; }

    public AnimationPlayer? PlayingClipster { get; private set; }

    public int PlayingLayer { get; private set; }

    private object SwapKey => _swapKey ??= _transition.TwinKey("-2");

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        BindInterfaces(main);
    }

    public virtual void PlayOnClipster(int layer, AnimationPlayer player)
    {
        if (PlayingState is not null)
            PlayingState.Events.End -= _onEnd;
        // Attaching a new state at once gives it the layer that the weight check below reads.
        if (!player.States.TryGetValue(_transition.Key, out var state))
            player.Layers[layer].Attach(state = CreateNormalState());
        // What counts is the state's weight times its layer's: 0.5 on a layer at 0.01 gives 0.005,
        // so the state is reused, while 0.5 on a full layer selects the twin.
        if (state.Weight * state.Layer!.Weight > VisibleWeight)
            state = player.States.GetValueOrDefault(SwapKey) ?? CreateSwapState();
        player.Layers[layer].Play(state, _transition.FadeDuration, _transition.FadeMode);
        _transition.Apply(state);
        (PlayingState, PlayingClipster, PlayingLayer) = (state, player, layer);
        // The hook can already read the new playing state, player and layer, but on the first play
        // IsPlaying is still false.
        OnBeginPlayOnClipster();
        IsPlaying = true;
        state.Events.End += _onEnd;
    }

    public AnimationState CreateNormalState() => _transition.CreateState();

    public AnimationState CreateSwapState()
    {
        var state = _transition.CreateState();
        // The twin needs its own key; under the transition's key, the lookup by SwapKey would not
        // find it on a later play.
        state.Key = SwapKey;
        return state;
    }

    public void OnEnd() => onEnd?.Invoke(Main);

    /// <summary>Registers the data set under the interfaces that states look it up by.</summary>
    protected virtual void BindInterfaces(IMainBehaviour main) => this.BindField<IOrdynAnimation>(main);

    protected virtual void OnBeginPlayOnClipster() { }
}
