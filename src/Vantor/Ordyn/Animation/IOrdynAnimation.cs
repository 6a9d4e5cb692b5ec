namespace Vantor;

/// <summary>A data set that plays its own transition.</summary>
public interface IOrdynAnimation : IMBDataSet
{
    event Action<IMainBehaviour> onEnd;

    AnimationTransition Transition { get; }

    float NormalizedTime { get; }

    /// <summary>True from the first play on.</summary>
    bool IsPlaying { get; }

    AnimationState? PlayingState { get; }

    AnimationPlayer? PlayingClipster { get; }

    int PlayingLayer { get; }

    void PlayOnClipster(int layer, AnimationPlayer player);

    AnimationState CreateSwapState();

    AnimationState CreateNormalState();
}

/// <summary>An animation that blends its clips by a parameter.</summary>
public interface IOrdynParameterAnimation<T> : IOrdynAnimation
{
    T Parameter { get; set; }

    MixerState<T>? PlayingMixerState { get; }
}
